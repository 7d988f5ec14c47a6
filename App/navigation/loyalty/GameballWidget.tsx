import { useEffect, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { Dialog } from '@/components/overlay/Dialog';
import { WebPage } from '@/components/webPage/WebPage';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { navigationRef } from '@/services/navigation';
import { createStyleHook } from '@/theme/createStyleHook';
import { gameball, getLoyaltyPageUrl, isSignInUrl } from './gameball';

/** Shows the web page of the loyalty programme on top of the current screen, after a tap on the gift button. */
export default function GameballWidget() {
  const [isVisible, setVisible] = useState(false);
  const playerId = useAppSelector((state) => state.auth.auth?.uid);
  const { bottom } = useSafeAreaInsets();
  const styles = useStyle();
  useImperativeHandle(gameball, () => ({ showProfile: () => setVisible(true) }), []);

  const close = () => setVisible(false);
  // Close the dialog when another screen opens, for example from a notification: the dialog would cover it.
  useEffect(() => navigationRef.current?.addListener('state', () => setVisible(false)), []);
  const allowsNavigation = (address: string) => {
    if (!isSignInUrl(address)) return true;
    close();
    navigationRef.current?.navigate(NAVIGATION_SCREENS.signIn);
    return false;
  };
  return (
    <Dialog visible={isVisible} slidesFrom="bottom" onBack={close}>
      <View style={[styles.screen, { paddingBottom: bottom }]}>
        <SimpleHeader leftIcon={ICONS_NAME.CROSS} backAction={close} />
        <WebPage address={getLoyaltyPageUrl(playerId)} allowsNavigation={allowsNavigation} />
      </View>
    </Dialog>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  screen: { width: '100%', height: '100%', backgroundColor: colors.background },
}));
