import * as ar from '../App/i18n/ar';
import * as en from '../App/i18n/en';

type Translations = Readonly<Record<string, unknown>>;

const escapeRegExp = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/**
 * Returns a function that finds a text of the app in the given language by its English text:
 * `createTranslator('ar')('Report Ad')`.
 */
export const createTranslator = (language: 'en' | 'ar') => (english: string) => {
  const translations = Object.entries(en).flatMap(([name, table]) =>
    Object.keys(table)
      .filter((key) => (table as Translations)[key] === english)
      .map((key) => (ar as Record<string, Translations>)[name]?.[key] ?? english),
  );
  if (!translations.length) throw new Error(`The app has no text "${english}".`);
  return language === 'en' ? english : new RegExp(`^(${translations.map(String).map(escapeRegExp).join('|')})$`);
};
