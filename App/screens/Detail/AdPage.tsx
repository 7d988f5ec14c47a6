import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { HorizontalAdsRow } from '@/components/adCards/HorizontalAdsRow';
import { AdGallery } from '@/components/adDetail/AdGallery';
import { AdInfoRow } from '@/components/adDetail/AdInfoRow';
import { AdOwner } from '@/components/adDetail/AdOwner';
import type { PageMode } from '@/components/adDetail/AdPageModel';
import { AdSection } from '@/components/adDetail/AdSection';
import { useOwnerEntries } from '@/components/adDetail/adMenu';
import { contactActions } from '@/components/adDetail/contact';
import { DetailBottomTab } from '@/components/adDetail/DetailBottomTab';
import { FactRow } from '@/components/adDetail/FactRow';
import { type PhoneSelectionHandle, PhoneSelectionModal } from '@/components/adDetail/PhoneSelectionModal';
import { TransparentStatusBar } from '@/components/headers/TransparentStatusBar';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useGradually } from '@/components/hooks/useGradually';
import { Screen } from '@/components/Screen';
import { TextDefault } from '@/components/typography/TextDefault';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { t } from '@/i18n/translate';
import type { ShownAd } from '@/store/adDetail/selectors';
import { AllowedCVSelector, UserInfoSelector } from '@/store/auth/selectors';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { AdHeadline } from './AdHeadline';
import { pageOf } from './kinds/pageOf';

interface AdPageProps extends PageMode {
  itemDetail: Exclude<ShownAd, { zelNextCategory: 'rewards' }>;
  /** Covers the page. */
  isLoading?: boolean;
}

/** The page of every ad but offers: `pageOf` tells what it shows. */
export function AdPage(props: AdPageProps) {
  const { itemDetail, isLoading = false, isDraft = false, selfAd = false, isPreview = false } = props;
  const { userInfo } = useAppSelector(UserInfoSelector);
  const mayReadCVs = useAppSelector(AllowedCVSelector);
  const numbers = useRef<PhoneSelectionHandle>(null);
  const styles = useStyle();

  const ad = pageOf(itemDetail, { uid: String(userInfo?.uid ?? ''), isOwn: selfAd, isPreview, mayReadCVs });
  const contacts = contactActions(ad, (choices) => numbers.current?.showModal(choices));
  const { does } = useOwnerEntries(ad, isDraft);
  const parts = [
    ...ad.sections.map((section, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a section is its place.
      <AdSection key={index} section={section} isPreview={isPreview} />
    )),
    <View key="owner">
      {!!ad.adType && (
        <FactRow label={t('adForm:ad_type')} style={styles.adType}>
          <TextDefault description medium>
            {ad.adType}
          </TextDefault>
        </FactRow>
      )}
      <AdOwner ad={ad} isOwn={selfAd} isPreview={isPreview} />
    </View>,
    !isDraft && !isPreview && (
      <HorizontalAdsRow key="related" title={t('horizontalAdsRow:relatedAds')} data={itemDetail.relatedAds} />
    ),
  ];
  const drawn = useGradually(parts.length);
  return (
    <Screen busy={isLoading}>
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
        <AdHeadline ad={ad} />
        {parts.slice(0, drawn)}
      </ScrollView>
      <DetailBottomTab
        options={selfAd || isDraft ? [] : contacts}
        onEdit={does(STATUS_ACTIONS_IDS.EDIT)}
        disabled={isPreview}
      />
      <PhoneSelectionModal ref={numbers} />
    </Screen>
  );
}

const line = Metrics.thinHorizontalLineHeight;

const useStyle = themedStyles(() => ({
  // The round buttons of the bar reach into the page.
  content: { paddingBottom: 30 },
  adType: { ...Alignment.MTlarge, borderTopWidth: line, borderBottomWidth: 0 },
}));
