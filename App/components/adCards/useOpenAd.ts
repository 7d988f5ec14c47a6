import { useAdNavigation } from '@/components/hooks/useAdNavigation';
import { useThrottle } from '@/components/hooks/useThrottle';
import type { ListingName } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { flashAlert } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { detailParams } from './detailParams';

/** `onPress={open(card, listingName)}` leads to the ad's page, or to the shop that sells it. */
export function useOpenAd() {
  const { navigateToDetail } = useAdNavigation();
  return useThrottle((card: AdCardRecord, listingName?: ListingName) => {
    if (!card.duvazo_shop_url) return navigateToDetail(detailParams(card, listingName));
    openLink(card.duvazo_shop_url, flashAlert);
  });
}
