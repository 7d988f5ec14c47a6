import { useNavigation } from '@react-navigation/native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useSearchCategoryNames } from '@/components/searchResults/useSearchCategoryNames';
import { isShowroomCategory } from '@/config/FilterConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { CreationChildrenSelector } from '@/store/categories/treeSelectors';
import { getSubCategoryIdPath, type SearchValues } from '@/store/search/searchValues';
import { FilterEmptyCardView } from './FilterEmptyCardView';

/** A row for each selected sub-category, and an empty row if the last one has sub-categories of its own. */
export function SubCategoryPickerRows({ search }: { search: SearchValues }) {
  const navigation = useNavigation();
  const categoryId = Number(search.im_cl_category);
  const path = getSubCategoryIdPath(search);
  const { categoryName, subcategoryName: names } = useSearchCategoryNames(search);
  const hasNextLevel = useAppSelector(
    (state) => !path.length || CreationChildrenSelector(state, [categoryId, ...path]),
  );
  const levels = path.length + (hasNextLevel ? 1 : 0);
  const open = (index: number) =>
    navigation.navigate(NAVIGATION_SCREENS.formSubCategoryListScreen, {
      index,
      isFilter: true,
      // Loads the sub-categories of the last selected one, if it has any.
      shouldCallApi: hasNextLevel,
      categoryId,
      categoryName,
      subCategoryId: path,
      subCategoryName: names,
    });
  return Array.from({ length: levels }, (_, index) => (
    <FilterEmptyCardView
      // biome-ignore lint/suspicious/noArrayIndexKey: levels have no id and keep their order.
      key={index}
      title={levels === 1 ? t('adForm:subCategory') : t('adForm:subSection', { index: index + 1 })}
      values={names.slice(index, index + 1)}
      // A search in a showroom can't leave the showroom's category.
      disabled={isShowroomCategory(path[0])}
      onPress={() => open(index)}
    />
  ));
}
