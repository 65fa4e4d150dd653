import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import type { OwnPageProps } from './ownPage';

/** A page that the app wrote itself, for what only pages can do. Its videos play in place and start by themselves. */
export function OwnPage({ ref, html, baseUrl, onMessage, onFailed }: OwnPageProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({
    run: (script) => view.current?.injectJavaScript(`${script}\n;true;`),
  }));
  return (
    <WebView
      ref={view}
      source={{ html, baseUrl }}
      originWhitelist={SECURE}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={false}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      {...(onFailed && { onError: onFailed, onHttpError: onFailed })}
      style={styles.page}
    />
  );
}

const SECURE = ['https://*'];

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
