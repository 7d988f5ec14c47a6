import { useIsFocused } from '@react-navigation/native';
import { REWARDS_SUBSCRIPTION_TYPE_ID } from '@rewards/config/RewardsConstants';
import { memo, useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useReduxRequest } from '@/components/hooks/useReduxRequest';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { TextDefault } from '@/components/typography/TextDefault';
import { TESTING_BUILDS_VARIANTS } from '@/config/environment';
import { SETTINGS_ITEMS } from '@/config/FilterConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ENV } from '@/config/settings';
import { formDrafts } from '@/forms/formDrafts';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { runAfterInteractions } from '@/platform/interactions';
import { LoggedInSelector, LoginSelector } from '@/store/auth/selectors';
import { AuthActions, AuthTypes } from '@/store/auth/slice';
import { FavoriteCountSelector } from '@/store/favourites/selectors';
import { FavoriteActions } from '@/store/favourites/slice';
import type { RootState } from '@/store/RootReducers';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { getAppBuildNumber, getAppVersion } from '@/utils/device';
import { MENU_TITLE_INDENT, type MenuRow, MenuRows, MenuScreen } from './MenuRows';
import { socialMediaRows } from './socialMediaRows';

const { favoriteScreen, profileScreen, rewardsHistoryScreen, signIn } = NAVIGATION_SCREENS;
const { BASIC, TRIAL } = REWARDS_SUBSCRIPTION_TYPE_ID;

const hasRewards = ({ auth }: RootState) => [BASIC, TRIAL].some((plan) => plan === auth.auth?.subscriptionTypeId);

/** The app's version. Test builds also show the build number and the environment. */
function getVersionText() {
  const versionText = `${t('moreScreen:version')} ${getAppVersion()}`;
  const isTestBuild = TESTING_BUILDS_VARIANTS.includes(ENV);
  return isTestBuild ? `${versionText} (${getAppBuildNumber()})  Env: ${ENV.toUpperCase()}` : versionText;
}

export default memo(function MoreScreen({ navigation }: ScreenProps<'MoreScreen'>) {
  const styles = useStyle();
  const dispatch = useAppDispatch();
  const signedIn = useAppSelector(LoggedInSelector);
  const { fetching } = useAppSelector(LoginSelector);
  const { count, countFetching } = useAppSelector(FavoriteCountSelector);
  const userId = useAppSelector(({ auth }) => auth.auth?.uid);
  const withRewards = useAppSelector(hasRewards);
  const isFocused = useIsFocused();

  const loadFavoriteCount = useEffectEvent(() => {
    if (!countFetching) dispatch(FavoriteActions.favoriteItemCountRequest());
  });
  useEffect(() => {
    if (signedIn && isFocused) return runAfterInteractions(loadFavoriteCount);
  }, [signedIn, isFocused]);

  const logout = useReduxRequest({ success: AuthTypes.LOGOUT_SUCCESS });
  const signInOrOut = useThrottledCallback(() => {
    if (!signedIn) return navigation.navigate(signIn);
    formDrafts.remove({ user: userId });
    logout.send(AuthActions.logoutRequest());
  });

  const rewardsHistory: MenuRow = {
    text: 'moreScreen:rewardsHistory',
    icon: 'octicon_trophy-24',
    action: () => navigation.navigate(rewardsHistoryScreen),
  };
  const account: MenuRow[] = [
    { text: 'moreScreen:myAccount', icon: 'user', action: () => navigation.navigate(profileScreen) },
    ...(withRewards ? [rewardsHistory] : []),
    { text: 'moreScreen:favorite', icon: 'favorite', badge: count, action: () => navigation.navigate(favoriteScreen) },
  ];
  const settings = SETTINGS_ITEMS.map(
    ({ text, icon, navigate }): MenuRow => ({
      text: `moreScreen:${text}`,
      icon,
      action: () => navigation.navigate(navigate),
    }),
  );
  return (
    <MenuScreen header={{ headerTitle: t('moreStack:more'), leftIcon: '' }}>
      {signedIn && <Section rows={account} />}
      <Section title={t('moreScreen:settingsPrivacy')} rows={settings} />
      <Section title={t('moreScreen:joinUs')} rows={socialMediaRows} />

      <View style={styles.footer}>
        <LightButton
          title={t(signedIn ? 'moreScreen:logout' : 'moreScreen:signIn')}
          spinner={fetching || logout.busy}
          onPress={signInOrOut}
        />
        <TextDefault small center style={styles.version}>
          {getVersionText()}
        </TextDefault>
      </View>
    </MenuScreen>
  );
});

function Section({ title, rows }: { title?: string; rows: readonly MenuRow[] }) {
  const styles = useStyle();
  return (
    <View style={Alignment.MBlarge}>
      {!!title && (
        <TextDefault small medium upperCase role="heading" style={styles.title}>
          {title}
        </TextDefault>
      )}
      <MenuRows rows={rows.map((row) => ({ hasArrow: true, ...row }))} />
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  title: { marginStart: MENU_TITLE_INDENT, color: colors.placeholderFontColor, ...Alignment.MTsmall },
  footer: { marginTop: 'auto', ...Alignment.PHlarge, ...Alignment.PTlarge },
  version: { color: colors.placeholderFontColor, ...Alignment.MTmedium },
}));
