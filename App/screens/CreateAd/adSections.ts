import type { AdKind } from '@/forms/ads/adKind';
import { choice } from '@/forms/ads/fields';
import { lookupFormStep } from '@/forms/ads/lookupFormStep';
import {
  BasicFields,
  CommonFields,
  ImageInfoFields,
  OptionalFields,
  PriceFrequencyFields,
  SellerInfoFields,
  UploadDocFields,
} from '@/forms/ads/tables';
import type { FormStepSpec } from '@/forms/formSpec';

const none: FormStepSpec = { fields: [] };

/** Nothing answers it: the chosen type has others below it, and ads are written for the last of them. */
const deeperType = choice('childSubcategory', '', '', 'selectSubCategory');

/** The sections of each page, out of the tables; those without fields say so. */
export function sectionsOf(
  { categoryId, subCategoryId }: Pick<AdKind, 'categoryId' | 'subCategoryId'>,
  isUnfinished = false,
) {
  const at = (table: Parameters<typeof lookupFormStep>[0]) => lookupFormStep(table, categoryId, subCategoryId);
  const own = at(BasicFields);
  return {
    types: isUnfinished ? [deeperType] : [],
    /** What all ads of the category have, the price where that takes more than a number, and what is the type's own. */
    basic: [CommonFields[categoryId ?? ''] ?? none, at(PriceFrequencyFields) ?? none, own ?? none] as const,
    additional: own?.additionalInfo ? [at(OptionalFields) ?? none, at(UploadDocFields) ?? none] : [],
    images: at(ImageInfoFields) ?? none,
    seller: at(SellerInfoFields) ?? none,
  };
}
type Sections = ReturnType<typeof sectionsOf>;

export const fieldsOf = (steps: readonly FormStepSpec[]) => steps.flatMap(({ fields }) => fields);

/** What the form asks for, in the order in which it does. */
export const allFields = ({ types, basic, additional, seller }: Sections) => [
  ...types,
  ...fieldsOf([...basic, ...additional, seller]),
];
