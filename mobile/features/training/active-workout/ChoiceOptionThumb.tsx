/*
 * Draws an exercise's picture in a square frame whose border shows whether it is the chosen one.
 */
import type { ExerciseListOption } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';

interface ChoiceOptionThumbProps {
  option: ExerciseListOption;
  isSelected: boolean;
  /** The square's side. */
  size: number;
}

/** One of the exercises among which a workout lets the person choose. */
export function ChoiceOptionThumb({ option, isSelected, size }: ChoiceOptionThumbProps) {
  const { colors, themeShape } = useMobileTheme();
  // The border lies within the given size. The picture is always 4 smaller, enough for the thicker
  // border on both sides, so it keeps its size when selected: 44 in a square of 48.
  return (
    <View
      style={[
        styles.frame,
        {
          width: size,
          height: size,
          borderRadius: themeShape.radii.md,
          backgroundColor: colors.surface,
          borderWidth: isSelected ? 2 : 1,
          borderColor: isSelected ? colors.primaryButton : colors.borderLight,
        },
      ]}
    >
      <EntryPicture lookup={option} size={size - 4} iconSize={16} />
    </View>
  );
}

/**
 * Clips the picture to the frame's round corners.
 */
const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
