import { useEffect } from 'react';
import { OptionPicker } from '@/components/choice/OptionPicker';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import { goBackAndUpdateFilters } from '@/navigation/goBackAndUpdateFilters';
import type { ScreenProps } from '@/navigation/params';
import type { Id } from '@/services/records/schema';
import { SubCategorySelector } from '@/store/categories/levelSelectors';
import { CategoryActions } from '@/store/categories/slice';
import { CreationSubCategorySelector } from '@/store/categories/treeSelectors';
import { toSubCategoryOptions } from './subCategoryOptions';

/** One step of selecting the sub-category of a search: shows one level of the category tree. */
export function SearchSubCategoryPicker({ navigation, route: { params } }: ScreenProps<'FormSubCategoryListScreen'>) {
  const { categoryId, categoryName, index: level = 0, shouldCallApi } = params;
  const { subCategoryId: currentIds = [], subCategoryName: currentNames = [] } = params;
  const parentIds = currentIds.slice(0, level);
  const parentName = currentNames.slice(0, level).at(-1);
  const currentId = currentIds[level];
  const dispatch = useAppDispatch();
  const loaded = useAppSelector((state) => SubCategorySelector(state, categoryId, parentIds));
  const tree = useAppSelector((state) => CreationSubCategorySelector(state, [categoryId, ...parentIds]));

  const lastId = currentIds.at(-1);
  useEffect(() => {
    if (shouldCallApi && !isShowroomCategory(lastId))
      dispatch(CategoryActions.getSubCategory(lastId ?? categoryId, categoryId));
  }, [dispatch, shouldCallApi, lastId, categoryId]);

  // Until the server has returned this level's sub-categories, show those from the category tree, which was loaded when
  // the app started.
  const subCategories = loaded.subCategories.length ? loaded.subCategories : tree.subCategories;
  const options = toSubCategoryOptions(subCategories, categoryId, parentIds.at(-1));

  const submit = ([selectedId]: readonly Id[]) =>
    goBackAndUpdateFilters({ navigation }, ({ searchValues: { pricesort, createsort, keyword, isDorarOnly } }) => {
      const cl_category = selectedId ? [...parentIds, selectedId] : parentIds;
      if (cl_category.join() === currentIds.join()) return {};
      if (Number(categoryId) === CATEGORIES_IDS.ZelloraRewards) {
        const [categoryIds, subCategoryIds] = cl_category;
        return {
          searchValues: { im_cl_category: categoryId, cl_category, categoryIds, subCategoryIds, keyword, isDorarOnly },
        };
      }
      // Keep only the sort order and the keyword, because each sub-category has its own filters.
      return { searchValues: { im_cl_category: categoryId, cl_category, pricesort, createsort, keyword } };
    });
  return (
    <OptionPicker
      title={parentName ?? categoryName}
      options={options}
      selectedValues={currentId === undefined ? [] : [currentId]}
      loading={loaded.subCategoryFetching}
      onDone={submit}
    />
  );
}
