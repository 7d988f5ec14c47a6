import { useNavigation } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AdActionContext } from '@/components/adActions/AdActionContext';
import { HorizontalAdsRow } from '@/components/adCards/HorizontalAdsRow';
import { AdInfoRow } from '@/components/adDetail/AdInfoRow';
import { AdOwnerRow } from '@/components/adDetail/AdOwnerRow';
import { DetailBottomTab } from '@/components/adDetail/DetailBottomTab';
import { FactRow } from '@/components/adDetail/FactRow';
import { ImagesSwiper } from '@/components/adDetail/ImagesSwiper';
import { type PhoneSelectionHandle, PhoneSelectionModal } from '@/components/adDetail/PhoneSelectionModal';
import { DeleteModal } from '@/components/dialogs/DeleteModal';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useThrottle } from '@/components/hooks/useThrottle';
import { TransparentStatusBar } from '@/components/listRows/TransparentStatusBar';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import type { MenuOption } from '@/components/popupMenu/ZelMenu';
import { TextDefault } from '@/components/typography/TextDefault';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { ANALYTIC_TYPE, ANALYTICS_LEAD } from '@/config/CommonEnums';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { tellSharedService } from '@/services/verticalAnalytics';
import { whenSignedIn } from '@/services/whenSignedIn';
import type { ShownAd } from '@/store/adDetail/selectors';
import { ReportAdPostActions } from '@/store/adReport/slice';
import { AllowedCVSelector, UserInfoSelector } from '@/store/auth/selectors';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { flashAlert } from '@/utils/alertRequest';
import { openLink, shareAd } from '@/utils/linkOpeners';
import { AdHeadline } from './AdHeadline';
import { AdSection } from './AdSection';
import { deleteAd, editAd, logAction, mayDo, ownerMenu, refreshAd } from './adMenu';
import { contactActions } from './contact';
import type { AdPageModel } from './kinds/page';
import { pageOf } from './kinds/pageOf';

export interface AdPageProps {
  itemDetail: Exclude<ShownAd, { zelNextCategory: 'rewards' }>;
  /** Covers the page. */
  isLoading?: boolean;
  /** The ad was opened from the user's own lists. */
  isPreviewDetail?: boolean;
  isDraft?: boolean;
  selfAd?: boolean;
  /** The ad is being written: nothing here leads anywhere but to `publishAction`. */
  isPreview?: boolean;
  publishAction?: () => void;
}

/** The page of every ad but offers: `pageOf` tells what it shows. */
export function AdPage(props: AdPageProps) {
  const { itemDetail, isLoading = false, isDraft = false, selfAd = false, isPreview = false } = props;
  const { userInfo } = useAppSelector(UserInfoSelector);
  const mayReadCVs = useAppSelector(AllowedCVSelector);
  const numbers = useRef<PhoneSelectionHandle>(null);
  const actions = useContext(AdActionContext);
  const styles = useStyle();

  const ad = pageOf(itemDetail, { uid: String(userInfo?.uid ?? ''), isOwn: selfAd, isPreview, mayReadCVs });
  const contacts = contactActions(ad, (choices) => numbers.current?.showModal(choices));
  const edit = () => {
    editAd(ad, isDraft, actions);
    logAction(ad, ANALYTICS_EVENT_PARAM.EDIT);
  };
  return (
    <View style={styles.page}>
      <TransparentStatusBar />
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Gallery {...props} ad={ad} />
        <AdInfoRow
          data={{ category: ad.category, subcategory: ad.subCategory, updated_time: ad.updatedAt }}
          isNextCategory={!!ad.backEnd}
        />
        <AdHeadline ad={ad} />
        {ad.sections.map((section, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a section is its place.
          <AdSection key={index} section={section} isPreview={isPreview} />
        ))}
        {!!ad.adType && (
          <FactRow label={t('adForm:ad_type')} style={styles.adType}>
            <TextDefault description medium>
              {ad.adType}
            </TextDefault>
          </FactRow>
        )}
        <Owner ad={ad} isOwn={selfAd} isPreview={isPreview} />
        {!isDraft && !isPreview && (
          <HorizontalAdsRow title={t('horizontalAdsRow:relatedAds')} data={itemDetail.relatedAds} />
        )}
      </ScrollView>
      <DetailBottomTab
        options={selfAd || isDraft ? [] : contacts}
        onEdit={mayDo(ad, STATUS_ACTIONS_IDS.EDIT) ? edit : undefined}
        disabled={isPreview}
      />
      <PhoneSelectionModal ref={numbers} />
      <LoadingLogo show={isLoading} />
    </View>
  );
}

/** The pictures, and over them what this user may do with the ad. */
function Gallery({ ad, ...props }: AdPageProps & { ad: AdPageModel }) {
  const { isDraft = false, isPreview = false, isPreviewDetail = false, selfAd = false, publishAction } = props;
  const actions = useContext(AdActionContext);
  const dispatch = useAppDispatch();
  const [asksToDelete, setAsksToDelete] = useState(false);

  const share = () => {
    void shareAd(ad.url, flashAlert);
    tellSharedService(ad.backEnd, {
      type: ANALYTIC_TYPE.LEAD,
      lead: ANALYTICS_LEAD.SHARED_CLICK,
      url: NAVIGATION_SCREENS.detailedScreen,
      adId: Number(ad.id),
    });
    logAction(ad, ANALYTICS_EVENT_PARAM.SHARE);
  };
  const report = () => {
    dispatch(ReportAdPostActions.reportAdRequest({ entity_id: ad.id, zelNextCategory: ad.backEnd }));
    logAction(ad, ANALYTICS_EVENT_PARAM.REPORT);
  };
  const openWebSite = () => {
    void openLink(ad.url, flashAlert);
    logAction(ad, ANALYTICS_EVENT_PARAM.WEBSITE);
  };
  const visitorMenu: MenuOption[] = [
    { title: t('common:reportAd'), action: () => whenSignedIn(report) },
    { title: t('common:viewWebSite'), action: openWebSite },
  ];
  const refresh = () => {
    refreshAd(ad, actions);
    logAction(ad, ANALYTICS_EVENT_PARAM.REFRESH);
  };
  const remove = () => {
    deleteAd(ad, isDraft, actions);
    logAction(ad, ANALYTICS_EVENT_PARAM.DELETE);
  };

  const menu = ad.actions.length
    ? ownerMenu(ad, isDraft, actions, () => setAsksToDelete(true))
    : selfAd || isDraft
      ? []
      : visitorMenu;
  const isPublic = !ad.isSold && !isDraft && !ad.isUnpublished && !isPreviewDetail;
  const isNew = isDraft || !Number(ad.id);
  const over = isPreview
    ? { publish: { title: t(isNew ? 'dropDownOptions:publish' : 'dropDownOptions:update'), action: publishAction } }
    : {
        refresh: mayDo(ad, STATUS_ACTIONS_IDS.REFRESH) ? refresh : undefined,
        share: isPublic ? share : undefined,
        menu,
      };
  return (
    <>
      <ImagesSwiper
        pictures={ad.pictures}
        swiperImages={ad.originals.map((url) => ({ url }))}
        imageSizeContain={ad.isWholePicture}
        {...over}
      />
      <DeleteModal
        title={t('dropDownOptions:deleteTitle')}
        description={t(isDraft ? 'dropDownOptions:deleteDraft' : 'dropDownOptions:deleteDescription')}
        rightText={isDraft ? t('dropDownOptions:delete') : undefined}
        modalVisible={asksToDelete}
        action={remove}
        toggleModal={() => setAsksToDelete(false)}
      />
    </>
  );
}

/** Leads to the seller's page, and owners to their own. */
function Owner({ ad, isOwn, isPreview }: { ad: AdPageModel; isOwn: boolean; isPreview: boolean }) {
  const navigation = useNavigation();
  const styles = useStyle();
  const open = useThrottle(() =>
    whenSignedIn(() => {
      if (isOwn) return navigation.navigate(NAVIGATION_SCREENS.profileScreen);
      navigation.navigate(NAVIGATION_SCREENS.sellerDetailScreen, {
        sellerDetails: ad.seller,
        itemId: ad.id,
        itemType: ad.type,
        zelNextCategory: ad.backEnd,
      });
      logAction(ad, ANALYTICS_EVENT_PARAM.SELLER_PROFILE);
    }),
  );
  return (
    <AdOwnerRow
      ownerName={ad.owner.name || '-'}
      pic={ad.owner.picture}
      btnProps={{ style: styles.owner, onPress: open(), disabled: isPreview || !ad.leadsToSeller }}
    />
  );
}

const line = Metrics.thinHorizontalLineHeight;

const useStyle = themedStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  // The round buttons of the bar reach into the page.
  content: { paddingBottom: 30 },
  adType: { ...Alignment.MTlarge, borderTopWidth: line, borderBottomWidth: 0 },
  owner: {
    ...Alignment.MTsmall,
    borderTopWidth: line,
    borderBottomWidth: line,
    borderColor: colors.horizontalLineLight,
  },
}));
