import * as ar from '../App/i18n/ar';
import * as en from '../App/i18n/en';

type Translations = Readonly<Record<string, unknown>>;

const escapeRegExp = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Returns the Arabic texts for an English one, which can have a different translation in each place. */
function findArabicTexts(english: string) {
  const arabicTexts: string[] = [];
  for (const [tableName, table] of Object.entries<Translations>(en)) {
    const arabicTable = (ar as Record<string, Translations>)[tableName];
    for (const [key, text] of Object.entries(table))
      if (text === english) arabicTexts.push(String(arabicTable?.[key] ?? english));
  }
  return arabicTexts;
}

/**
 * Lets a test run in both languages: `createTranslator('ar')('Report Ad')` returns a pattern that matches the Arabic
 * texts for this English one. In English, the text stays the same. Throws in both languages if the app doesn't have it.
 */
export const createTranslator = (language: 'en' | 'ar') => (english: string) => {
  const arabicTexts = findArabicTexts(english);
  if (!arabicTexts.length) throw new Error(`The app has no text "${english}".`);
  if (language === 'en') return english;
  return new RegExp(`^(${arabicTexts.map(escapeRegExp).join('|')})$`);
};
