/*
 * Shows a seller's profile above their ads, and offers the contact screen in the header if the
 * seller may be contacted. The seller's details come from the route parameters, while
 * `SellerRecentScreen` loads the ads. The seller has two ids, `uid` and `drupalUid`, and which one
 * a request may use depends on the site that receives it. Reports and blocks start in the
 * profile's menu, and the screen learns of their progress through the store.
 */
import { useTheme } from '@react-navigation/native';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { Avatar, isRealProfilePicture } from '@/components/images/Avatar';
import { ZelImage } from '@/components/images/ZelImage';
import { ZelMenu } from '@/components/popupMenu/ZelMenu';
import { ScreenLayout } from '@/components/ScreenLayout';
import { TextDefault } from '@/components/typography/TextDefault';
import { AdType } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps, SellerDetails } from '@/navigation/params';
import { runIfSignedIn } from '@/services/runAfterSignIn';
import { AdReportErrorSelector } from '@/store/adReport/selectors';
import { ReportAdPostActions } from '@/store/adReport/slice';
import { AllowedCVSelector } from '@/store/auth/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { formatMonthAndYear } from '@/utils/formatMonthAndYear';
import { SellerRecentScreen } from './SellerRecentScreen';
import { useSellerActionLogger } from './useSellerActionLogger';

/**
 * Used when the route has no seller details, so that the profile can still render, without a name,
 * picture or date.
 */
const UNKNOWN_SELLER: SellerDetails = { phone: '', email: '', createdDate: '' };

export default function SellerScreenContext({ navigation, route: { params } }: ScreenProps<'SellerDetailScreen'>) {
  // An empty `zelNextCategory` stands for the main site. Because it is falsy, it also decides
  // below that `uid` isn't passed to the list of ads.
  const { sellerDetails: seller = UNKNOWN_SELLER, itemId = '', itemType = '', zelNextCategory = '' } = params ?? {};
  const { uid = '', drupalUid = '', name = '', companyUserId = '' } = seller;
  // Despite its name, the selector returns the state of the request, of which only `fetching` is
  // used here.
  const isReporting = useAppSelector(AdReportErrorSelector).fetching;
  const canSeeCVs = useAppSelector(AllowedCVSelector);

  // On the main site, sellers without a subscription ("0"), or with one for jobs, can't be contacted here.
  const isCarOrProperty = zelNextCategory === 'vehicles' || zelNextCategory === 'properties';
  // For cars and properties, the subscription isn't looked at. For other ads, a missing one
  // doesn't prevent contact: undefined is neither "0" nor "job".
  const isReachable = isCarOrProperty || (seller.subscription !== '0' && seller.subscription_type !== 'job');
  // Job seekers can be contacted by users who may read their CVs.
  const hasContact = itemType === AdType.JOBSEEKER ? canSeeCVs : isReachable;
  // The phone number and email address travel as route parameters, so the contact screen doesn't
  // have to load the seller.
  const openContactScreen = () =>
    navigation.navigate(NAVIGATION_SCREENS.contactSellerScreen, {
      email: seller.email,
      phone: seller.phone,
      isJob: itemType === AdType.JOB,
      sellerId: uid,
      itemId,
      itemType,
    });
  // The `key` mounts a new list when the route changes to another seller. The list loads its ads
  // on focus, so without a new mount nothing would load them while this screen stays focused.
  return (
    <ScreenLayout
      header={{
        headerTitle: name,
        rightButtonText: hasContact ? ICONS_NAME.CONTACT : '',
        nextScreen: openContactScreen,
      }}
      busy={isReporting}
    >
      <Profile seller={seller} />
      <SellerRecentScreen
        key={`${uid} ${drupalUid}`}
        // For ads of the main site, `uid` is an id of that site. On the ZelNext back ends it would belong to another
        // user.
        uid={zelNextCategory ? uid : ''}
        drupalUid={drupalUid}
        sellerName={name}
        companyUserId={String(companyUserId)}
        zelNextCategory={zelNextCategory}
      />
    </ScreenLayout>
  );
}

function Profile({ seller }: { seller: SellerDetails }) {
  const { uid = '', drupalUid = '', name, picture } = seller;
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const styles = useStyle();
  const logAction = useSellerActionLogger(uid);
  // Can be empty, in which case the line is left out. The `!!` in the condition matters, because
  // React Native doesn't accept an empty string as a child of a View.
  const memberSince = formatMonthAndYear(seller.createdDate);

  // Reports are sent to the main site, so they need the seller's id on that site.
  const payload = { user_id: drupalUid };
  // The `map` at the end wraps each action in `runIfSignedIn`, so an option added to this array
  // gets the same check. Neither the request nor the log entry is made outside of it.
  const options = [
    {
      title: t('common:reportUser'),
      action: () => {
        // The log entry doesn't wait for the answer, so it counts attempts and not successful
        // reports. The same goes for blocking.
        dispatch(ReportAdPostActions.reportUserRequest(payload));
        logAction(ANALYTICS_EVENT_PARAM.REPORT);
      },
    },
    {
      title: t('common:blockUser'),
      action: () => {
        dispatch(ReportAdPostActions.blockUserRequest(payload));
        logAction(ANALYTICS_EVENT_PARAM.BLOCK);
      },
    },
  ].map(({ title, action }) => ({ title, action: () => runIfSignedIn(action) }));
  // Later children are drawn over earlier ones: the enlarged picture lies at the bottom, the shade
  // covers it to keep the text readable, and the menu comes last so that nothing covers it.
  // Without a real picture, only the shade is drawn behind the avatar.
  return (
    <View style={styles.profile}>
      {isRealProfilePicture(picture) && <ZelImage imgSource={picture} imgStyle={styles.backdrop} />}
      <View style={[styles.backdrop, styles.shade]} />
      <Avatar picture={picture} size={100} />
      <TextDefault H5 semiBold center forceRTL={false} numberOfLines={2} style={styles.name}>
        {name}
      </TextDefault>
      {!!memberSince && (
        <TextDefault description center>{`${t('sellerScreen:memberSince')} ${memberSince}`}</TextDefault>
      )}
      <View style={styles.menu}>
        <ZelMenu options={options} iconProp={{ iconSize: Metrics.icons.medium, iconColor: colors.mainFontColor }} />
      </View>
    </View>
  );
}

/**
 * The profile takes at least a quarter of the screen height and grows with its content, such as a
 * name on two lines. The backdrop is stretched to all four edges without taking part in the
 * layout. The menu uses `end` and not `right`, so it changes sides in right-to-left languages.
 */
const useStyle = createStyleHook(({ colors }) => ({
  profile: {
    minHeight: Metrics.screenHeight / 4,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    overflow: 'hidden',
    ...Alignment.PVsmall,
    ...Alignment.PHlarge,
  },
  backdrop: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  shade: { backgroundColor: colors.shadedBackground },
  name: { color: colors.primary },
  menu: { position: 'absolute', top: 10, end: 5 },
}));
