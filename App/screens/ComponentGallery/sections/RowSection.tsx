import { useState } from 'react';
import { View } from 'react-native';
import { SettingCardView } from '@/components/listRows/SettingCardView';
import { SubCategoryList } from '@/components/listRows/SubCategoryList';
import type { SubCategoryItem } from '@/components/listRows/subCategoryTypes';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { GallerySection } from '../GallerySection';

const subCategories: SubCategoryItem[] = [
  {
    subCategoryId: 1,
    subCategoryName: 'Engineering',
    translation: { ar: 'الهندسة' },
    count: 1234,
    subcategoriesArray: [
      { id: 4, name: 'Civil', translation: { ar: 'مدني' } },
      { id: 5, name: 'Electrical', translation: { ar: 'كهرباء' } },
    ],
  },
  { subCategoryId: 2, subCategoryName: 'Hospitality', translation: { ar: 'الضيافة' }, count: 0 },
];

const icon = (iconName: string) => ({ iconType: ICON_TYPES.Custom, iconName });

export function RowSection() {
  const [notify, setNotify] = useState(true);
  const toggleNotify = () => setNotify((previous) => !previous);
  return (
    <GallerySection title="Rows">
      <View>
        <SettingCardView
          title={t('category:favourites')}
          leftIcon={icon('favorite')}
          rightIcon={icon('arrow_right')}
          badgeCount="3"
        />
        <SettingCardView title={t('adForm:language')} leftIcon={icon('website')} rightText={t('moreScreen:language')} />
        <SettingCardView
          title={t('moreScreen:notifications')}
          leftIcon={icon('sms')}
          toggle={{ check: notify, onChange: toggleNotify }}
          action={toggleNotify}
        />
      </View>
      <View>
        <SubCategoryList categoryId={CATEGORIES_IDS.Jobs} subCategories={subCategories} />
      </View>
      <View>
        <SubCategoryList categoryId={CATEGORIES_IDS.Properties} subCategories={subCategories} showCount={false} />
      </View>
      <SubCategoryList />
    </GallerySection>
  );
}
