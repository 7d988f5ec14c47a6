import i18next from 'i18next';
import { isNamespace, type Language, texts } from './texts';

type Values = Record<string, unknown>;

/** A colon parts a namespace from a key only where that namespace exists: "Error: card declined" is a text. */
function splitKey(key: string) {
  const colon = key.indexOf(':');
  const namespace = key.slice(0, colon);
  return isNamespace(namespace) ? { namespace, name: key.slice(colon + 1) } : undefined;
}

function fill(text: string, values: Values, language: string) {
  return text.replace(/\$t\((.+?)\)|\{\{(\w+)(?:, *(\w+))?\}\}/g, (_, reference, name, format) => {
    if (reference) return i18next.t(reference, values);
    const value = values[name];
    return format === 'number' ? new Intl.NumberFormat(language).format(Number(value)) : String(value ?? '');
  });
}

/**
 * Takes the place of i18next's own rules. Texts that a server sent pass through lookups as well, so whatever is no key
 * comes back untouched, and nothing that a user typed is ever read as a placeholder or a reference.
 */
export const textRules = {
  type: 'i18nFormat' as const,

  /** i18next tries the last key first. */
  addLookupKeys(keys: string[], key: string, _language: string, _namespace: string, { count }: Values) {
    if (count !== undefined && Number(count) !== 1) keys.push(`${key}_plural`);
  },

  getResource(language: Language, bound: string, key: string) {
    const { namespace, name } = splitKey(key) ?? { namespace: bound, name: key };
    const table: Record<string, Record<string, string>> = texts[language];
    return Object.hasOwn(table[namespace] ?? {}, name) ? table[namespace]?.[name] : undefined;
  },

  parse(text: string, values: Values, language: string, _namespace: string, _key: string, found: { resolved: Values }) {
    if (found.resolved.res !== undefined) return fill(text, values, language);
    // A single word, as in "common:L", is a key that the tables lack, and shows without its namespace.
    const name = splitKey(text)?.name;
    return name && /^[\w&]+$/.test(name) ? name : text;
  },
};
