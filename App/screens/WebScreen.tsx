import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { WebPage, type WebPageHandle } from '@/components/webPage/WebPage';
import { ICONS_NAME } from '@/config/ScreenConstants';
import type { ScreenProps } from '@/navigation/params';
import { themedStyles } from '@/theme/themedStyles';

/** One page of the web, under a header that closes it. */
export default function WebScreen({ navigation, route }: ScreenProps<'WebScreen'>) {
  const { externalUrl = '', title = 'Web Screen' } = route.params ?? {};
  const styles = useStyle();
  const page = useRef<WebPageHandle>(null);
  const canGoBack = useRef(false);
  useSoftInputKeyboardDisable();

  useLayoutEffect(() => {
    navigation.setOptions({ header: () => <SimpleHeader headerTitle={title} leftIcon={ICONS_NAME.CROSS} /> });
  }, [navigation, title]);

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
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <WebPage
        ref={page}
        address={externalUrl}
        onMove={(can) => {
          canGoBack.current = can;
        }}
      />
    </SafeAreaView>
  );
}

const useStyle = themedStyles(({ colors }) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
