import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import WebView from 'react-native-webview';
import { FailedPage } from './FailedPage';
import { isWebAddress, mayGoTo } from './pageRules';

export type WebPageHandle = { goBack: () => void };
export type WebPageProps = {
  ref?: Ref<WebPageHandle>;
  /** Anything but an address of the web shows an empty page. */
  address: string;
  /** Asked before the page goes on to an address. */
  allows?: (address: string) => boolean;
  onMove?: (canGoBack: boolean) => void;
};

/** A page of the web inside the app. */
export function WebPage({ ref, address, allows, onMove }: WebPageProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  return (
    <WebView<object>
      ref={view}
      source={isWebAddress(address) ? { uri: address } : undefined}
      // Every address is asked about below; what this list left out would open outside the app, unasked.
      originWhitelist={['*']}
      // Android asks about no frames within a page, and does not say so.
      onShouldStartLoadWithRequest={({ url, isTopFrame = true }) =>
        (allows?.(url) ?? true) && mayGoTo(url, isTopFrame ? address : undefined)
      }
      onNavigationStateChange={({ canGoBack }) => onMove?.(canGoBack)}
      setSupportMultipleWindows={false}
      cacheEnabled={false}
      startInLoadingState
      renderError={() => <FailedPage onRetry={() => view.current?.reload()} />}
      pullToRefreshEnabled
      bounces={false}
      allowsFullscreenVideo={false}
      allowsInlineMediaPlayback
      style={styles.fill}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
