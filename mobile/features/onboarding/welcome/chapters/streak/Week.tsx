import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { withAlpha } from '#/components/aurora/auroraColors';
import type { DayLevel } from './sampleDays';

interface WeekProps {
  index: number;
  levels: readonly DayLevel[];
  /** The side of a day's square. */
  cell: number;
  accent: string;
  /** How many weeks have come so far. */
  sweep: SharedValue<number>;
}

export const DAY_GAP = 3;
const STRENGTHS = [0, 0.13, 0.22, 0.34, 0.8, 1];

function colourOf(level: DayLevel, accent: string) {
  if (level === undefined) return 'transparent';
  return level === 0 ? 'rgba(255,255,255,0.06)' : withAlpha(accent, STRENGTHS[level] ?? 1);
}

/** Seven days below each other. */
export function Week({ index, levels, cell, accent, sweep }: WeekProps) {
  const coming = useAnimatedStyle(() => {
    const opacity = Math.min(1, Math.max(0, (sweep.value - index) / 1.6));
    return { opacity, transform: [{ translateY: 6 * (1 - opacity) }] };
  }, [index]);
  return (
    <Animated.View style={[styles.week, coming]}>
      {levels.map((level, day) => (
        <View
          key={day}
          style={{
            width: cell,
            height: cell,
            borderRadius: 0.28 * cell,
            backgroundColor: colourOf(level, accent),
          }}
        />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ week: { gap: DAY_GAP } });
