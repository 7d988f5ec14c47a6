import { optionName } from '@/i18n/optionName';
import type { Translation } from '@/services/records/options';

type Option = { name?: string; translation?: Translation };

/** "Pearl (Qatar)" is found by "pearl qatar" and by its own name. */
const plain = (text: string) => text.replace(/[()]/g, '').trim().toLowerCase();

export function searchOptions<O extends Option>(options: readonly O[], searchText = ''): readonly O[] {
  const wanted = plain(searchText);
  return wanted ? options.filter((option) => plain(optionName(option)).includes(wanted)) : options;
}

/** Filters the list on screen as the user types: `<SearchHeader setSearchText={searching} />`. */
export function useListSearch<O extends Option>({
  setListData,
  options,
}: {
  setListData: (list: readonly O[]) => void;
  options: readonly O[];
}) {
  return {
    searching: ({ searchText }: { searchText?: string }) => setListData(searchOptions(options, searchText)),
  };
}
