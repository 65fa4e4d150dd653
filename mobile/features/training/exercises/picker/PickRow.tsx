import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useIsSecondTap } from '#/hooks/useIsSecondTap';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ExercisePicture } from '../list/ExercisePicture';
import { ExerciseTexts } from '../list/ExerciseTexts';

interface PickRowProps {
  exercise: ExerciseListItem;
  /** Its place among the picks, from 1; 0 while it is not picked. */
  pickNumber: number;
  isFavorite: boolean;
  isInWorkout: boolean;
  /** Says what picking does. */
  icon: IconName;
  onToggle: (exercise: ExerciseListItem) => void;
  onLook: (exercise: ExerciseListItem) => void;
}

/** An exercise to pick: all of the row picks it, except for its picture, which shows more of it. */
export const PickRow = memo(function PickRow({
  exercise,
  pickNumber,
  isFavorite,
  isInWorkout,
  icon,
  onToggle,
  onLook,
}: PickRowProps) {
  const { t } = useLocalization();
  const { surface, card, borderLight } = useThemeColors();
  const isPicked = pickNumber > 0;
  const isSecondTap = useIsSecondTap();
  return (
    <View style={[styles.row, isPicked && { backgroundColor: surface }]}>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('About {exercise}', { exercise: nameExercise(exercise, t) })}
        haptic="selection"
        onPress={() => onLook(exercise)}
        style={styles.picture}
      >
        <ExercisePicture exercise={exercise} />
        <View style={[styles.look, { backgroundColor: card, borderColor: borderLight }]}>
          <Icon name="information" size={12} color="textSecondary" />
        </View>
      </PressableOpacity>
      <PressableOpacity
        accessibilityRole="checkbox"
        accessibilityState={{ checked: isPicked }}
        haptic="selection"
        onPress={() => {
          if (!isSecondTap()) onToggle(exercise);
        }}
        style={styles.pick}
      >
        <ExerciseTexts
          exercise={exercise}
          isFavorite={isFavorite}
          detail={isInWorkout ? t('In this workout') : undefined}
        />
        <ChoiceMark selected={isPicked} label={String(pickNumber)} icon={icon} size={32} />
      </PressableOpacity>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 76 },
  picture: { justifyContent: 'center', paddingLeft: spacing.lg, paddingRight: spacing.sm },
  look: {
    position: 'absolute',
    right: 2,
    bottom: 6,
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: StyleSheet.hairlineWidth,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pick: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingLeft: spacing.sm,
    paddingRight: spacing.lg,
  },
});
