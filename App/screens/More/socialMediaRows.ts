import { ICON_TYPES } from '@/config/CommonEnums';
import { FACEBOOK_PAGE_ID, INSTAGRAM_USERNAME, TWITTER_USERNAME } from '@/config/settings';
import { __ANDROID__ } from '@/platform/flags';
import { COLORS } from '@/theme/colors';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { openAppLink } from '@/utils/linkOpeners';
import type { MenuRow } from './MenuRows';

/** Opens the social network's app, or its web page if the app isn't installed. */
const openSocialNetwork = (appLink: string, webUrl: string) => {
  void openAppLink(appLink, showAlertAsFlashMessage, webUrl);
};

export const socialMediaRows: readonly MenuRow[] = [
  {
    text: 'social:facebook',
    icon: 'logo-facebook',
    iconType: ICON_TYPES.Ionicons,
    color: COLORS.fbColor,
    action: () =>
      openSocialNetwork(
        `fb://${__ANDROID__ ? 'page' : 'profile'}/${FACEBOOK_PAGE_ID}`,
        `https://www.facebook.com/${FACEBOOK_PAGE_ID}`,
      ),
  },
  {
    text: 'social:twitter',
    icon: 'logo-twitter',
    iconType: ICON_TYPES.Ionicons,
    color: COLORS.twitterBlue,
    action: () =>
      openSocialNetwork(`twitter://user?screen_name=${TWITTER_USERNAME}`, `https://twitter.com/${TWITTER_USERNAME}`),
  },
  {
    text: 'social:instagram',
    icon: 'logo-instagram',
    iconType: ICON_TYPES.Ionicons,
    color: COLORS.primaryOrange,
    action: () =>
      openSocialNetwork(
        `instagram://user?username=${INSTAGRAM_USERNAME}`,
        `https://www.instagram.com/${INSTAGRAM_USERNAME}`,
      ),
  },
];
