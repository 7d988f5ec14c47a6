import { optionName } from '@/i18n/optionName';
import type { Translation } from '@/services/records/options';
import { parseArabic } from '@/utils/ValueHelpers';

type Option = { name?: string; translation?: Translation };

/**
 * Removes brackets and ignores case, so that "pearl qatar" finds "Pearl (Qatar)". In Arabic, also ignores what most
 * people leave out when they type: "ابو" finds "أبو", and "الغرافه" finds "الغرافة". "٢٠٢٠" finds "2020".
 */
const normalize = (text: string) =>
  parseArabic(text)
    .replace(/[()\u064b-\u0652]/g, '')
    .replace(/[أإآ]/g, 'ا')
    .replace(/ة/g, 'ه')
    .replace(/ى/g, 'ي')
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
