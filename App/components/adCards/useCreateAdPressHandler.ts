import { useAdNavigation } from '@/components/hooks/useAdNavigation';
import { useThrottle } from '@/components/hooks/useThrottle';
import type { AdListKind } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { toDetailParams } from './detailParams';

/**
 * Returns a function that creates a press handler: `onPress={openAd(card, listingName)}`. The handler opens the ad's
 * detail screen, or a web shop if the card has a `duvazo_shop_url`.
 */
export function useCreateAdPressHandler() {
  const { navigateToDetail } = useAdNavigation();
  return useThrottle((card: AdCardRecord, listingName?: AdListKind) => {
    if (!card.duvazo_shop_url) return navigateToDetail(toDetailParams(card, listingName));
    openLink(card.duvazo_shop_url, showAlertAsFlashMessage);
  });
}
