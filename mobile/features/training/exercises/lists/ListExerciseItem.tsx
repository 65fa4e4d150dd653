import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import type { ExerciseListItem as Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ExercisePicture } from '../list/ExercisePicture';
import { ExerciseTexts } from '../list/ExerciseTexts';

interface ListExerciseItemProps {
  exercise: Exercise;
  isSelected: boolean;
  isInWorkout: boolean;
  isBusy: boolean;
  onPress: () => void;
  /** Offered while the list is edited. */
  onRemove: (() => void) | undefined;
}

export function ListExerciseItem({
  exercise,
  isSelected,
  isInWorkout,
  isBusy,
  onPress,
  onRemove,
}: ListExerciseItemProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  return (
    <View style={styles.row}>
      <PressableOpacity
        accessibilityRole="checkbox"
        accessibilityState={{ checked: isSelected }}
        haptic="selection"
        onPress={onPress}
        style={styles.pick}
      >
        <ExercisePicture exercise={exercise} />
        <ExerciseTexts exercise={exercise} detail={isInWorkout ? t('In this workout') : undefined} />
        {(isSelected || !onRemove) && <ChoiceMark selected={isSelected} icon="add" size={36} />}
      </PressableOpacity>
      {isBusy ? (
        <ActivityIndicator color={primary} />
      ) : (
        onRemove && (
          <IconHitboxButton
            accessibilityLabel={t('Remove {exercise} from list', { exercise: nameExercise(exercise, t) })}
            onPress={onRemove}
          >
            <Icon name="remove-circle-outline" size={24} color="error" />
          </IconHitboxButton>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingRight: spacing.lg },
  pick: {
    flex: 1,
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingLeft: spacing.md,
  },
});
