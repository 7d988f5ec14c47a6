import i18next from 'i18next';
import { isNamespace, type Language, texts } from './texts';

type Values = Record<string, unknown>;

/** A colon parts a namespace from a key only where that namespace exists: "Error: card declined" is a text. */
function splitKey(text: string) {
  const [namespace = '', ...rest] = text.split(':');
  return rest.length && isNamespace(namespace) ? { namespace, key: rest.join(':') } : undefined;
}

function fill(text: string, values: Values, language: string) {
  return text.replace(/\$t\((.+?)\)|{{(\w+)(?:, *(\w+))?}}/g, (_, reference, name, format) => {
    if (reference) return i18next.t(reference, values);
    const value = values[name];
    return format === 'number' ? new Intl.NumberFormat(language).format(Number(value)) : String(value ?? '');
  });
}

const lookUp = (language: Language, bound: string, text: string) => {
  const { namespace, key } = splitKey(text) ?? { namespace: bound, key: text };
  const tables: Record<string, Record<string, string>> = texts[language];
  const table = tables[namespace] ?? {};
  return Object.hasOwn(table, key) ? table[key] : undefined;
};

/** The text of a single key in which no value has to be filled in: most are. */
export function textAsItStands(language: Language, key: string | string[], namespaces?: string | string[]) {
  if (Array.isArray(key)) return undefined;
  for (const namespace of [namespaces].flat()) {
    const text = lookUp(language, String(namespace), key) ?? lookUp('en', String(namespace), key);
    if (text?.includes('{{')) return undefined;
    if (text !== undefined)
      return text.replace(/\$t\((.+?)\)/g, (_, other): string => textAsItStands(language, other) ?? i18next.t(other));
  }
}

/**
 * Takes the place of i18next's own rules. Texts that a server sent pass through lookups as well, so whatever is no key
 * comes back untouched, and nothing that a user typed is ever read as a placeholder or a reference.
 */
export const textRules = {
  type: 'i18nFormat' as const,

  /** The key added last is tried first. */
  addLookupKeys(keys: string[], key: string, _language: string, _namespace: string, { count }: Values) {
    if (count !== undefined && Number(count) !== 1) keys.push(`${key}_plural`);
  },

  getResource: lookUp,

  parse(text: string, values: Values, language: string, _namespace: string, _key: string, found: { resolved: Values }) {
    if (found.resolved.res !== undefined) return fill(text, values, language);
    // "common:L" is a key that no table holds, and shows as "L"; "error: card declined" is a sentence.
    const key = splitKey(text)?.key;
    return key && /^[\w&]+$/.test(key) ? key : text;
  },
};
