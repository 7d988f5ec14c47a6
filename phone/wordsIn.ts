import * as ar from '../App/i18n/ar';
import * as en from '../App/i18n/en';

type Table = Readonly<Record<string, unknown>>;

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The app's words as a reader of the language finds them: `wordsIn('ar')('Report Ad')`. */
export const wordsIn = (language: 'en' | 'ar') => (english: string) => {
  const found = Object.entries(en).flatMap(([name, table]) =>
    Object.keys(table)
      .filter((key) => (table as Table)[key] === english)
      .map((key) => (ar as Record<string, Table>)[name]?.[key] ?? english),
  );
  if (!found.length) throw new Error(`The app has no text "${english}".`);
  return language === 'en' ? english : new RegExp(`^(${found.map(String).map(escaped).join('|')})$`);
};
