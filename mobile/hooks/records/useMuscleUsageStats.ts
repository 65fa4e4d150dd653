import {
  computeMuscleUsage,
  emptyMuscleUsageCounts,
  getExerciseBuckets,
  type MuscleUsageStats,
} from '@corvanta/shared/src/training/optim/muscleBuckets';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useEffect, useState } from 'react';
import { getExercisesByCodes } from '#/db/exercises/localExercises';
import { observeExerciseChanges } from '#/db/exercises/observeExerciseChanges';
import { optional } from '#/db/optional';
import type { LocalWorkoutDetail } from '#/db/workouts/workoutRow';

const NOTHING: MuscleUsageStats = {
  '7d': emptyMuscleUsageCounts(),
  '30d': emptyMuscleUsageCounts(),
  '6m': emptyMuscleUsageCounts(),
};

/** How many sets each part of the body has had, from what is logged on the device. */
export function useMuscleUsageStats({ enabled = true }: { enabled?: boolean } = {}) {
  const [state, setState] = useState({ stats: NOTHING, hasLoaded: false });
  useEffect(() => {
    if (!enabled) return;
    let handled: string | null = null;
    let newest = 0;
    /** Counted before the catalogue was on the device, or without some of its exercises. */
    let unfinished: readonly LocalWorkoutDetail[] | null = null;
    const count = async (logs: readonly LocalWorkoutDetail[]) => {
      const round = (newest += 1);
      const counted = await countSets(logs).catch(() => null);
      if (round !== newest) return;
      unfinished = counted && counted.missing === 0 ? null : logs;
      setState((last) => ({ stats: counted?.stats ?? last.stats, hasLoaded: true }));
    };
    const handle = async (logs: readonly LocalWorkoutDetail[]) => {
      const signature = logs.map((log) => log.signature).join('|');
      if (signature === handled) return;
      handled = signature;
      await count(logs);
    };
    const end = () => setState((last) => ({ ...last, hasLoaded: true }));
    const stop = optional
      .observeLocalWorkoutsDetailed({ includeTemplates: false, onlyCompleted: true })
      .subscribe((logs) => void handle(logs), end);
    const stopCatalogue = observeExerciseChanges().subscribe(
      () => unfinished && void count(unfinished),
      () => {},
    );
    return () => {
      newest += 1;
      stopCatalogue();
      stop();
    };
  }, [enabled]);
  return { stats: state.stats, isLoading: enabled && !state.hasLoaded };
}

async function countSets(logs: readonly LocalWorkoutDetail[]) {
  const workouts = logs.map(({ workout }) => workout);
  const codes = workouts.flatMap(({ workoutData = [] }) =>
    workoutData.map(({ exerciseCode }) => normalizeCode(exerciseCode)),
  );
  const wanted = [...new Set(codes.filter(Boolean))];
  const exercises = await getExercisesByCodes(wanted);
  const buckets = new Map(
    [...exercises].map(([code, exercise]) => [normalizeCode(code), getExerciseBuckets(exercise)]),
  );
  return {
    stats: computeMuscleUsage(workouts, buckets, Date.now()),
    missing: wanted.length - exercises.size,
  };
}
