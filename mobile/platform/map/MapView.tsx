import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MapProps } from './mapModel';

// The library is heavy, and most people look at no map when they open the app.
const DrawnMap = lazy(async () => ({ default: (await import('./DrawnMap')).DrawnMap }));

/** A map that fills its place on the screen. */
export const MapView = (props: MapProps) => (
  <View style={[styles.map, { backgroundColor: props.colors.land }]}>
    <Suspense>
      <DrawnMap {...props} />
    </Suspense>
  </View>
);

const styles = StyleSheet.create({ map: { flex: 1, overflow: 'hidden' } });
