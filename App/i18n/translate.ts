import i18next from 'i18next';
import type { KeyOf, Language, Namespace, TextKey } from './texts';
import './I18nSetup';

type Values = Record<string, string | number | undefined>;

/** A key written out must exist. A text that only comes at run time, like a server's message, may be anything. */
type Checked<Key extends string, Known extends string> = Record<never, never> extends Record<Key, 1> ? Key : Known;

type Translate<Name extends Namespace = never> = <Key extends string>(
  key: Checked<Key, TextKey | KeyOf<Name>>,
  values?: Values,
) => string;

export const currentLanguage = () => i18next.language as Language;

/** `t('common:somethingWentWrong')`, for code outside components. */
export const t: Translate = (key, values) => i18next.t(key, values);

const bound = new Map<string, { t: Translate<Namespace> }>();

/** The texts of one namespace, or of several in order: `const { t } = useTranslation('common')`, then `t('yes')`. */
export function useTranslation<const Name extends Namespace>(
  namespaces: Name | readonly Name[],
): { t: Translate<Name> } {
  const id = String(namespaces);
  const known = bound.get(id) ?? { t: (key, values) => i18next.t(key, { ns: namespaces, ...values }) };
  bound.set(id, known);
  return known;
}
