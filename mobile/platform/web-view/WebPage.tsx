import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

interface WebPageProps {
  url: string;
  /** Asked for every address that the page leads to; false keeps the page from going there. */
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

// Else the library hands every other scheme to the system before the page's owner is asked.
const ALL = ['*'];

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
