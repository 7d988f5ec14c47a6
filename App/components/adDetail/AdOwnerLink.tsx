import { useNavigation } from '@react-navigation/native';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { runAfterSignIn } from '@/services/runAfterSignIn';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { AdOwnerRow } from './AdOwnerRow';
import type { AdPageModel } from './AdPageModel';
import { logAdPageAction } from './adPageActions';

/** Row with the owner of an ad. Opens the seller's page, or the user's own profile if the ad is theirs. */
export function AdOwnerLink({ ad, isOwner, isPreview }: { ad: AdPageModel; isOwner: boolean; isPreview: boolean }) {
  const navigation = useNavigation();
  const styles = useStyle();
  // If a visitor has to sign in first, `isOwner` can change before this callback runs. `useThrottledCallback` always
  // calls the latest callback, which has the current value.
  const openOwnerPage = useThrottledCallback(() => {
    if (isOwner) return navigation.navigate(NAVIGATION_SCREENS.profileScreen);
    navigation.navigate(NAVIGATION_SCREENS.sellerDetailScreen, {
      sellerDetails: ad.seller,
      itemId: ad.id,
      itemType: ad.type,
      zelNextCategory: ad.backEnd,
    });
    logAdPageAction(ad, ANALYTICS_EVENT_PARAM.SELLER_PROFILE);
  });
  // A seller without a `uid` has no account, and therefore no seller page.
  const hasPage = ad.opensSellerPage && (isOwner || Boolean(ad.seller.uid));
  return (
    <AdOwnerRow
      ownerName={ad.owner.name || '-'}
      pic={ad.owner.picture}
      btnProps={{ style: styles.owner, onPress: () => runAfterSignIn(openOwnerPage), disabled: isPreview || !hasPage }}
    />
  );
}

const BORDER_WIDTH = Metrics.thinHorizontalLineHeight;

const useStyle = createStyleHook(({ colors }) => ({
  owner: {
    ...Alignment.MTsmall,
    borderTopWidth: BORDER_WIDTH,
    borderBottomWidth: BORDER_WIDTH,
    borderColor: colors.horizontalLineLight,
  },
}));
