import { useAdNavigation } from '@/components/hooks/useAdNavigation';
import { useThrottle } from '@/components/hooks/useThrottle';
import type { ListingName } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { showFlashAlert } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { toDetailParams } from './detailParams';

/**
 * Returns a function that creates press handlers: `onPress={openAd(card, listingName)}`. They open the ad's detail
 * screen, or the web shop that sells it.
 */
export function useOpenAd() {
  const { navigateToDetail } = useAdNavigation();
  return useThrottle((card: AdCardRecord, listingName?: ListingName) => {
    if (!card.duvazo_shop_url) return navigateToDetail(toDetailParams(card, listingName));
    openLink(card.duvazo_shop_url, showFlashAlert);
  });
}
