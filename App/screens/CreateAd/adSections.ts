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

const emptyStep: FormStepSpec = { fields: [] };

/**
 * This field can't be filled in: it makes the form invalid until the user has selected the last level of the
 * sub-category.
 */
const missingLevelField = choice('childSubcategory', '', '', 'selectSubCategory');

/** The sections of each page for an ad's category. Those that the category doesn't have are empty. */
export function sectionsOf(
  { categoryId, subCategoryId }: Pick<AdKind, 'categoryId' | 'subCategoryId'>,
  isUnfinished = false,
) {
  const findStep = (table: Parameters<typeof lookupFormStep>[0]) => lookupFormStep(table, categoryId, subCategoryId);
  const subCategoryStep = findStep(BasicFields);
  return {
    types: isUnfinished ? [missingLevelField] : [],
    /** In this order: the fields of the category, the price options and the fields of the sub-category. */
    basic: [
      CommonFields[categoryId ?? ''] ?? emptyStep,
      findStep(PriceFrequencyFields) ?? emptyStep,
      subCategoryStep ?? emptyStep,
    ] as const,
    additional: subCategoryStep?.additionalInfo
      ? [findStep(OptionalFields) ?? emptyStep, findStep(UploadDocFields) ?? emptyStep]
      : [],
    images: findStep(ImageInfoFields) ?? emptyStep,
    seller: findStep(SellerInfoFields) ?? emptyStep,
  };
}
type Sections = ReturnType<typeof sectionsOf>;

export const fieldsOf = (steps: readonly FormStepSpec[]) => steps.flatMap(({ fields }) => fields);

export const allFields = ({ types, basic, additional, seller }: Sections) => [
  ...types,
  ...fieldsOf([...basic, ...additional, seller]),
];
