import { type ComponentType, lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MapProps } from './mapModel';

// The library is heavy, and most people look at no map when they open the app.
const DrawnMap = lazy(async () => ({ default: await fetchMap() }));

const RETRY_MS = 3000;

/** Without a connection the ground stays plain, and what stands over it works all the same. */
async function fetchMap(): Promise<ComponentType<MapProps>> {
  try {
    return (await import('./DrawnMap')).DrawnMap;
  } catch {
    await new Promise((done) => setTimeout(done, RETRY_MS));
    return fetchMap();
  }
}

/** A map that fills its place on the screen. */
export const MapView = (props: MapProps) => (
  // The library's own view takes touches whatever it is told.
  <View
    style={[
      styles.map,
      { backgroundColor: props.colors.land, pointerEvents: props.isStill ? 'none' : 'auto' },
    ]}
  >
    <Suspense fallback={props.placeholder}>
      <DrawnMap {...props} />
    </Suspense>
  </View>
);

const styles = StyleSheet.create({ map: { flex: 1, overflow: 'hidden' } });
