import i18next from 'i18next';
import { isNamespace, type Language, texts } from './texts';

type Values = Record<string, unknown>;

/** Splits "namespace:key" if the namespace exists. "Error: card declined" is a text with a colon, not a key. */
function splitKey(text: string) {
  const [namespace = '', ...rest] = text.split(':');
  return rest.length && isNamespace(namespace) ? { namespace, key: rest.join(':') } : undefined;
}

/** Replaces `$t(key)` with another text, and `{{name}}` or `{{name, number}}` with a value. */
function fillPlaceholders(text: string, values: Values, language: string) {
  return text.replace(/\$t\((.+?)\)|{{(\w+)(?:, *(\w+))?}}/g, (_, reference, name, format) => {
    if (reference) return i18next.t(reference, values);
    const value = values[name];
    return format === 'number' ? new Intl.NumberFormat(language).format(Number(value)) : String(value ?? '');
  });
}

const lookUp = (language: Language, defaultNamespace: string, text: string) => {
  const { namespace, key } = splitKey(text) ?? { namespace: defaultNamespace, key: text };
  const tables: Record<string, Record<string, string>> = texts[language];
  const table = tables[namespace] ?? {};
  return Object.hasOwn(table, key) ? table[key] : undefined;
};

/** Fast lookup of a text without placeholders. Returns undefined if i18next has to translate it. */
export function lookUpPlainText(language: Language, key: string | string[], namespaces?: string | string[]) {
  if (Array.isArray(key)) return undefined;
  for (const namespace of [namespaces].flat()) {
    const text = lookUp(language, String(namespace), key) ?? lookUp('en', String(namespace), key);
    if (text?.includes('{{')) return undefined;
    if (text !== undefined)
      return text.replace(
        /\$t\((.+?)\)/g,
        (_, referencedKey): string => lookUpPlainText(language, referencedKey) ?? i18next.t(referencedKey),
      );
  }
}

/**
 * Replaces the key and placeholder rules of i18next. Texts from servers are also passed to `t`: a text that isn't a key
 * is returned unchanged, and placeholders in it or in a user's text are never filled.
 */
export const textRules = {
  type: 'i18nFormat' as const,

  /** i18next tries the last key first, so a plural takes precedence. */
  addLookupKeys(keys: string[], key: string, _language: string, _namespace: string, { count }: Values) {
    if (count !== undefined && Number(count) !== 1) keys.push(`${key}_plural`);
  },

  getResource: lookUp,

  parse(
    text: string,
    values: Values,
    language: string,
    _namespace: string,
    _key: string,
    lookup: { resolved: Values },
  ) {
    const isKnownKey = lookup.resolved.res !== undefined;
    if (isKnownKey) return fillPlaceholders(text, values, language);
    // A key without a text is shown without its namespace: "common:L" as "L". A sentence with a colon stays as it is.
    const key = splitKey(text)?.key;
    return key && /^[\w&]+$/.test(key) ? key : text;
  },
};
