import i18next from 'i18next';
import { lookUpPlainText } from './textRules';
import type { KeyOf, Language, Namespace, TextKey } from './texts';
import './I18nSetup';

type Values = Record<string, string | number | undefined>;

/**
 * Type check of a translation key. A literal key must exist; a string that is only known at run time, such as a
 * server's message, is always allowed.
 */
type Checked<Key extends string, Known extends string> = Record<never, never> extends Record<Key, 1> ? Key : Known;

/** Given several keys, the first one with a text is used. */
type Translate<Name extends Namespace = never> = <Key extends string>(
  key: Checked<Key, TextKey | KeyOf<Name>> | Checked<Key, TextKey | KeyOf<Name>>[],
  values?: Values,
) => string;

export const currentLanguage = (): Language => (i18next.language === 'ar' ? 'ar' : 'en');

// i18next is slow, and lists need the same few texts hundreds of times.
const textCache = new Map<string, string>();
i18next.on('languageChanged', () => textCache.clear());

function lookUp(key: string | string[], values?: Values, ns?: string | string[]) {
  if (values) return i18next.t(key, { ...values, ns });
  const id = `${ns}/${key}`;
  const text = textCache.get(id) ?? lookUpPlainText(currentLanguage(), key, ns) ?? i18next.t(key, { ns });
  textCache.set(id, text);
  return text;
}

/** Translates a key outside components: `t('common:somethingWentWrong')`. */
export const t: Translate = (key, values) => lookUp(key, values);

const translators = new Map<string, { t: Translate<Namespace> }>();

/**
 * Translates the keys of one namespace, or of several that are searched in order: `const { t } =
 * useTranslation('common')`, then `t('yes')`.
 */
export function useTranslation<Name extends Namespace>(namespaces: Name | Name[]): { t: Translate<Name> } {
  const id = String(namespaces);
  const texts = translators.get(id) ?? { t: (key, values) => lookUp(key, values, namespaces) };
  translators.set(id, texts);
  return texts;
}
