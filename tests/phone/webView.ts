import { createFrame } from '@/platform/webView/frame';

/** The page lies in a frame, which React Native's tree of views knows nothing of. */
export function playWebView(
  element: HTMLElement,
  props: Record<string, any>,
  tell: (type: string, event: object) => void,
) {
  const { html, uri } = props.newSource ?? props.source;
  const frame = createFrame(html ? { html, trusted: true } : { uri }, () => ({
    onNavigate(page) {
      tell('topLoadingFinish', page);
      tell('topLoadingProgress', { ...page, progress: 1 });
    },
    onError: () => tell('topLoadingError', { code: -2, description: 'The page could not be loaded' }),
    onActivity: () => tell('topMessage', { data: 'activity' }),
  }));
  frame.title = props.accessibilityLabel;
  element.attachShadow({ mode: 'open' }).append(frame);
}
