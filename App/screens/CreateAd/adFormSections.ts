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
import { type FormStepTree, lookupFormStep } from '@/forms/ads/lookupFormStep';
import type { FormStepSpec } from '@/forms/formSpec';

const emptySection: FormStepSpec = { fields: [] };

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
  const findSection = (table: FormStepTree) => lookupFormStep(table, categoryId, subCategoryId) ?? emptySection;
  const subCategorySection = findSection(BasicFields);
  const hasAdditionalPage = subCategorySection.additionalInfo ?? false;
  return {
    missingLevel: needsNextLevel ? [missingLevelField] : [],
    basic: {
      general: CommonFields[categoryId ?? ''] ?? emptySection,
      pricing: findSection(PriceFrequencyFields),
      subCategory: subCategorySection,
    },
    additional: hasAdditionalPage ? [findSection(OptionalFields), findSection(UploadDocFields)] : [],
    images: findSection(ImageInfoFields),
    seller: findSection(SellerInfoFields),
  };
}
export type AdFormSections = ReturnType<typeof getAdFormSections>;

export const getSectionFields = (sections: readonly FormStepSpec[]) => sections.flatMap(({ fields }) => fields);

/** Returns the sections of the first page, from top to bottom. */
export const getBasicSections = ({ basic: { general, pricing, subCategory } }: AdFormSections) => [
  general,
  pricing,
  subCategory,
];

export const getAllFields = (sections: AdFormSections) => [
  ...sections.missingLevel,
  ...getSectionFields([...getBasicSections(sections), ...sections.additional, sections.seller]),
];
