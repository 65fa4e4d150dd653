import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ExercisePicture } from '../list/ExercisePicture';
import { ExerciseTexts } from '../list/ExerciseTexts';

interface ExerciseCardProps {
  exercise: ExerciseListItem;
  isFavorite: boolean;
  /** In how many finished workouts the person has done it. */
  completionCount: number;
  onPress: (exercise: ExerciseListItem) => void;
}

/** An exercise of the catalogue, which opens its page. */
export const ExerciseCard = memo(function ExerciseCard({
  exercise,
  isFavorite,
  completionCount,
  onPress,
}: ExerciseCardProps) {
  const { t } = useLocalization();
  const done = t(completionCount === 1 ? 'In 1 workout' : 'In {count} workouts', { count: completionCount });
  return (
    <PressableOpacity haptic="selection" onPress={() => onPress(exercise)} style={styles.card}>
      <ExercisePicture exercise={exercise} />
      <ExerciseTexts
        exercise={exercise}
        isFavorite={isFavorite}
        detail={completionCount > 0 ? done : undefined}
      />
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </PressableOpacity>
  );
});

const styles = StyleSheet.create({
  card: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
});
