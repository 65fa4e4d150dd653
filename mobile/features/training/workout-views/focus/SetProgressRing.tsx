import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { arcPath } from '#/components/feedback/arcPath';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { type RingArc, RingArcFill } from './RingArcFill';

interface SetProgressRingProps {
  /** One for each set, true when it is done. */
  sets: readonly boolean[];
  size: number;
}

const STROKE = 5;
/** Room between two arcs besides their round ends, in degrees. */
const GAP = 8;

/** An exercise's sets as a ring with one arc each, around how many are still to do. */
export function SetProgressRing({ sets, size }: SetProgressRingProps) {
  const { success, border } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const arcs = useMemo(() => ringArcs(sets.length, size), [sets.length, size]);
  const done = sets.filter(Boolean).length;
  return (
    <View aria-hidden style={[styles.ring, { width: size, height: size }]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          {arcs.map(({ d }) => (
            <Path key={d} d={d} fill="none" stroke={border} strokeWidth={STROKE} strokeLinecap="round" />
          ))}
          {arcs.map((arc, index) => (
            <DrawnLater key={arc.d} isUrgent={sets[index]}>
              <RingArcFill
                {...{ arc, reducedMotion }}
                progress={sets[index] ? 1 : 0}
                color={success}
                strokeWidth={STROKE}
              />
            </DrawnLater>
          ))}
        </Svg>
      </View>
      <Text variant="label" style={styles.count}>
        {done}/{sets.length}
      </Text>
    </View>
  );
}

function ringArcs(count: number, size: number): RingArc[] {
  const radius = (size - STROKE) / 2;
  const roundEnds = (STROKE / radius) * (180 / Math.PI);
  // A whole circle ends where it begins, and would be drawn as nothing.
  const gap = count > 1 ? GAP + roundEnds : 0.1;
  const sweep = Math.max(1, 360 / count - gap);
  return Array.from({ length: count }, (_, index) => ({
    d: arcPath(size / 2, radius, (index * 360) / count + gap / 2, sweep),
    length: (sweep / 360) * 2 * Math.PI * radius,
  }));
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  count: { fontVariant: ['tabular-nums'] },
});
