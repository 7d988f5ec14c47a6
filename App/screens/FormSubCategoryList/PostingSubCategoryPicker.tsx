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
  const { categoryId, categoryName, index: level = 0 } = params;
  const { subCategoryId: currentIds = [], subCategoryName: currentNames = [] } = params;
  const parentIds = currentIds.slice(0, level);
  const parentNames = currentNames.slice(0, level);
  const currentId = currentIds[level];
  const { subCategories } = useAppSelector((state) => CreationSubCategorySelector(state, [categoryId, ...parentIds]));
  const options = toSubCategoryOptions(subCategories, categoryId, parentIds.at(-1));
  const { check, isChecking } = usePostingPermissionCheck();

  const submit = ([selectedId]: readonly Id[]) => {
    const option = options.find(({ id }) => id === selectedId);
    if (!option || option.id === currentId) return navigation.goBack();
    const newIds = [...parentIds, option.id];
    const newNames = [...parentNames, optionName(option)];
    const saveSelection = () => {
      setSellFlowParams(navigation, { subcategoryId: newIds, subcategoryName: newNames });
      navigation.goBack();
    };
    // The permission to post a property depends on the property type. That is selected on the second level, so there is
    // nothing to check on the first one.
    if (isPropertyCategory(categoryId) && level === 0) saveSelection();
    else check(categoryId, newIds, saveSelection);
  };
  return (
    <>
      <OptionPicker
        title={parentNames.at(-1) ?? categoryName}
        options={options}
        selectedValues={currentId === undefined ? [] : [currentId]}
        isRequired
        onDone={submit}
      />
      <LoadingLogo show={isChecking} />
    </>
  );
}
