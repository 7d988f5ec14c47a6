import { OptionPicker } from '@/components/choice/OptionPicker';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { usePostingPermissionCheck } from '@/components/hooks/usePostingPermissionCheck';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { optionName } from '@/i18n/optionName';
import type { ScreenProps } from '@/navigation/params';
import { setSellFlowParams } from '@/navigation/setSellFlowParams';
import type { Id } from '@/services/records/schema';
import { CreationSubCategorySelector } from '@/store/categories/treeSelectors';
import { toSubCategoryOptions } from './subCategoryOptions';

/** One step of selecting the new ad's sub-category: shows one level of the category tree. */
export function PostingSubCategoryPicker({ navigation, route: { params } }: ScreenProps<'FormSubCategoryListScreen'>) {
  const { categoryId, categoryName, index = 0, subCategoryId: path = [], subCategoryName: names = [] } = params;
  const parentIds = path.slice(0, index);
  const { subCategories } = useAppSelector((state) => CreationSubCategorySelector(state, [categoryId, ...parentIds]));
  const options = toSubCategoryOptions(subCategories, categoryId, parentIds.at(-1));
  const { check, isChecking } = usePostingPermissionCheck();

  const submit = ([selectedId]: readonly Id[]) => {
    const option = options.find(({ id }) => id === selectedId);
    if (!option || option.id === path[index]) return navigation.goBack();
    const subcategoryId = [...parentIds, option.id];
    const saveSelection = () => {
      setSellFlowParams(navigation, { subcategoryId, subcategoryName: [...names.slice(0, index), optionName(option)] });
      navigation.goBack();
    };
    // The permission to post a property depends on the property type. That is selected on the second level, so there is
    // nothing to check on the first one.
    if (isPropertyCategory(categoryId) && index === 0) saveSelection();
    else check(categoryId, subcategoryId, saveSelection);
  };
  return (
    <>
      <OptionPicker
        title={index ? names[index - 1] : categoryName}
        options={options}
        selectedValues={path.slice(index, index + 1)}
        isRequired
        onDone={submit}
      />
      <LoadingLogo show={isChecking} />
    </>
  );
}
