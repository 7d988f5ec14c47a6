import { useAdNavigation } from '@/components/hooks/useAdNavigation';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import type { AdListKind } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { toDetailParams } from './detailParams';

/**
 * Returns a function that opens the ad of a card: its detail screen, or a web shop if the card has a `duvazo_shop_url`.
 * The card's `onPress` can replace the detail screen. The function ignores the second tap of a double tap.
 */
export function useOpenAd() {
  const { navigateToDetail } = useAdNavigation();
  return useThrottledCallback((card: AdCardRecord & { onPress?: () => void }, listingName?: AdListKind) => {
    if (card.duvazo_shop_url) openLink(card.duvazo_shop_url, showAlertAsFlashMessage);
    else if (card.onPress) card.onPress();
    else navigateToDetail(toDetailParams(card, listingName));
  });
}
