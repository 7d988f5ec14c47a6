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

export function SearchSubCategoryPicker({ navigation, route: { params } }: ScreenProps<'FormSubCategoryListScreen'>) {
  const { categoryId, categoryName, index = 0, shouldCallApi } = params;
  const { subCategoryId: path = [], subCategoryName: names = [] } = params;
  const parentIds = path.slice(0, index);
  const dispatch = useAppDispatch();
  const loaded = useAppSelector((state) => SubCategorySelector(state, categoryId, parentIds));
  const tree = useAppSelector((state) => CreationSubCategorySelector(state, [categoryId, ...parentIds]));

  const lastId = path.at(-1);
  useEffect(() => {
    if (shouldCallApi && !isShowroomCategory(lastId))
      dispatch(CategoryActions.getSubCategory(lastId ?? categoryId, categoryId));
  }, [dispatch, shouldCallApi, lastId, categoryId]);

  // Until the server has returned this level's sub-categories, show those from the category tree, which was loaded when
  // the app started.
  const level = loaded.subCategories.length ? loaded.subCategories : tree.subCategories;
  const options = toSubCategoryOptions(level, categoryId, parentIds.at(-1));

  const submit = ([selectedId]: readonly Id[]) =>
    goBackAndUpdateFilters({ navigation }, ({ searchValues: { pricesort, createsort, keyword, isDorarOnly } }) => {
      const cl_category = selectedId ? [...parentIds, selectedId] : parentIds;
      if (cl_category.join() === path.join()) return {};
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
      title={index ? names[index - 1] : categoryName}
      options={options}
      selectedValues={path.slice(index, index + 1)}
      loading={loaded.subCategoryFetching}
      onDone={submit}
    />
  );
}
