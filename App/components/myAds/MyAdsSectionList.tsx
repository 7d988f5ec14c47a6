import { useNavigation } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { ScrollView } from 'react-native';
import { HorizontalAdsRow } from '@/components/adCards/HorizontalAdsRow';
import { SeeAllButton } from '@/components/buttons/SeeAllButton';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { EmptyView } from '@/components/lists/EmptyView';
import { PullToRefresh } from '@/components/PullToRefresh';
import { My_ADS_SECTION } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { type AdSectionKey, ENUM_USER_AD_SECTION_KEY, type ListingName } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import type { SellerDescriptor } from '@/navigation/params';
import type { AdCardRecord } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';
import { themedStyles } from '@/theme/themedStyles';
import { sectionTitle } from './sectionTitle';

/** Ads of one back end. */
export type AdSection = { title: AdSectionKey; data: readonly AdCardRecord[] };

type Load = (
  refreshing: boolean,
  sellerId?: Id,
  sellerDrupalId?: Id,
  companyUserId?: Id,
  sellerName?: string,
) => UnknownAction;

type Props = {
  sectionList: readonly AdSection[];
  refreshing: boolean;
  scrollEnabled?: boolean;
  isEmptyList?: boolean;
  /** More is on its way: shapes stand in for it, under what is there. */
  isLoading?: boolean;
  /** Why the ads could not be loaded. */
  error?: string;
  /** Whose ads these are; without it, the user's own. */
  sellerDetails?: SellerDescriptor;
  sectionAdsAction: Load;
  listingName: ListingName;
};

/** A user's ads, a row for each back end, each with the way to all of them. */
export function MyAdsSectionList(props: Props) {
  const { sectionList, isEmptyList = false, isLoading = false, sellerDetails = {}, listingName } = props;
  const { sellerAdsList, sellerId = '', sellerDrupalId = '', companyUserId = '', sellerName = '' } = sellerDetails;
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const styles = useStyle();

  const load = (refreshing: boolean) =>
    dispatch(
      sellerAdsList && sellerId
        ? props.sectionAdsAction(refreshing, sellerId, sellerDrupalId, companyUserId, sellerName)
        : props.sectionAdsAction(refreshing),
    );
  const seeAll = (sectionName: AdSectionKey) =>
    navigation.navigate(NAVIGATION_SCREENS.myAdsListScreen, {
      sectionName,
      listingName,
      searchValues: { sellerId, sellerDrupalId, sellerAdsList, companyUserId, sellerName },
    });

  const sections = sectionList.map(({ title, data }) => (
    <HorizontalAdsRow
      key={title}
      data={data}
      title={sectionTitle(title)}
      hideFavourite
      listingName={sellerAdsList ? undefined : listingName}
      additionalMinHeight={SEE_ALL_HEIGHT}
      bottomButtonView={<SeeAllButton of={sectionTitle(title)} onPress={() => seeAll(title)} />}
    />
  ));
  // Offers come from elsewhere: while the ads are missing, they must not look like all that there is.
  const hasAds = sectionList.some(({ title }) => title !== ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS);
  const rest = () => {
    if (isLoading) return <SkeletonPlaceholder>{My_ADS_SECTION}</SkeletonPlaceholder>;
    if (!isEmptyList && (hasAds || !props.error)) return null;
    const text = sellerAdsList ? t('myAdScreen:sellerEmptyList', { seller: sellerName }) : t('homeScreen:noData');
    return <EmptyView icon="ads-Inactive" text={text} error={props.error} onRetry={() => load(false)} />;
  };
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      scrollEnabled={props.scrollEnabled}
      refreshControl={<PullToRefresh refreshing={props.refreshing} onRefresh={() => void load(true)} />}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      {sections}
      {rest()}
    </ScrollView>
  );
}

const SEE_ALL_HEIGHT = 45;

const useStyle = themedStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { flexGrow: 1, paddingBottom: 20 },
}));
