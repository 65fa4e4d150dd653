/*
 * Draws weeks as bars that a finger can move across. The parent owns the selection: a touch is
 * turned into an index and reported, and the bars are coloured from the index that comes back. The
 * measured width links the two, since it maps a position to a bar.
 */
import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import type { WeekRun } from '@corvanta/shared/src/training-stats/periodOverview';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useScrubGesture } from '#/hooks/useScrubGesture';
import { haptics } from '#/lib/haptics/haptics';

interface WeekBarsProps {
  runs: readonly WeekRun[];
  /** The one under the finger, or -1. */
  selected: number;
  onSelect: (index: number) => void;
  describe: (run: WeekRun) => string;
}

const HEIGHT = 140;
/** A week without anything is still a week. */
const EMPTY = 3;

/** Weeks as bars. A finger that moves over them tells each one's value. */
export function WeekBars({ runs, selected, onSelect, describe }: WeekBarsProps) {
  const { primary, border } = useThemeColors();
  // Replaced by the real width on layout. Starting at 1 rather than 0 keeps the division in
  // `scrub` defined before that.
  const [width, setWidth] = useState(1);
  // The tallest bar's value. The tiny positive floor keeps the divisor above zero when the weeks
  // hold only zeros or nulls, and a value of 0 still gives 0.
  const most = Math.max(...runs.map(({ value }) => value ?? 0), Number.MIN_VALUE);
  // Cuts the width into equal slots: with 10 runs on 300, x = 95 gives 3.17 and so index 3. At x =
  // 300 the result would be 10, one past the end, hence the clamp. The haptic fires only when the
  // finger enters another bar.
  const scrub = (x: number) => {
    const index = clamp(Math.floor((x / width) * runs.length), 0, runs.length - 1);
    if (index !== selected) haptics.selection();
    onSelect(index);
  };
  // The second callback puts the selection back to -1, at which all bars with a value regain their
  // full colour.
  const gesture = useScrubGesture(scrub, () => onSelect(-1));
  return (
    <GestureDetector gesture={gesture}>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.bars}>
        {runs.map((run, index) => (
          <View key={run.key} accessible accessibilityLabel={describe(run)} style={styles.slot}>
            <Animated.View
              layout={LinearTransition}
              style={[
                styles.bar,
                run.value === null
                  ? { height: EMPTY, backgroundColor: border }
                  : {
                      height: Math.max(EMPTY * 2, (run.value / most) * HEIGHT),
                      backgroundColor:
                        selected < 0 || selected === index ? primary : colorWithOpacity(primary, 0.35),
                    },
              ]}
            />
          </View>
        ))}
      </View>
    </GestureDetector>
  );
}

/**
 * Slots take the full height and align to the bottom, so bars grow upwards and the whole column
 * above a short one belongs to it.
 */
const styles = StyleSheet.create({
  bars: { height: HEIGHT, flexDirection: 'row', gap: spacing.xs },
  slot: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'flex-end' },
  bar: { width: '100%', maxWidth: 32, borderRadius: 5 },
});
