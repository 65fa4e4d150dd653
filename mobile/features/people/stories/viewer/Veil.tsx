import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

interface VeilProps {
  edge: 'top' | 'bottom';
  height: number;
}

/** Darkens an edge of the picture, so that white letters read on a white photo, too. */
export function Veil({ edge, height }: VeilProps) {
  const id = useId();
  const [from, to] = edge === 'top' ? [0.62, 0] : [0, 0.78];
  return (
    <View aria-hidden style={[styles.veil, { [edge]: 0, height }]}>
      <Svg width="100%" height="100%" preserveAspectRatio="none" viewBox="0 0 1 1">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#000" stopOpacity={from} />
            <Stop offset="0.5" stopColor="#000" stopOpacity={edge === 'top' ? 0.25 : 0.5} />
            <Stop offset="1" stopColor="#000" stopOpacity={to} />
          </LinearGradient>
        </Defs>
        <Rect width="1" height="1" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
});
