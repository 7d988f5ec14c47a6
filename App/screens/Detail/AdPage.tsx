import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { HorizontalAdsRow } from '@/components/adCards/HorizontalAdsRow';
import { AdDetailSection } from '@/components/adDetail/AdDetailSection';
import { AdGallery } from '@/components/adDetail/AdGallery';
import { AdInfoRow } from '@/components/adDetail/AdInfoRow';
import { AdOwnerLink } from '@/components/adDetail/AdOwnerLink';
import type { AdPageBaseProps } from '@/components/adDetail/AdPageModel';
import { useOwnerActions } from '@/components/adDetail/adPageActions';
import { getContactActions } from '@/components/adDetail/contactActions';
import { DetailBottomTab } from '@/components/adDetail/DetailBottomTab';
import { LabelValueRow } from '@/components/adDetail/LabelValueRow';
import { type PhoneSelectionHandle, PhoneSelectionModal } from '@/components/adDetail/PhoneSelectionModal';
import { TransparentStatusBar } from '@/components/headers/TransparentStatusBar';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useProgressiveRenderCount } from '@/components/hooks/useProgressiveRenderCount';
import { ScreenLayout } from '@/components/ScreenLayout';
import { TextDefault } from '@/components/typography/TextDefault';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { t } from '@/i18n/translate';
import type { DetailScreenAd } from '@/store/adDetail/selectors';
import { AllowedCVSelector, UserInfoSelector } from '@/store/auth/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { AdSummary } from './AdSummary';
import { toAdPageModel } from './pageModels/toAdPageModel';

interface AdPageProps extends AdPageBaseProps {
  itemDetail: Exclude<DetailScreenAd, { zelNextCategory: 'rewards' }>;
  isLoading?: boolean;
}

/** The details of any ad except offers, which have their own screen. */
export function AdPage(props: AdPageProps) {
  const { itemDetail, isLoading = false, isDraft = false, selfAd = false, isPreview = false } = props;
  // The related ads may be cached from an earlier visit that didn't start in My Ads.
  const isOwnersProperty = itemDetail.zelNextCategory === 'properties' && props.isPreviewDetail;
  const { userInfo } = useAppSelector(UserInfoSelector);
  const mayReadCVs = useAppSelector(AllowedCVSelector);
  const phoneSelectionRef = useRef<PhoneSelectionHandle>(null);
  const styles = useStyle();

  const ad = toAdPageModel(itemDetail, { uid: String(userInfo?.uid ?? ''), isOwner: selfAd, isPreview, mayReadCVs });
  const contacts = getContactActions(ad, (phoneOptions) => phoneSelectionRef.current?.showModal(phoneOptions));
  const { getAction: getOwnerAction } = useOwnerActions(ad, isDraft);
  const parts = [
    ...ad.sections.map((section, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: sections have no id and keep their order.
      <AdDetailSection key={index} section={section} isPreview={isPreview} />
    )),
    <View key="owner">
      {!!ad.adType && (
        <LabelValueRow label={t('adForm:ad_type')} style={styles.adType}>
          <TextDefault description medium>
            {ad.adType}
          </TextDefault>
        </LabelValueRow>
      )}
      <AdOwnerLink ad={ad} isOwner={selfAd} isPreview={isPreview} />
    </View>,
    !isDraft && !isPreview && !isOwnersProperty && (
      <HorizontalAdsRow key="related" title={t('horizontalAdsRow:relatedAds')} data={itemDetail.relatedAds} />
    ),
  ];
  const renderedCount = useProgressiveRenderCount(parts.length);
  return (
    <ScreenLayout busy={isLoading}>
      <TransparentStatusBar />
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <AdGallery {...props} ad={ad} />
        <AdInfoRow
          data={{ category: ad.category, subcategory: ad.subCategory, updated_time: ad.updatedAt }}
          isNextCategory={!!ad.backEnd}
        />
        <AdSummary ad={ad} />
        {parts.slice(0, renderedCount)}
      </ScrollView>
      <DetailBottomTab
        options={selfAd || isDraft ? [] : contacts}
        onEdit={getOwnerAction(STATUS_ACTIONS_IDS.EDIT)}
        disabled={isPreview}
      />
      <PhoneSelectionModal ref={phoneSelectionRef} />
    </ScreenLayout>
  );
}

const lineWidth = Metrics.thinHorizontalLineHeight;

const useStyle = createStyleHook(() => ({
  // Space for the round buttons of the bottom bar, which overlap the page.
  content: { paddingBottom: 30 },
  adType: { ...Alignment.MTlarge, borderTopWidth: lineWidth, borderBottomWidth: 0 },
}));
