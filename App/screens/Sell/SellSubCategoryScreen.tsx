import { useOfferCheck } from '@rewards/forScreens';
import { ScrollView } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { usePostingCheck } from '@/components/hooks/usePostingCheck';
import { useThrottle } from '@/components/hooks/useThrottle';
import { SubCategoryList } from '@/components/listRows/SubCategoryList';
import { Screen } from '@/components/Screen';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { SHOWROOM_SUB_IDS } from '@/config/FilterConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { noteAd } from '@/navigation/noteAd';
import type { ScreenProps } from '@/navigation/params';
import type { Id } from '@/services/records/readers';
import { SubCategoryAdCreationSelector } from '@/store/categories/treeSelectors';
import { themedStyles } from '@/theme/themedStyles';

const TAP_WAIT = 500;

/** The second step: the type of the ad, in which the user has to be allowed to post. */
export default function SellSubCategoryScreen({ navigation, route }: ScreenProps<'SellSubCategoryScreen'>) {
  const { categoryId = '', categoryName = '', subCategoryId = [], subCategoryName = [] } = route.params ?? {};
  const styles = useStyle();
  const { fetching, subCategories } = useAppSelector((state) => SubCategoryAdCreationSelector(state, categoryId));
  const { check, isChecking } = usePostingCheck();
  const offer = useOfferCheck();

  const choose = useThrottle((id: Id | [Id, Id], name: string | [string, string]) => {
    const subcategoryId = [...subCategoryId, id].flat();
    const ad = { categoryId, categoryName, subcategoryId, subcategoryName: [...subCategoryName, name].flat() };
    const write = () => {
      noteAd(navigation, ad);
      navigation.navigate(NAVIGATION_SCREENS.createAdScreen, ad);
    };
    if (Number(categoryId) === CATEGORIES_IDS.ZelloraRewards) void offer.check(write);
    else check(categoryId, subcategoryId, write);
  }, TAP_WAIT);
  return (
    <Screen header={{ headerTitle: subCategoryName.at(-1) ?? categoryName }} busy={isChecking || offer.isChecking}>
      <ScrollView bounces={false} contentContainerStyle={styles.list}>
        <SubCategoryList
          categoryId={categoryId}
          subCategories={subCategories.filter(({ subCategoryId: id }) => !SHOWROOM_SUB_IDS.includes(Number(id)))}
          subCategoryArray={subCategoryId}
          showCount={false}
          hideTopRow
          fetching={fetching}
          navigate={choose}
        />
      </ScrollView>
    </Screen>
  );
}

const useStyle = themedStyles(() => ({
  list: { flexGrow: 1 },
}));
