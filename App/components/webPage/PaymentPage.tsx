import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import WebView from 'react-native-webview';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { PageLoadError } from './PageLoadError';
import { useKeyboardMargin } from './useKeyboardMargin';
import { allowNavigationOrOpenExternally, isHttpUrl } from './webNavigation';

export type PaymentPageProps = {
  address: string;
  /** Called with the HTML of each page that has loaded. */
  onPageLoad: (markup: string) => void;
};

const SEND_HTML_SCRIPT = 'window.ReactNativeWebView.postMessage(document.documentElement.outerHTML); true;';

/** Web view for payments. It stores no cookies and no cache on the phone. */
export function PaymentPage({ address, onPageLoad }: PaymentPageProps) {
  const view = useRef<WebView<object>>(null);
  const keyboardMargin = useKeyboardMargin();
  return (
    <WebView<object>
      ref={view}
      source={isHttpUrl(address) ? { uri: address } : undefined}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => allowNavigationOrOpenExternally(url)}
      injectedJavaScript={SEND_HTML_SCRIPT}
      onMessage={({ nativeEvent }) => onPageLoad(nativeEvent.data)}
      incognito
      cacheEnabled={false}
      setSupportMultipleWindows={false}
      startInLoadingState
      renderLoading={() => <LoadingLogo show />}
      renderError={() => <PageLoadError onRetry={() => view.current?.reload()} />}
      containerStyle={keyboardMargin}
      style={styles.fill}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
