import { useEffect } from 'react';
import { OptionPicker } from '@/components/choice/OptionPicker';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { backToFilters } from '@/navigation/backToFilters';
import type { ScreenProps } from '@/navigation/params';
import type { Id } from '@/services/records/readers';
import { SubCategorySelector } from '@/store/categories/levelSelectors';
import { CategoryActions } from '@/store/categories/slice';
import { CreationSubCategorySelector } from '@/store/categories/treeSelectors';
import { isShowrooms, typeOptions } from './typeOptions';

/** Chooses one level of the path of sub-categories in which a search looks. */
export function FilterType({ navigation, route: { params } }: ScreenProps<'FormSubCategoryListScreen'>) {
  const { categoryId, categoryName, index = 0, shouldCallApi } = params;
  const { subCategoryId: path = [], subCategoryName: names = [] } = params;
  const above = path.slice(0, index);
  const dispatch = useAppDispatch();
  const loaded = useAppSelector((state) => SubCategorySelector(state, categoryId, above));
  const tree = useAppSelector((state) => CreationSubCategorySelector(state, [categoryId, ...above]));

  const last = path.at(-1);
  useEffect(() => {
    if (shouldCallApi && !isShowrooms(last)) dispatch(CategoryActions.getSubCategory(last ?? categoryId, categoryId));
  }, [dispatch, shouldCallApi, last, categoryId]);

  // The whole tree was loaded at the start, so no level has to be waited for.
  const level = loaded.subCategories.length ? loaded.subCategories : tree.subCategories;
  const options = typeOptions(level, categoryId, above.at(-1));

  const done = ([chosen]: readonly Id[]) =>
    backToFilters({ navigation }, ({ searchValues: { pricesort, createsort, keyword, isDorarOnly } }) => {
      const cl_category = chosen ? [...above, chosen] : above;
      if (cl_category.join() === path.join()) return {};
      if (Number(categoryId) === CATEGORIES_IDS.ZelloraRewards) {
        const [categoryIds, subCategoryIds] = cl_category;
        return {
          searchValues: { im_cl_category: categoryId, cl_category, categoryIds, subCategoryIds, keyword, isDorarOnly },
        };
      }
      // Each sub-category has filters of its own.
      return { searchValues: { im_cl_category: categoryId, cl_category, pricesort, createsort, keyword } };
    });
  return (
    <OptionPicker
      title={index ? names[index - 1] : categoryName}
      options={options}
      selectedValues={path.slice(index, index + 1)}
      loading={loaded.subCategoryFetching}
      onDone={done}
    />
  );
}
