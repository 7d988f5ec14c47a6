import { useAdNavigation } from '@/components/hooks/useAdNavigation';
import { useThrottle } from '@/components/hooks/useThrottle';
import type { ListingName } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { showFlashAlert } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { toDetailParams } from './detailParams';

/** Creates press handlers that open an ad, or the web shop that sells it: `onPress={openAd(card, listingName)}`. */
export function useOpenAd() {
  const { navigateToDetail } = useAdNavigation();
  return useThrottle((card: AdCardRecord, listingName?: ListingName) => {
    if (!card.duvazo_shop_url) return navigateToDetail(toDetailParams(card, listingName));
    openLink(card.duvazo_shop_url, showFlashAlert);
  });
}
