import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ActionButton } from './ActionButton';

export interface SpecialCardProps {
  workoutData: WorkoutDataEntry;
  /** False for a card that is only looked at. */
  editable?: boolean | undefined;
}

interface SpecialCardFrameProps extends SpecialCardProps {
  icon: IconName;
  title: string;
  /** The entry can be ticked, though it has no sets. */
  canBeDone?: boolean | undefined;
  children?: ReactNode;
}

export function SpecialCardFrame({
  workoutData: entry,
  editable = true,
  icon,
  title,
  canBeDone = false,
  children,
}: SpecialCardFrameProps) {
  const { t } = useLocalization();
  const { success, textTertiary } = useThemeColors();
  const editor = useExerciseEditor();
  const { purpose } = useEntriesHolder();
  const entryKey = getWorkoutEntryKey(entry);
  const isDone = entry.exerciseData?.some((set) => set.setCompleted) ?? false;
  const toggle = () => {
    if (!isDone) haptics.success();
    editor?.handleToggleSetComplete(entryKey, 1);
  };
  return (
    <Card padding="p-3">
      <View style={styles.header}>
        <Icon name={icon} size={20} color="textSecondary" />
        <Text variant="label" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {editable && (
          <>
            <ActionButton
              icon="trash-outline"
              color={textTertiary}
              accessibilityLabel={t('Remove')}
              onPress={() => editor?.handleRemoveExercise(entryKey)}
            />
            {canBeDone && purpose !== 'plan' && (
              <ActionButton
                icon={isDone ? 'checkmark-circle' : 'checkmark-circle-outline'}
                color={isDone ? success : textTertiary}
                accessibilityLabel={isDone ? t('Undo') : t('Done', 'completed')}
                onPress={toggle}
              />
            )}
          </>
        )}
      </View>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 32 },
  title: { flex: 1 },
});
