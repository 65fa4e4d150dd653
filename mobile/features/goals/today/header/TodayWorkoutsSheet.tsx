import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { WorkoutHistoryCard } from '#/features/training/workout-history/WorkoutHistoryCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface TodayWorkoutsSheetProps {
  visible: boolean;
  workouts: readonly Workout[];
  onClose: () => void;
}

/** The workouts of a day, to open one. */
export function TodayWorkoutsSheet({ visible, workouts, onClose }: TodayWorkoutsSheetProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const open = ({ workoutId }: Workout) => {
    onClose();
    if (workoutId) navigation.navigate('WorkoutDetail', { workoutId });
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Workouts of the day')} deferContent>
      <ScrollView contentContainerStyle={styles.list}>
        {workouts.map((workout) => (
          <WorkoutHistoryCard key={workout.workoutId} workout={workout} onPress={open} />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
