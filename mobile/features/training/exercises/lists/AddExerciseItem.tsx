/*
 * Draws one search result that can be added to a list, with its picture, its texts and a mark at
 * the end. The parent decides whether it is in the list or being added, and this row just shows
 * that and reports the tap.
 */
import type { ExerciseListItem as Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { ExercisePicture } from '../list/ExercisePicture';
import { ExerciseTexts } from '../list/ExerciseTexts';

interface AddExerciseItemProps {
  exercise: Exercise;
  isInList: boolean;
  /**
   * While true, a spinner takes the place of the mark.
   */
  isBusy: boolean;
  onAdd: () => void;
}

export function AddExerciseItem({ exercise, isInList, isBusy, onAdd }: AddExerciseItemProps) {
  const { primary } = useThemeColors();
  // A row can be tapped just once per addition: it is disabled while busy and stays so once the
  // exercise is in the list.
  return (
    <PressableOpacity
      accessibilityState={{ selected: isInList, busy: isBusy }}
      disabled={isInList || isBusy}
      haptic="selection"
      onPress={onAdd}
      style={styles.row}
    >
      <ExercisePicture exercise={exercise} />
      <ExerciseTexts exercise={exercise} />
      {isBusy ? (
        <ActivityIndicator color={primary} />
      ) : (
        <ChoiceMark selected={isInList} icon="add" size={36} />
      )}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
  },
});
