import { RewardDetailScreen } from '@rewards/forScreens';
import { useContext } from 'react';
import { ScreenLayout } from '@/components/ScreenLayout';
import { CreateAdStateContext } from '@/forms/ads/createAdState';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { AdPage } from '../Detail/AdPage';
import { CreateAdActionContext } from './createAdActions';

export default function PreviewAd({ route: { params } }: ScreenProps<'PreviewAdScreen'>) {
  const { publishAd } = useContext(CreateAdActionContext);
  const { hookSpinner } = useContext(CreateAdStateContext);
  if (params && 'offer' in params)
    return <RewardDetailScreen itemDetail={params.offer} isPreview publishOffer={params.publishOffer} />;
  const { itemDetail, previewData } = params ?? {};
  // Reloading the page in a browser removes the ad from the route's parameters.
  if (!itemDetail || !previewData)
    return (
      <ScreenLayout
        header={{ headerTitle: t('detailedScreen:description') }}
        missingData={{ text: t('error:detailNotFound') }}
      />
    );
  return (
    <AdPage
      itemDetail={{ ...itemDetail, relatedAds: [] }}
      isPreview
      // Hides the favourite and share buttons.
      isPreviewDetail
      isDraft={Boolean(itemDetail.draft_id)}
      isLoading={hookSpinner}
      publishAction={() => publishAd(previewData, 'Preview')}
    />
  );
}
