import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getExerciseThumbLookup } from '@corvanta/shared/src/training/workout/entryMedia';
import { StyleSheet, View } from 'react-native';
import { useShownWidth } from '#/hooks/useShownWidth';
import { EntryPicture } from '../thumbnails/EntryPicture';
import { spacing } from '../type/tokens';

interface ExerciseMosaicProps {
  entries: readonly WorkoutDataEntry[];
  /** How many pictures stand side by side where there are enough. */
  columns: number;
}

/** The first exercises' pictures, in place of a cover. */
export function ExerciseMosaic({ entries, columns }: ExerciseMosaicProps) {
  const [width, onLayout] = useShownWidth();
  const across = entries.length >= columns * 2 ? columns : 1;
  const side = (width - 2 * spacing.md - (across - 1) * spacing.sm) / across;
  return (
    <View aria-hidden onLayout={onLayout} style={[StyleSheet.absoluteFill, styles.grid]}>
      {width > 0 &&
        entries
          .slice(0, across * 2)
          .map((entry, index) => (
            <EntryPicture key={index} lookup={getExerciseThumbLookup(entry)} size={side} />
          ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    gap: spacing.sm,
    padding: spacing.md,
  },
});
