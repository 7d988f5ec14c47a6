import { useAdNavigation } from '@/components/hooks/useAdNavigation';
import { useDebounce } from '@/components/hooks/useDebounce';
import type { AdListKind } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { toDetailParams } from './detailParams';

/**
 * Returns a function that opens the ad of a card: its detail screen, or a web shop if the card has a `duvazo_shop_url`.
 * The function ignores the second tap of a double tap.
 */
export function useOpenAd() {
  const { navigateToDetail } = useAdNavigation();
  return useDebounce((card: AdCardRecord, listingName?: AdListKind) => {
    if (card.duvazo_shop_url) openLink(card.duvazo_shop_url, showAlertAsFlashMessage);
    else navigateToDetail(toDetailParams(card, listingName));
  });
}
