import type { HomeSectionEntry } from '@/store/home/rows';

type Sections = readonly HomeSectionEntry[];

interface SectionLists {
  active: Sections;
  inactive: Sections;
}

/** This section is always the first on the home. */
export const FIRST_SECTION = 'featured';

export const findExistingItem = (sections: Sections, key: string) => sections.find((section) => section.key === key);

export const filterOutItem = (sections: Sections, key: string) => sections.filter((section) => section.key !== key);

export const addItemWithStatus = (sections: Sections, section: HomeSectionEntry, isActive: boolean) => [
  ...sections,
  { ...section, isActive },
];

export const split = (sections: Sections): SectionLists => ({
  active: sections.filter(({ isActive }) => isActive),
  inactive: sections.filter(({ isActive }) => !isActive),
});

/** Puts a section at the end of the other list. */
export function move({ active, inactive }: SectionLists, section: HomeSectionEntry): SectionLists {
  const { key } = section;
  return findExistingItem(active, key)
    ? { active: filterOutItem(active, key), inactive: addItemWithStatus(inactive, section, false) }
    : { active: addItemWithStatus(active, section, true), inactive: filterOutItem(inactive, key) };
}

/** Moves a section one place up or down among those that show; the first one stays in its place. */
export function shift({ active, inactive }: SectionLists, { key }: HomeSectionEntry, by: -1 | 1): SectionLists {
  const from = active.findIndex((section) => section.key === key);
  const other = active[from + by];
  if (!other || other.key === FIRST_SECTION) return { active, inactive };
  const moved = [...active];
  moved.splice(from + by, 0, ...moved.splice(from, 1));
  return { active: moved, inactive };
}
