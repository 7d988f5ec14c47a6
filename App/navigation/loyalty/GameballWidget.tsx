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
import { themedStyles } from '@/theme/themedStyles';
import { asksToSignIn, gameball, profilePage } from './gameball';

/** The loyalty programme's own pages, over whatever screen is open; hidden until a gift button asks for it. */
export default function GameballWidget() {
  const [shown, setShown] = useState(false);
  const playerId = useAppSelector((state) => state.auth.auth?.uid);
  const { bottom } = useSafeAreaInsets();
  const styles = useStyle();
  useImperativeHandle(gameball, () => ({ showProfile: () => setShown(true) }), []);

  const close = () => setShown(false);
  // What a notification opens must not stay under it.
  useEffect(() => navigationRef.current?.addListener('state', () => setShown(false)), []);
  const handleNavigationStateChange = (address: string) => {
    if (!asksToSignIn(address)) return true;
    close();
    navigationRef.current?.navigate(NAVIGATION_SCREENS.signIn);
    return false;
  };
  return (
    <Dialog visible={shown} from="bottom" onBack={close}>
      <View style={[styles.screen, { paddingBottom: bottom }]}>
        <SimpleHeader leftIcon={ICONS_NAME.CROSS} backAction={close} />
        <WebPage address={profilePage(playerId)} allows={handleNavigationStateChange} />
      </View>
    </Dialog>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  screen: { width: '100%', height: '100%', backgroundColor: colors.background },
}));
