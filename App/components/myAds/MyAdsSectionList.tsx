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
import { type AdListKind, type AdSectionKey, ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import type { SellerAdsQuery } from '@/navigation/params';
import type { AdCardRecord } from '@/services/records/adCards';
import type { Id } from '@/services/records/schema';
import { createStyleHook } from '@/theme/createStyleHook';
import { translateSectionName } from './translateSectionName';

/** A user's ads of one kind, such as "Cars" or "Properties". */
export type AdSection = { title: AdSectionKey; data: readonly AdCardRecord[] };

type CreateLoadAction = (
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
  /** Shows a skeleton below the sections that have already loaded. */
  isLoading?: boolean;
  error?: string;
  /** The seller whose ads are listed. Without it, the list shows the user's own ads. */
  sellerDetails?: SellerAdsQuery;
  sectionAdsAction: CreateLoadAction;
  listingName: AdListKind;
};

/** Overview of a user's ads, with a row for each section and a button to see all ads of that section. */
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
      title={translateSectionName(title)}
      hideFavourite
      listingName={sellerAdsList ? undefined : listingName}
      additionalMinHeight={SEE_ALL_HEIGHT}
      bottomButtonView={<SeeAllButton sectionName={translateSectionName(title)} onPress={() => seeAll(title)} />}
    />
  ));
  // Doesn't count the offers of Zellora Rewards, which are loaded by a separate request. If the request for the ads
  // fails, its error must be shown even if there are offers.
  const hasAds = sectionList.some(({ title }) => title !== ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS);
  const renderPlaceholder = () => {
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
      {renderPlaceholder()}
    </ScrollView>
  );
}

const SEE_ALL_HEIGHT = 45;

const useStyle = createStyleHook(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { flexGrow: 1, paddingBottom: 20 },
}));
