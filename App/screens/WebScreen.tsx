import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { BackHandler } from 'react-native';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { ScreenLayout } from '@/components/ScreenLayout';
import { WebPage, type WebPageHandle } from '@/components/webPage/WebPage';
import { ICONS_NAME } from '@/config/ScreenConstants';
import type { ScreenProps } from '@/navigation/params';

export default function WebScreen({ route }: ScreenProps<'WebScreen'>) {
  const { externalUrl = '', title = 'Web Screen' } = route.params ?? {};
  const webPageRef = useRef<WebPageHandle>(null);
  const canGoBack = useRef(false);
  useSoftInputKeyboardDisable();

  // Android's back button opens the previous web page. On the first page, it closes the screen.
  useFocusEffect(
    useCallback(() => {
      const listener = BackHandler.addEventListener('hardwareBackPress', () => {
        if (canGoBack.current) webPageRef.current?.goBack();
        return canGoBack.current;
      });
      return () => listener.remove();
    }, []),
  );

  return (
    <ScreenLayout header={{ headerTitle: title, leftIcon: ICONS_NAME.CROSS }} hasBottomInset>
      <WebPage
        ref={webPageRef}
        address={externalUrl}
        onNavigate={(canMoveBack) => {
          canGoBack.current = canMoveBack;
        }}
      />
    </ScreenLayout>
  );
}
