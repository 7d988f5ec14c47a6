import { useState } from 'react';
import { type ListLayout, ListType } from '@/config/ScreenConstants';

const LAYOUTS = Object.values(ListType);

/** State of a screen with search results: the layout of its list, and whether the sort options are open. */
export function useSearchHook() {
  const [listType, setListType] = useState<ListLayout>(ListType.list);
  const [isSorting, setSorting] = useState(false);
  const nextLayout = LAYOUTS[LAYOUTS.indexOf(listType) + 1] ?? ListType.list;
  return {
    listType,
    changeListType: () => setListType(nextLayout),
    isSorting,
    toggleSortingModal: () => setSorting((open) => !open),
  };
}
