import { isPlainObject } from '@/services/requestParams';

export interface PaymentResultMessage {
  status: boolean;
  message: string;
}

const RESULT_START = /\{"status"\s*:\s*(?:true|false)/g;

/** The result's message may contain these HTML entities, because it is part of a web page. */
const HTML_ENTITIES: Readonly<Record<string, string>> = { '&amp;': '&', '&lt;': '<', '&gt;': '>', '&nbsp;': ' ' };
const decodeHtmlEntities = (text: string) =>
  text.replace(/&(?:amp|lt|gt|nbsp);/g, (entity) => HTML_ENTITIES[entity] ?? entity);

const MAX_RESULT_LENGTH = 10_000;
const STRINGS_BRACES_AND_LINE_BREAKS = /"(?:[^"\\\n\r]|\\.)*"|[{}\n\r\u2028\u2029]/g;

/** Parses the JSON object that begins at `start`. Returns undefined if it is invalid or contains a line break. */
function parseObjectAt(text: string, start: number): unknown {
  const rest = text.slice(start, start + MAX_RESULT_LENGTH);
  // Find the closing brace. Strings are matched as a whole, so that the braces inside them aren't counted.
  let openBraces = 0;
  for (const { 0: token, index } of rest.matchAll(STRINGS_BRACES_AND_LINE_BREAKS)) {
    const isLineBreak = /^\s/.test(token);
    if (isLineBreak) return undefined;
    if (token === '{') openBraces += 1;
    if (token === '}') openBraces -= 1;
    if (openBraces === 0) return parseJson(rest.slice(0, index + 1));
  }
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Finds the payment result, a JSON object, in a web page of the payment provider. */
export function parsePaymentResult(html: string): PaymentResultMessage | undefined {
  const results = [...html.matchAll(RESULT_START)].flatMap(({ index }) => {
    const result = parseObjectAt(html, index);
    if (!isPlainObject(result) || typeof result.status !== 'boolean') return [];
    return {
      status: result.status,
      message: typeof result.message === 'string' ? decodeHtmlEntities(result.message) : '',
    };
  });
  // If the page contains several results, the payment has succeeded if one of them is a success.
  return results.find(({ status }) => status) ?? results[0];
}
