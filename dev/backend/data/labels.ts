import type { Translation } from '../words';

export interface Label {
  label: string;
  color: string;
  translation: Translation;
}

const label = (en: string, ar: string, color: string): Label => ({ label: en, color, translation: { en, ar } });

/** The coloured tags on pictures. White text stands on them. */
export const labels = {
  featured: label('Featured', 'مميز', '#B7791F'),
  promoted: label('Promoted', 'إعلان مروّج', '#0F766E'),
  sold: label('Sold', 'تم البيع', '#B42318'),
  reduced: label('Price reduced', 'سعر مخفض', '#C2410C'),
  isNew: label('Brand new', 'جديد', '#1D4ED8'),
  urgent: label('Urgent', 'مستعجل', '#BE185D'),
  wanted: label('Wanted', 'مطلوب', '#6D28D9'),
};

/** The labels whose flag is set, in the order of the flags. */
export const labelsFor = (flags: Partial<Record<keyof typeof labels, boolean>>): Label[] =>
  (Object.keys(flags) as (keyof typeof labels)[]).filter((name) => flags[name]).map((name) => labels[name]);
