import { optionName } from '@/i18n/optionName';
import type { Translation } from '@/services/records/options';
import { parseArabic } from '@/utils/ValueHelpers';

type Option = { name?: string; translation?: Translation };

/**
 * Removes brackets and ignores case, so that "pearl qatar" finds "Pearl (Qatar)". In Arabic, also ignores vowel marks, and
 * differences between letters that many people don't type: "ابو" finds "أبو", and "الغرافه" finds "الغرافة".
 */
const normalize = (text: string) =>
  parseArabic(text)
    .replace(/[()\u064b-\u0652]/g, '')
    .replace(/[أإآ]/g, 'ا')
    .replace(/ؤ/g, 'و')
    .replace(/[ئى]/g, 'ي')
    .replace(/ة/g, 'ه')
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
