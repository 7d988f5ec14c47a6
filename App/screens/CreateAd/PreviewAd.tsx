import { RewardDetailScreen } from '@rewards/screens/Offer/RewardDetailScreen';
import { useContext } from 'react';
import { View } from 'react-native';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { EmptyView } from '@/components/lists/EmptyView';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { themedStyles } from '@/theme/themedStyles';
import { AdPage } from '../Detail/AdPage';
import { CreateAdActionContext, CreateAdStateContext } from './adContexts';

/** The ad that is being written, as buyers will see it, with a button to publish it from here. */
export default function PreviewAd({ route: { params } }: ScreenProps<'PreviewAdScreen'>) {
  const styles = useStyle();
  const { publishAd } = useContext(CreateAdActionContext);
  const { hookSpinner } = useContext(CreateAdStateContext);
  if (params && 'offer' in params)
    return (
      <RewardDetailScreen itemDetail={params.offer} isPreview isPreviewDetail publishOffer={params.publishOffer} />
    );
  const { itemDetail, previewData } = params ?? {};
  // A browser that is loaded anew has lost what was written.
  if (!itemDetail || !previewData)
    return (
      <View style={styles.page}>
        <SimpleHeader headerTitle={t('detailedScreen:description')} leftIcon={ICONS_NAME.BACK} />
        <EmptyView text={t('error:detailNotFound')} />
      </View>
    );
  return (
    <AdPage
      itemDetail={{ ...itemDetail, relatedAds: [] }}
      isPreview
      isPreviewDetail
      isDraft={Boolean(itemDetail.draft_id)}
      isLoading={hookSpinner}
      publishAction={() => publishAd(previewData, 'Preview')}
    />
  );
}

const useStyle = themedStyles(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.background } }));
