import { MY_ADS_LISTING_NAMES_VALUES } from '@/config/PropertiesConstants';
import type { ScreenProps } from '@/navigation/params';

export function isOpenedFromMyAds({ listingName }: ScreenProps<'DetailedScreen'>['route']['params']) {
  return listingName !== undefined && MY_ADS_LISTING_NAMES_VALUES.includes(listingName);
}
