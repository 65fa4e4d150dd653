import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

interface VeilProps {
  edge: 'top' | 'bottom';
  height: number;
}

/** How dark it is, from the upper end to the lower. White letters read from 0.55 on, also on a white photo. */
const SHADES = {
  top: [
    [0, 0.72],
    [0.45, 0.55],
    [1, 0],
  ],
  bottom: [
    [0, 0],
    [0.38, 0.58],
    [1, 0.84],
  ],
} as const;

/** Darkens an edge of the picture for what stands there. */
export function Veil({ edge, height }: VeilProps) {
  const id = useId();
  return (
    <View aria-hidden style={[styles.veil, { [edge]: 0, height }]}>
      <Svg width="100%" height="100%" preserveAspectRatio="none" viewBox="0 0 1 1">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            {SHADES[edge].map(([offset, opacity]) => (
              <Stop key={offset} offset={offset} stopColor="#000" stopOpacity={opacity} />
            ))}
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
