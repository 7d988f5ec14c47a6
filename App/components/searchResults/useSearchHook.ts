import { useState } from 'react';
import { type ListLayout, ListType } from '@/config/ScreenConstants';

const LAYOUTS = Object.values(ListType);

/** State of a screen with search results: the layout of its list, and whether the sort options are open. */
export function useSearchHook() {
  const [listType, setListType] = useState<ListLayout>(ListType.list);
  const [isSorting, setSorting] = useState(false);
  return {
    listType,
    changeListType: () => setListType(LAYOUTS[(LAYOUTS.indexOf(listType) + 1) % LAYOUTS.length]!),
    isSorting,
    toggleSortingModal: () => setSorting((open) => !open),
  };
}
