import { useNavigation } from '@react-navigation/native';
import { useDebounce } from '@/components/hooks/useDebounce';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { whenSignedIn } from '@/services/whenSignedIn';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { AdOwnerRow } from './AdOwnerRow';
import type { AdPageModel } from './AdPageModel';
import { logAction } from './adMenu';

/** Leads to the seller's page, and owners to their own. */
export function AdOwner({ ad, isOwn, isPreview }: { ad: AdPageModel; isOwn: boolean; isPreview: boolean }) {
  const navigation = useNavigation();
  const styles = useStyle();
  // A visitor may turn out to be the owner once signed in: the guard runs the callback of the last render.
  const open = useDebounce(() => {
    if (isOwn) return navigation.navigate(NAVIGATION_SCREENS.profileScreen);
    navigation.navigate(NAVIGATION_SCREENS.sellerDetailScreen, {
      sellerDetails: ad.seller,
      itemId: ad.id,
      itemType: ad.type,
      zelNextCategory: ad.backEnd,
    });
    logAction(ad, ANALYTICS_EVENT_PARAM.SELLER_PROFILE);
  });
  // Users who have closed their account have no page.
  const hasPage = ad.leadsToSeller && (isOwn || Boolean(ad.seller.uid));
  return (
    <AdOwnerRow
      ownerName={ad.owner.name || '-'}
      pic={ad.owner.picture}
      btnProps={{ style: styles.owner, onPress: () => whenSignedIn(open), disabled: isPreview || !hasPage }}
    />
  );
}

const line = Metrics.thinHorizontalLineHeight;

const useStyle = themedStyles(({ colors }) => ({
  owner: {
    ...Alignment.MTsmall,
    borderTopWidth: line,
    borderBottomWidth: line,
    borderColor: colors.horizontalLineLight,
  },
}));
