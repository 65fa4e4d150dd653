/*
 * Draws the progress of a card as a wrapping row of small bars, hidden from screen readers.
 */
import type { ExerciseSet } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { StyleSheet, View } from 'react-native';
import type { ThemeColors } from '#/components/theme/themeTypes';

interface SetLineIndicatorsProps {
  sets: readonly Pick<ExerciseSet, 'setCompleted'>[];
  /**
   * textTertiary has to be a six-digit hex colour, because two alpha digits are appended to it: 60
   * in hex is 96 of 255, about 38% opaque.
   */
  colors: ThemeColors;
}

/** One short line for each set, green once it is done. */
export const SetLineIndicators = ({ sets, colors }: SetLineIndicatorsProps) => (
  <View aria-hidden style={styles.lines}>
    {sets.map((set, index) => (
      <View
        key={index}
        style={[styles.line, { backgroundColor: set.setCompleted ? '#22C55E' : `${colors.textTertiary}60` }]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap', gap: 3 },
  line: { width: 16, height: 4, borderRadius: 2 },
});
