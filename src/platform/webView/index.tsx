import { useImperativeHandle, useRef } from 'react';
import { Platform, View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { openUrl } from '../links';
import { Loading } from './Loading';
import { SERVER_FAULT, type WebViewProps } from './types';
import { isWebPage, waysOut } from './waysOut';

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

  async function leave(url: string) {
    for (const way of waysOut(url)) {
      if (isWebPage(way)) return view.current?.injectJavaScript(`location.href = ${JSON.stringify(way)}; true;`);
      if (await openUrl(way)) return;
    }
  }

  return (
    <View style={[{ flex: 1 }, style]}>
      <NativeWebView
        ref={view}
        accessibilityLabel={title}
        source={'html' in source ? { html: source.html } : source}
        // The view's own list would first ask the phone whether it can open a link, which phones answer with no.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url, isTopFrame, navigationType }) => {
          if (isWebPage(url) || url.startsWith('about:')) return true;
          // A frame in the page, such as an advertisement, needs a press. Android doesn't tell frames apart.
          if (isTopFrame !== false || navigationType === 'click') leave(url);
          return false;
        }}
        // What a page opens in a new window stays here too. Android would take it out of the app, whatever it is.
        onOpenWindow={Platform.OS === 'android' ? ({ nativeEvent }) => leave(nativeEvent.targetUrl) : undefined}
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
