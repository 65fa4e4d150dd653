import type { Ref } from 'react';

export interface OwnPageHandle {
  /** Runs a script in the page. A script that comes before the page has loaded is lost. */
  run: (script: string) => void;
}

export interface OwnPageProps {
  ref?: Ref<OwnPageHandle>;
  /** A complete document. It sends the app a message with `ReactNativeWebView.postMessage(text)`. */
  html: string;
  /** The web address that the page takes for its own. */
  baseUrl: string;
  /** For a page that loads nothing from elsewhere. Browsers let only such a page encode videos. */
  isSealed?: boolean;
  onMessage: (text: string) => void;
  onFailed?: () => void;
}
