import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

interface WebPageProps {
  url: string;
  /** Called for every address that the page wants to open. Returning false stops it. */
  onLeadsTo: (url: string) => boolean;
  /** Shown while the page loads. */
  loading: ReactElement;
}

/** A page of the web inside the app. */
export const WebPage = ({ url, onLeadsTo, loading }: WebPageProps) => (
  <WebView
    source={{ uri: url }}
    originWhitelist={ALL}
    onShouldStartLoadWithRequest={(request) => onLeadsTo(request.url)}
    startInLoadingState
    renderLoading={() => loading}
    style={styles.page}
  />
);

// Without this the library hands other kinds of addresses to the system before `onLeadsTo` is asked.
const ALL = ['*'];

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
