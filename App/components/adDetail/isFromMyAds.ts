import { MY_ADS_LISTING_NAMES_VALUES } from '@/config/PropertiesConstants';
import type { ScreenProps } from '@/navigation/params';

/** Whether an ad was opened from the user's own lists. */
export const isFromMyAds = ({ listingName }: ScreenProps<'DetailedScreen'>['route']['params']) =>
  listingName !== undefined && MY_ADS_LISTING_NAMES_VALUES.includes(listingName);
