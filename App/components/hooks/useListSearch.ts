import { optionName } from '@/i18n/optionName';
import type { Translation } from '@/services/records/options';
import { normalizeSearchText } from '@/utils/ValueHelpers';

type Option = { name?: string; translation?: Translation };

export function filterOptionsByText<O extends Option>(options: readonly O[], searchText = ''): readonly O[] {
  const query = normalizeSearchText(searchText);
  return query ? options.filter((option) => normalizeSearchText(optionName(option)).includes(query)) : options;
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
