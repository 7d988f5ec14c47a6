import type { AdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import { pickerField } from '@/forms/ads/fields';
import {
  BasicFields,
  CommonFields,
  ImageInfoFields,
  OptionalFields,
  PriceFrequencyFields,
  SellerInfoFields,
  UploadDocFields,
} from '@/forms/ads/formSteps';
import { lookupFormStep } from '@/forms/ads/lookupFormStep';
import type { FormStepSpec } from '@/forms/formSpec';

const emptyStep: FormStepSpec = { fields: [] };

/**
 * A required field that is always empty. It keeps the form invalid until the user has selected the last level of the
 * sub-category.
 */
const missingLevelField = pickerField('childSubcategory', { label: '', required: 'selectSubCategory' });

/**
 * Returns the sections of each form page for an ad's category. Sections that the category doesn't have are empty.
 * `needsNextLevel` means that the user still has to select the next level of the sub-category.
 */
export function getAdFormSections(
  { categoryId, subCategoryId }: Pick<AdIdAndCategory, 'categoryId' | 'subCategoryId'>,
  needsNextLevel = false,
) {
  const findStep = (table: Parameters<typeof lookupFormStep>[0]) => lookupFormStep(table, categoryId, subCategoryId);
  const subCategoryStep = findStep(BasicFields);
  return {
    missingLevel: needsNextLevel ? [missingLevelField] : [],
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
type Sections = ReturnType<typeof getAdFormSections>;

export const getStepFields = (steps: readonly FormStepSpec[]) => steps.flatMap(({ fields }) => fields);

export const getAllFields = ({ missingLevel, basic, additional, seller }: Sections) => [
  ...missingLevel,
  ...getStepFields([...basic, ...additional, seller]),
];
