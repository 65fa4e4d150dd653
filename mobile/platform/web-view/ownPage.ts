import type { Ref } from 'react';

export interface OwnPageHandle {
  /** Runs a script in the page. One that comes before the page has loaded is lost. */
  run: (script: string) => void;
}

export interface OwnPageProps {
  ref?: Ref<OwnPageHandle>;
  /** A whole document. It tells the app something with `ReactNativeWebView.postMessage(text)`. */
  html: string;
  /** The web address that the page takes for its own. */
  baseUrl: string;
  onMessage: (text: string) => void;
  onFailed?: () => void;
}
