import { optionName } from '@/i18n/optionName';
import type { Translation } from '@/services/records/options';
import { parseArabic } from '@/utils/ValueHelpers';

type Option = { name?: string; translation?: Translation };

/** Arabic letters, and the similar ones that many people type instead: "ابو" for "أبو", "الغرافه" for "الغرافة". */
const SIMPLER_LETTERS: Readonly<Record<string, string>> = {
  أ: 'ا',
  إ: 'ا',
  آ: 'ا',
  ؤ: 'و',
  ئ: 'ي',
  ى: 'ي',
  ة: 'ه',
};

/**
 * Removes brackets and ignores case, so that "pearl qatar" finds "Pearl (Qatar)". In Arabic, also removes vowel marks and
 * replaces letters that are often typed differently. "٢٠٢٠" finds "2020".
 */
const normalize = (text: string) =>
  parseArabic(text)
    .replace(/[()\u064b-\u0652]/g, '')
    .replace(/[أإآؤئىة]/g, (letter) => SIMPLER_LETTERS[letter] ?? letter)
    .trim()
    .toLowerCase();

export function filterOptionsByText<O extends Option>(options: readonly O[], searchText = ''): readonly O[] {
  const query = normalize(searchText);
  return query ? options.filter((option) => normalize(optionName(option)).includes(query)) : options;
}

/** Returns `searching`, a handler that filters the options by the typed text and passes them to `setListData`. */
export function useListSearch<O extends Option>({
  setListData,
  options,
}: {
  setListData: (list: readonly O[]) => void;
  options: readonly O[];
}) {
  return {
    searching: ({ searchText }: { searchText?: string }) => setListData(filterOptionsByText(options, searchText)),
  };
}
