/*
 * Measures the parent by filling it, then draws a ring of that size which lets touches through.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RING_WIDTH } from './ringShape';
import { VaviRing } from './VaviRing';

/** Puts the aura's ring around its parent. */
export function VaviBorder({ radius }: { radius: number }) {
  // Zero until the first layout, so no ring is drawn before the size is known or when it would
  // leave the line no length.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[StyleSheet.absoluteFill, styles.border]}
    >
      {width > RING_WIDTH && height > RING_WIDTH && (
        <VaviRing width={width} height={height} radius={radius} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ border: { pointerEvents: 'none' } });
