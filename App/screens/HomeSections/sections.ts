import type { HomeSectionEntry } from '@/store/home/rows';

type Sections = readonly HomeSectionEntry[];

interface SectionLists {
  active: Sections;
  inactive: Sections;
}

export const FIRST_SECTION_KEY = 'featured';

export const findExistingItem = (sections: Sections, key: string) => sections.find((section) => section.key === key);

export const filterOutItem = (sections: Sections, key: string) => sections.filter((section) => section.key !== key);

export const addItemWithStatus = (sections: Sections, section: HomeSectionEntry, isActive: boolean) => [
  ...sections,
  { ...section, isActive },
];

export const splitIntoActiveAndInactive = (sections: Sections): SectionLists => ({
  active: sections.filter(({ isActive }) => isActive),
  inactive: sections.filter(({ isActive }) => !isActive),
});

/** Activates an inactive section, or deactivates an active one. The section moves to the end of its new list. */
export function toggleSection({ active, inactive }: SectionLists, section: HomeSectionEntry): SectionLists {
  const { key } = section;
  return findExistingItem(active, key)
    ? { active: filterOutItem(active, key), inactive: addItemWithStatus(inactive, section, false) }
    : { active: addItemWithStatus(active, section, true), inactive: filterOutItem(inactive, key) };
}

/** Swaps an active section with the one above (-1) or below (1). The first section always stays in its place. */
export function moveSection(lists: SectionLists, { key }: HomeSectionEntry, offset: -1 | 1): SectionLists {
  const { active, inactive } = lists;
  const index = active.findIndex((entry) => entry.key === key);
  const section = active[index];
  const neighbor = active[index + offset];
  if (!section || !neighbor || neighbor.key === FIRST_SECTION_KEY) return lists;
  const reordered = [...active];
  reordered[index] = neighbor;
  reordered[index + offset] = section;
  return { active: reordered, inactive };
}
