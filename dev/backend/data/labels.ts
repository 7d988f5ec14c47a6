import type { Translation } from '../localization';

export interface ColouredLabel {
  label: string;
  color: string;
  translation: Translation;
}

const createLabel = (en: string, ar: string, color: string): ColouredLabel => ({
  label: en,
  color,
  translation: { en, ar },
});

/** Coloured labels on the pictures of ads. Their text is white. */
export const labels = {
  featured: createLabel('Featured', 'مميز', '#B7791F'),
  promoted: createLabel('Promoted', 'إعلان مروّج', '#0F766E'),
  sold: createLabel('Sold', 'تم البيع', '#B42318'),
  reduced: createLabel('Price reduced', 'سعر مخفض', '#C2410C'),
  isNew: createLabel('Brand new', 'جديد', '#1D4ED8'),
  urgent: createLabel('Urgent', 'مستعجل', '#BE185D'),
  wanted: createLabel('Wanted', 'مطلوب', '#6D28D9'),
};

export const toLabels = (flags: Partial<Record<keyof typeof labels, boolean>>): ColouredLabel[] =>
  (Object.keys(flags) as (keyof typeof labels)[]).filter((name) => flags[name]).map((name) => labels[name]);
