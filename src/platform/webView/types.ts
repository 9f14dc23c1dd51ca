import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type WebSource =
  | { uri: string }
  | {
      html: string;
      /**
       * The app wrote this text itself, and escaped what it put in. Only then may a browser follow where the page
       * leads; any other text is shut off from the app, and its page changes stay unknown.
       */
      trusted?: boolean;
    };

export interface WebPage {
  /** "about:blank" for a page that was made from text. */
  url: string;
  canGoBack: boolean;
}

export interface WebViewHandle {
  goBack(): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: WebSource;
  /** Says what the view shows, for those who can't see it. */
  title: string;
  /** Every page change; the same page can be reported more than once. */
  onNavigate?: (page: WebPage) => void;
  /** A page could not be loaded. To try again, give the view a new `key`. */
  onError?: () => void;
  /** A touch, a key or a page change inside the view, which the app's own views never hear of. */
  onActivity?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A server that answers with this status or a higher one has failed. */
export const SERVER_FAULT = 500;
