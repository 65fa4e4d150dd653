import { historyPrefillCode } from '@corvanta/shared/src/training/workout/historyTargets';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { useEffect, useRef } from 'react';
import { getLocalExerciseLastWorkout } from '#/db/workouts/exerciseLastWorkout';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

interface Requested {
  workoutId: string;
  /** Entry keys and codes: each is looked up once a workout, whatever came of it. */
  pairs: Set<string>;
}

/** Offers each exercise the sets that it had in the last finished workout. */
export function useWorkoutHistoryPrefill(
  workoutId: string,
  entries: readonly WorkoutDataEntry[],
  getEntryKey: (entry: WorkoutDataEntry) => string,
  merge: (entryKey: string, sets: ExerciseSet[]) => void,
) {
  const requested = useRef<Requested>({ workoutId, pairs: new Set() });

  useEffect(() => {
    if (requested.current.workoutId !== workoutId) requested.current = { workoutId, pairs: new Set() };
    const { pairs } = requested.current;
    const batch = entries.flatMap((entry) => {
      const code = historyPrefillCode(entry);
      const entryKey = getEntryKey(entry);
      const pair = `${entryKey}:${code}`;
      if (!code || pairs.has(pair)) return [];
      pairs.add(pair);
      return { entryKey, code };
    });
    if (batch.length === 0) return;
    // Each by itself: one that was never done before takes a search through years.
    const lookUp = async ({ entryKey, code }: (typeof batch)[number]) => {
      const found = await getLocalExerciseLastWorkout(code).catch(() => null);
      const sets = found?.workoutData.exerciseData ?? [];
      if (requested.current.workoutId === workoutId && sets.length > 0) merge(entryKey, sets);
    };
    scheduleIdleTask(() => batch.forEach((exercise) => void lookUp(exercise)));
  }, [workoutId, entries, getEntryKey, merge]);
}
