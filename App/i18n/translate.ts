import i18next from 'i18next';
import { textAsItStands } from './textRules';
import type { KeyOf, Language, Namespace, TextKey } from './texts';
import './I18nSetup';

type Values = Record<string, string | number | undefined>;

/** A key written out must exist. A text that only comes at run time, like a server's message, may be anything. */
type Checked<Key extends string, Known extends string> = Record<never, never> extends Record<Key, 1> ? Key : Known;

/** Given several keys, it takes the first that has a text. */
type Translate<Name extends Namespace = never> = <Key extends string>(
  key: Checked<Key, TextKey | KeyOf<Name>> | Checked<Key, TextKey | KeyOf<Name>>[],
  values?: Values,
) => string;

export const currentLanguage = (): Language => (i18next.language === 'ar' ? 'ar' : 'en');

// Lists ask for the same few texts hundreds of times, and i18next takes its time over each.
const plainTexts = new Map<string, string>();
i18next.on('languageChanged', () => plainTexts.clear());

function lookUp(key: string | string[], values?: Values, ns?: string | string[]) {
  if (values) return i18next.t(key, { ...values, ns });
  const id = `${ns}/${key}`;
  const text = plainTexts.get(id) ?? textAsItStands(currentLanguage(), key, ns) ?? i18next.t(key, { ns });
  plainTexts.set(id, text);
  return text;
}

/** `t('common:somethingWentWrong')`, for code outside components. */
export const t: Translate = (key, values) => lookUp(key, values);

const bound = new Map<string, { t: Translate<Namespace> }>();

/** The texts of one namespace, or of several in order: `const { t } = useTranslation('common')`, then `t('yes')`. */
export function useTranslation<Name extends Namespace>(namespaces: Name | Name[]): { t: Translate<Name> } {
  const id = String(namespaces);
  const texts = bound.get(id) ?? { t: (key, values) => lookUp(key, values, namespaces) };
  bound.set(id, texts);
  return texts;
}
