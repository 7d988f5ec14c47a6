import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import WebView from 'react-native-webview';
import { PageLoadError } from './PageLoadError';
import { useKeyboardMargin } from './useKeyboardMargin';
import { allowNavigationOrOpenExternally, isHttpUrl } from './webNavigation';

export type WebPageHandle = { goBack: () => void };
export type WebPageProps = {
  ref?: Ref<WebPageHandle>;
  /** An HTTP or HTTPS URL. With any other value, the page stays empty. */
  address: string;
  /** Called before the page navigates to another URL. Returns whether to allow it. */
  allowsNavigation?: (address: string) => boolean;
  onNavigate?: (canGoBack: boolean) => void;
};

export function WebPage({ ref, address, allowsNavigation, onNavigate }: WebPageProps) {
  const view = useRef<WebView<object>>(null);
  const keyboardMargin = useKeyboardMargin();
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  return (
    <WebView<object>
      ref={view}
      source={isHttpUrl(address) ? { uri: address } : undefined}
      // Passes all URLs to `onShouldStartLoadWithRequest`, which checks them. A URL that isn't in this list would open
      // in another app without that check.
      originWhitelist={['*']}
      // On Android, this handler is only called for the page itself, not for its iframes, and `isTopFrame` is
      // undefined.
      onShouldStartLoadWithRequest={({ url, isTopFrame = true }) => {
        if (allowsNavigation?.(url) === false) return false;
        // An iframe may show another site, so its URL isn't compared with the page's own.
        return allowNavigationOrOpenExternally(url, isTopFrame ? address : undefined);
      }}
      onNavigationStateChange={({ canGoBack }) => onNavigate?.(canGoBack)}
      setSupportMultipleWindows={false}
      cacheEnabled={false}
      startInLoadingState
      renderError={() => <PageLoadError onRetry={() => view.current?.reload()} />}
      pullToRefreshEnabled
      bounces={false}
      allowsFullscreenVideo={false}
      allowsInlineMediaPlayback
      containerStyle={keyboardMargin}
      style={styles.fill}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
