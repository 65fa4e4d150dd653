import { isRecoveryWorkoutData } from '@corvanta/shared/src/training/workout/recoveryActivities';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { StyleSheet, View } from 'react-native';
import { getRecoveryTimerStart, recoveryTimers } from '#/features/training/active-workout/recoveryTimers';
import { useWorkoutEntries } from '#/features/training/active-workout/WorkoutEntries';
import { SpecialWorkoutDataCard } from '#/features/training/set-table/SpecialWorkoutDataCard';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** A sauna or the like whose time runs, with the way to stop it. */
export function RunningRecoveries() {
  const timers = useExternalStore(recoveryTimers);
  return useWorkoutEntries((entries) => entries)
    .filter(
      (entry) =>
        isRecoveryWorkoutData(entry) && getRecoveryTimerStart(getWorkoutEntryKey(entry), timers) !== null,
    )
    .map((entry) => (
      <View key={getWorkoutEntryKey(entry)} style={styles.card}>
        <SpecialWorkoutDataCard workoutData={entry} />
      </View>
    ));
}

const styles = StyleSheet.create({ card: { alignSelf: 'stretch' } });
