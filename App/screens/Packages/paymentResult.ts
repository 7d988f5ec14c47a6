import { isRecord } from '@/services/params';

export interface PaymentResultMessage {
  status: boolean;
  message: string;
}

const START = /\{"status"\s*:\s*(?:true|false)/g;

/** Markup writes these signs in its own way, also within the result. */
const SIGNS: Readonly<Record<string, string>> = { '&amp;': '&', '&lt;': '<', '&gt;': '>', '&nbsp;': ' ' };
const plain = (text: string) => text.replace(/&(?:amp|lt|gt|nbsp);/g, (sign) => SIGNS[sign] ?? sign);

/** The object that begins here, up to its own closing brace on the same line. */
function objectAt(text: string, start: number): unknown {
  const line = text.slice(start).split(/[\n\r\u2028\u2029]/, 1)[0] ?? '';
  for (let end = line.indexOf('}'); end >= 0; end = line.indexOf('}', end + 1)) {
    try {
      return JSON.parse(line.slice(0, end + 1));
    } catch {
      // This brace stands in a text, or closes a part.
    }
  }
  return undefined;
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
