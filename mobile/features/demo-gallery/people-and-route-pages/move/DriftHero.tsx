import { StyleSheet, View } from 'react-native';
import Animated, { Easing, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { useLoop } from '#/hooks/useLoop';
import { useHeroSize } from '../../page-kit/heroSize';

interface DriftSpec {
  /** An activity's id in the catalogue. */
  name: string;
  size: number;
  /** Its place, in shares of the field. */
  x: number;
  y: number;
  opacity: number;
  /** How far it is ahead, in cycles. */
  phase: number;
  /** How far it swings. */
  amp: number;
}

const SPECS: readonly DriftSpec[] = [
  { name: 'run', size: 76, x: 0.38, y: 0.36, opacity: 1, phase: 0, amp: 7 },
  { name: 'ride', size: 60, x: 0.68, y: 0.22, opacity: 1, phase: 0.3, amp: 9 },
  { name: 'swimming', size: 54, x: 0.14, y: 0.24, opacity: 0.95, phase: 0.55, amp: 8 },
  { name: 'yoga', size: 56, x: 0.72, y: 0.6, opacity: 1, phase: 0.8, amp: 6 },
  { name: 'hike', size: 52, x: 0.1, y: 0.62, opacity: 0.95, phase: 0.15, amp: 10 },
  { name: 'dance', size: 46, x: 0.43, y: 0.74, opacity: 0.9, phase: 0.45, amp: 8 },
  { name: 'kayaking', size: 38, x: 0.46, y: 0.14, opacity: 0.75, phase: 0.7, amp: 6 },
];

const CYCLE = { duration: 9000, easing: Easing.linear };

/** Activities that drift, each in its own time. */
export function DriftHero() {
  const { width, height } = useHeroSize();
  const drift = useLoop(CYCLE);
  return (
    <View aria-hidden style={styles.field}>
      {SPECS.map((spec) => (
        <DriftGlyph key={spec.name} spec={spec} drift={drift} width={width} height={height} />
      ))}
    </View>
  );
}

interface DriftGlyphProps {
  spec: DriftSpec;
  /** One unit is a whole swing. */
  drift: SharedValue<number>;
  width: number;
  height: number;
}

function DriftGlyph({ spec, drift, width, height }: DriftGlyphProps) {
  const { name, size, x, y, opacity, phase, amp } = spec;
  const drifting = useAnimatedStyle(() => {
    const swing = Math.sin(2 * Math.PI * (drift.value + phase)) * amp;
    return { transform: [{ translateX: 0.4 * swing }, { translateY: swing }] };
  });
  return (
    <Animated.View style={[styles.glyph, { left: x * width, top: y * height, opacity }, drifting]}>
      <ActivityIcon name={name} size={size} glyphOnly glows />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  field: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  glyph: { position: 'absolute' },
});
