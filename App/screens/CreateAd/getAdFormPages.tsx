import type { ReactNode } from 'react';
import { OPTIONAL_COMPANY_LOGO } from '@/config/AdFormConstants';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import type { AdCreationState } from '@/forms/ads/createAdState';
import { FormFieldsPage } from '@/forms/FormFieldsPage';
import type { FormPagerPage } from '@/forms/FormPager';
import { type FormFieldSpec, type FormStepSpec, getFiles, getSelectedId } from '@/forms/formSpec';
import { PictureUploadPage } from '@/forms/PictureUploadPage';
import { SellerContactsPage } from '@/forms/SellerContactsPage';
import { t } from '@/i18n/translate';
import { COUNTRY_CALLING_CODE } from '@/utils/phoneNumber';
import { getBasicSections, getSectionFields } from './adFormSections';
import { SubCategoryRows } from './SubCategoryRows';
import type { useAdForm } from './useAdForm';

export function getAdFormPages(
  { form, sections, agent }: ReturnType<typeof useAdForm>,
  ad: AdCreationState,
  saveDraft?: () => void,
): FormPagerPage[] {
  const { missingLevel, additional, images, seller } = sections;
  const { minImages = 0, maxImages } = images;

  const createFieldsPage = (
    key: string,
    pageSections: readonly FormStepSpec[],
    extraFields: readonly FormFieldSpec[],
    header?: ReactNode,
  ) => ({
    key,
    submitAction: () => form.check([...extraFields, ...getSectionFields(pageSections)]),
    headerButton: ICONS_NAME.CLEAR_ALL,
    // In an edited ad, the fields of the second page stay empty. They are optional, and a default such as the fuel type
    // "Petrol" may be wrong.
    headerAction: () =>
      form.clear(getSectionFields(pageSections), { selectsDefaults: key === 'basic' || !ad.editAdId }),
    content: <FormFieldsPage steps={pageSections}>{header}</FormFieldsPage>,
  });
  const hasEnoughPictures = () => {
    const { values, lockedFields } = form.state;
    // A job's only picture is the company's logo.
    const isLogoOptional = OPTIONAL_COMPANY_LOGO.includes(String(getSelectedId(values.company_type)));
    return lockedFields.includes('images') || isLogoOptional || getFiles(values.images).length >= minImages;
  };
  const clearContacts = () => {
    form.clear(seller.fields);
    if (ad.zelNextCategory === 'vehicles') form.change('contactMobile', [COUNTRY_CALLING_CODE]);
  };
  return [
    createFieldsPage(
      'basic',
      getBasicSections(sections),
      missingLevel,
      <SubCategoryRows needsNextLevel={missingLevel.length > 0} />,
    ),
    ...(additional.length ? [createFieldsPage('additional', additional, [])] : []),
    {
      key: 'images',
      submitAction: hasEnoughPictures,
      problem: t('alertZel:imagesAlert', { count: minImages }),
      content: <PictureUploadPage maxImages={maxImages} />,
    },
    {
      key: 'seller',
      submitAction: () => form.check(seller.fields),
      headerButton: saveDraft && ICONS_NAME.SAVE_DRAFT,
      headerAction: saveDraft,
      content: (
        <SellerContactsPage
          step={seller}
          showsNumberWarning={agent.isIncomplete}
          onClear={isPropertyCategory(ad.categoryId) ? undefined : clearContacts}
        />
      ),
    },
  ];
}
