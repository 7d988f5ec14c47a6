import { isRecord } from '@/services/params';

export interface PaymentResultMessage {
  status: boolean;
  message: string;
}

const START = /\{"status"\s*:\s*(?:true|false)/g;

/** Markup writes these signs in its own way, also within the result. */
const SIGNS: Readonly<Record<string, string>> = { '&amp;': '&', '&lt;': '<', '&gt;': '>', '&nbsp;': ' ' };
const plain = (text: string) => text.replace(/&(?:amp|lt|gt|nbsp);/g, (sign) => SIGNS[sign] ?? sign);

const LONGEST = 10_000;
const TEXTS_AND_ENDS = /"(?:[^"\\\n\r]|\\.)*"|[{}\n\r\u2028\u2029]/g;

/** The object that begins here, up to its own closing brace on the same line. */
function objectAt(text: string, start: number): unknown {
  const rest = text.slice(start, start + LONGEST);
  let open = 0;
  for (const { 0: sign, index } of rest.matchAll(TEXTS_AND_ENDS)) {
    if (/^\s/.test(sign)) return undefined;
    if (sign === '{') open += 1;
    if (sign === '}') open -= 1;
    if (open === 0) return parsed(rest.slice(0, index + 1));
  }
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** How a payment ended, if the page says so: its provider's last page holds the result among its markup. */
export function paymentResult(page: string): PaymentResultMessage | undefined {
  const results = [...page.matchAll(START)].flatMap(({ index }) => {
    const found = objectAt(page, index);
    if (!isRecord(found) || typeof found.status !== 'boolean') return [];
    return { status: found.status, message: typeof found.message === 'string' ? plain(found.message) : '' };
  });
  return results.find(({ status }) => status) ?? results[0];
}
