import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { Loading } from './Loading';
import { SERVER_FAULT, type WebViewProps } from './types';

export type { WebPage, WebSource, WebViewHandle } from './types';

const REPORT_ACTIVITY = `
  for (const type of ['pointerdown', 'keydown', 'input']) {
    addEventListener(type, () => ReactNativeWebView.postMessage('activity'), true);
  }
  true;`;

/** Shows a web page inside a screen. */
export function WebView({ ref, source, title, onNavigate, onError, onActivity, style }: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  return (
    <View style={[{ flex: 1 }, style]}>
      <NativeWebView
        ref={view}
        accessibilityLabel={title}
        source={'html' in source ? { html: source.html } : source}
        // Links of any other kind, such as those into a bank's own app, are handed to the phone.
        originWhitelist={['http://*', 'https://*', 'about:*']}
        // A bank's cookies would still know this person after the next one has signed in.
        incognito
        startInLoadingState
        renderLoading={() => <Loading />}
        injectedJavaScript={REPORT_ACTIVITY}
        onMessage={() => onActivity?.()}
        onNavigationStateChange={({ url, canGoBack }) => {
          onActivity?.();
          onNavigate?.({ url: url.startsWith('data:') ? 'about:blank' : url, canGoBack });
        }}
        onError={() => onError?.()}
        onHttpError={({ nativeEvent }) => nativeEvent.statusCode >= SERVER_FAULT && onError?.()}
      />
    </View>
  );
}
