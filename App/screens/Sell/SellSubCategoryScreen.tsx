/*
 * A tap on a row extends the path from the route parameters, hands it to a permission check and
 * opens the ad form from the callback of that check. The category decides which of two checks
 * runs, and either of them makes the screen busy while it is in progress.
 */
import { useOfferPostingPermissionCheck } from '@rewards/forScreens';
import { ScrollView } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { usePostingPermissionCheck } from '@/components/hooks/usePostingPermissionCheck';
import { useThrottle } from '@/components/hooks/useThrottle';
import { SubCategoryList } from '@/components/listRows/SubCategoryList';
import { ScreenLayout } from '@/components/ScreenLayout';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { ScreenProps } from '@/navigation/params';
import { setSellFlowParams } from '@/navigation/setSellFlowParams';
import type { Id } from '@/services/records/schema';
import { SubCategoryAdCreationSelector } from '@/store/categories/treeSelectors';
import { createStyleHook } from '@/theme/createStyleHook';

const TAP_THROTTLE_MS = 500;

/** Lets the user select the sub-category of a new ad, and checks whether they are allowed to post in it. */
export default function SellSubCategoryScreen({ navigation, route }: ScreenProps<'SellSubCategoryScreen'>) {
  // The empty arrays mean that no level has been chosen yet. The header then shows the category
  // name, because `at(-1)` of an empty array is undefined.
  const { categoryId = '', categoryName = '', subCategoryId = [], subCategoryName = [] } = route.params ?? {};
  const styles = useStyle();
  const { fetching, subCategories } = useAppSelector((state) => SubCategoryAdCreationSelector(state, categoryId));
  const { check, isChecking } = usePostingPermissionCheck();
  const offerCheck = useOfferPostingPermissionCheck();

  // Creates the press handler of a row. For a child of an expanded sub-category, `id` and `name` contain both levels.
  const createPressHandler = useThrottle((id: Id | [Id, Id], name: string | [string, string]) => {
    // `flat()` brings both forms of `id` into one path: after [5], the id 8 gives [5, 8], and the
    // pair [8, 9] gives [5, 8, 9]. The names are joined in the same way, so an id and its name
    // have the same index.
    const subcategoryId = [...subCategoryId, id].flat();
    const ad = { categoryId, categoryName, subcategoryId, subcategoryName: [...subCategoryName, name].flat() };
    // Only the permission checks receive this function, so the form doesn't open before one of
    // them calls it.
    const openForm = () => {
      setSellFlowParams(navigation, ad);
      navigation.navigate(NAVIGATION_SCREENS.createAdScreen, ad);
    };
    if (Number(categoryId) === CATEGORIES_IDS.ZelloraRewards) void offerCheck.check(openForm);
    else check(categoryId, subcategoryId, openForm);
  }, TAP_THROTTLE_MS);
  // Showroom categories are filtered out of the list, so they can't be chosen for a new ad here.
  return (
    <ScreenLayout
      header={{ headerTitle: subCategoryName.at(-1) ?? categoryName }}
      busy={isChecking || offerCheck.isChecking}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.list}>
        <SubCategoryList
          categoryId={categoryId}
          subCategories={subCategories.filter(({ subCategoryId: id }) => !isShowroomCategory(id))}
          subCategoryArray={subCategoryId}
          showCount={false}
          hideTopRow
          fetching={fetching}
          navigate={createPressHandler}
        />
      </ScrollView>
    </ScreenLayout>
  );
}

/**
 * Lets short content fill the height of the scroll view, while longer content can still scroll.
 */
const useStyle = createStyleHook(() => ({
  list: { flexGrow: 1 },
}));
