/*
 * Draws a row of bars, scaled to the largest value, with a caption below. The bars are hidden from
 * screen readers, so the caption carries the meaning there.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { RESULTS_ACCENT } from './proof.table';

interface WeeklyStripProps {
  weekly: readonly number[];
  caption: string;
}

/** A bar for each week, to the largest of them. */
export function WeeklyStrip({ weekly, caption }: WeeklyStripProps) {
  const reducedMotion = useReducedMotion();
  // The 1 keeps the divisor above zero when all values are 0 or the list is empty. With a largest
  // value of 3, the values 1, 2 and 3 give heights of 16, 24 and 32.
  const most = Math.max(1, ...weekly);
  return (
    <View style={styles.strip}>
      <View aria-hidden style={styles.bars}>
        {weekly.map((value, index) => (
          <Animated.View
            key={index}
            {...(!reducedMotion && { entering: FadeInDown.delay(22 * index).duration(260) })}
            style={[
              styles.bar,
              {
                height: 8 + (24 * value) / most,
                backgroundColor: colorWithOpacity(RESULTS_ACCENT, 0.32 + (0.55 * value) / most),
              },
            ]}
          />
        ))}
      </View>
      <Text variant="caption" color="textSecondary">
        {caption}
      </Text>
    </View>
  );
}

/**
 * The height of 32 equals the tallest possible bar, 8 + 24, so change them together.
 */
const styles = StyleSheet.create({
  strip: { gap: spacing.sm },
  bars: { height: 32, flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  bar: { flex: 1, borderRadius: 3 },
});
