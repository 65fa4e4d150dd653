import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { showPageGreeting } from '#/platform/splash/pageGreeting';

/** The greeting as the page had it, until the app's own is there. */
export function WelcomeOpening() {
  const view = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => showPageGreeting(view.current), []);
  return <View ref={view} style={styles.page} />;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
