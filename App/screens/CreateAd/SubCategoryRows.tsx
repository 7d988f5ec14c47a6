import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { FormButtonView } from '@/components/forms/FormButtonView';
import { ICON_TYPES } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { CreateAdStateContext } from '@/forms/ads/createAdState';
import { useFormSelector } from '@/forms/FormModelContext';
import { t } from '@/i18n/translate';
import { Metrics } from '@/theme/metrics';

const arrow = { iconType: ICON_TYPES.Custom, iconName: 'arrow_right', iconSize: Metrics.icons.tiny };

/**
 * Shows a row for each selected level of the ad's sub-category. `needsNextLevel` adds a row for the next level, which
 * still has to be selected.
 */
export function SubCategoryRows({ needsNextLevel }: { needsNextLevel: boolean }) {
  const navigation = useNavigation();
  const ad = useContext(CreateAdStateContext);
  const error = useFormSelector(({ errors }) => errors.childSubcategory);
  const { categoryId = '', categoryName, subCategoryId, subCategoryName } = ad;
  const isEditing = ad.editAdId !== '';
  const names = isEditing ? subCategoryName.slice(-1) : subCategoryName;
  const count = names.length + (needsNextLevel ? 1 : 0);
  const isNextLevel = (row: number) => row === names.length;

  const titleOf = (row: number) => {
    if ((ad.isJob || ad.isJobSeeker) && !isNextLevel(row)) return t('adForm:jobCategory');
    return count > 1 ? t('adForm:subSection', { index: row + 1 }) : t('adForm:subCategory');
  };
  const openLevelPicker = (index: number) => {
    // Ignore a second tap while the picker is opening.
    if (!navigation.isFocused()) return;
    navigation.navigate(NAVIGATION_SCREENS.formSubCategoryListScreen, {
      index,
      categoryId,
      categoryName,
      subCategoryId,
      subCategoryName,
    });
  };
  return Array.from({ length: count }, (_, row) => (
    <FormButtonView
      // biome-ignore lint/suspicious/noArrayIndexKey: a level is identified by its position.
      key={row}
      title={titleOf(row)}
      values={names.slice(row, row + 1)}
      required
      disabled={isEditing}
      error={isNextLevel(row) && error ? t(`formValidation:${error}`) : ''}
      rightIcon={arrow}
      onTapped={() => openLevelPicker(row)}
    />
  ));
}
