import type { ReactNode } from 'react';
import { OPTIONAL_COMPANY_LOGO } from '@/config/AdFormConstants';
import { isProperty } from '@/config/PropertiesConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import type { CreateAdState } from '@/forms/ads/writtenAd';
import { FieldsPage } from '@/forms/FieldsPage';
import type { FormPagerPage } from '@/forms/FormPager';
import { type FormFieldSpec, type FormStepSpec, filesOf, pickedId } from '@/forms/formSpec';
import { ImagePage } from '@/forms/ImagePage';
import { SellerPage } from '@/forms/SellerPage';
import { t } from '@/i18n/translate';
import { PREFIX } from '@/utils/phoneNumber';
import { fieldsOf } from './adSections';
import { TypeRows } from './TypeRows';
import type { useAdForm } from './useAdForm';

export function adPages(
  { form, sections, agent }: ReturnType<typeof useAdForm>,
  ad: CreateAdState,
  saveDraft?: () => void,
): FormPagerPage[] {
  const { types, basic, additional, images, seller } = sections;
  const { minImages = 0, maxImages } = images;

  const createFieldsPage = (
    key: string,
    steps: readonly FormStepSpec[],
    extraFields: readonly FormFieldSpec[],
    header?: ReactNode,
  ) => ({
    key,
    submitAction: () => form.check([...extraFields, ...fieldsOf(steps)]),
    headerButton: ICONS_NAME.CLEAR_ALL,
    headerAction: () => form.clear(fieldsOf(steps)),
    content: <FieldsPage steps={steps}>{header}</FieldsPage>,
  });
  const hasPictures = () => {
    const { images: pictures, company_type: company } = form.state.values;
    if (form.state.locked.includes('images')) return true;
    return filesOf(pictures).length >= minImages || OPTIONAL_COMPANY_LOGO.includes(String(pickedId(company)));
  };
  const clearContacts = () => {
    form.clear(seller.fields);
    if (ad.zelNextCategory === 'vehicles') form.change('contactMobile', [PREFIX]);
  };
  return [
    createFieldsPage('basic', basic, types, <TypeRows isUnfinished={types.length > 0} />),
    ...(additional.length ? [createFieldsPage('additional', additional, [])] : []),
    {
      key: 'images',
      submitAction: hasPictures,
      problem: t('alertZel:imagesAlert', { count: minImages }),
      content: <ImagePage maxImages={maxImages} />,
    },
    {
      key: 'seller',
      submitAction: () => form.check(seller.fields),
      headerButton: saveDraft && ICONS_NAME.SAVE_DRAFT,
      headerAction: saveDraft,
      content: (
        <SellerPage
          step={seller}
          isWarned={agent.isIncomplete}
          clear={isProperty(ad.categoryId) ? undefined : clearContacts}
        />
      ),
    },
  ];
}
