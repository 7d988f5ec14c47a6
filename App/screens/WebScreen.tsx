import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { BackHandler } from 'react-native';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { Screen } from '@/components/Screen';
import { WebPage, type WebPageHandle } from '@/components/webPage/WebPage';
import { ICONS_NAME } from '@/config/ScreenConstants';
import type { ScreenProps } from '@/navigation/params';

/** One page of the web, under a header that closes it. */
export default function WebScreen({ route }: ScreenProps<'WebScreen'>) {
  const { externalUrl = '', title = 'Web Screen' } = route.params ?? {};
  const page = useRef<WebPageHandle>(null);
  const canGoBack = useRef(false);
  useSoftInputKeyboardDisable();

  // Android's back key leads back through the pages first.
  useFocusEffect(
    useCallback(() => {
      const listener = BackHandler.addEventListener('hardwareBackPress', () => {
        if (canGoBack.current) page.current?.goBack();
        return canGoBack.current;
      });
      return () => listener.remove();
    }, []),
  );

  return (
    <Screen header={{ headerTitle: title, leftIcon: ICONS_NAME.CROSS }} aboveHomeLine>
      <WebPage
        ref={page}
        address={externalUrl}
        onMove={(can) => {
          canGoBack.current = can;
        }}
      />
    </Screen>
  );
}
