import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { doneSets } from '@corvanta/shared/src/training/workout/sets/doneSets';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { exerciseCodeOf } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { StyleSheet } from 'react-native';
import { RecordBadge } from '#/components/pill/RecordBadge';
import { WorkoutFaces } from '#/components/poster/WorkoutFaces';

/** What was done in a past workout; those in which a record was set say so. */
export function ExerciseRail({ workout }: { workout: Workout }) {
  const withRecord = new Set(
    workout.workoutAchievements?.flatMap(({ exerciseCode }) => normalizeCode(exerciseCode) || []),
  );
  const done = doneSets(workout.workoutData);
  return (
    <WorkoutFaces
      workoutData={done.length > 0 ? done : workout.workoutData}
      muscleUsage={workout.muscleUsage}
      badgeOf={(entry) => withRecord.has(exerciseCodeOf(entry)) && <RecordBadge style={styles.corner} />}
    />
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: -4, right: -4 },
});
