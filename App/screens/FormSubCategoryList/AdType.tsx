import { OptionPicker } from '@/components/choice/OptionPicker';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { usePostingCheck } from '@/components/hooks/usePostingCheck';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { isProperty } from '@/config/PropertiesConstants';
import { optionName } from '@/i18n/optionName';
import { noteAd } from '@/navigation/noteAd';
import type { ScreenProps } from '@/navigation/params';
import type { Id } from '@/services/records/readers';
import { CreationSubCategorySelector } from '@/store/categories/treeSelectors';
import { typeOptions } from './typeOptions';

/** Chooses one level of the type of an ad that is being written. Another type is another form. */
export function AdType({ navigation, route: { params } }: ScreenProps<'FormSubCategoryListScreen'>) {
  const { categoryId, categoryName, index = 0, subCategoryId: path = [], subCategoryName: names = [] } = params;
  const above = path.slice(0, index);
  const { subCategories } = useAppSelector((state) => CreationSubCategorySelector(state, [categoryId, ...above]));
  const options = typeOptions(subCategories, categoryId, above.at(-1));
  const { check, isChecking } = usePostingCheck();

  const done = ([chosen]: readonly Id[]) => {
    const option = options.find(({ id }) => id === chosen);
    if (!option || option.id === path[index]) return navigation.goBack();
    const subcategoryId = [...above, option.id];
    const write = () => {
      noteAd(navigation, { subcategoryId, subcategoryName: [...names.slice(0, index), optionName(option)] });
      navigation.goBack();
    };
    // Whether property may be offered depends on its kind, which is chosen on the next level.
    if (isProperty(categoryId) && !index) write();
    else check(categoryId, isProperty(categoryId) ? subcategoryId : [option.id], write);
  };
  return (
    <>
      <OptionPicker
        title={index ? names[index - 1] : categoryName}
        options={options}
        selectedValues={path.slice(index, index + 1)}
        isNeeded
        onDone={done}
      />
      <LoadingLogo show={isChecking} />
    </>
  );
}
