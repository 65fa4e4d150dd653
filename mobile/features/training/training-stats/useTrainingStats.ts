import type { ExerciseMap } from '@corvanta/shared/src/training/training-stats/muscleTargets';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { exerciseCodeOf } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useEffect, useMemo, useState } from 'react';
import { getExercisesByCodes } from '#/db/exercises/localExercises';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';

const RETRY_MS = 5000;
const NO_EXERCISES: ExerciseMap = new Map();
const NO_WORKOUTS: Workout[] = [];

/** The finished logs since a day, or all, with the exercises in them. Without the catalogue they stand alone. */
export function useTrainingStats({ sinceIso }: { sinceIso?: string | undefined }) {
  const live = useMemo(
    () =>
      optional.observeLocalWorkoutsDetailed({
        includeTemplates: false,
        onlyCompleted: true,
        ...(sinceIso && { completedAfterMs: parseYmd(sinceIso).getTime() - 1 }),
      }),
    [sinceIso],
  );
  const { value, error } = useLive(live);
  const workouts = useMemo(() => value?.map(({ workout }) => workout) ?? NO_WORKOUTS, [value]);
  const { exercises, isReading } = useExercisesOf(workouts);
  return {
    workouts,
    exercises,
    // Another period keeps the figures of the last one until its own are there.
    isLoading: !error && (value === undefined || (isReading && exercises === NO_EXERCISES)),
  };
}

/** The catalogue is asked once for all exercises, and again when it could not answer. */
function useExercisesOf(workouts: readonly Workout[]) {
  const codes = useMemo(() => listCodes(workouts), [workouts]);
  const [read, setRead] = useState<{ codes: string; exercises: ExerciseMap }>();
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (!codes) return;
    let isWanted = true;
    let retry: ReturnType<typeof setTimeout> | undefined;
    getExercisesByCodes(codes.split('\n')).then(
      (exercises) => isWanted && setRead({ codes, exercises }),
      () => {
        if (!isWanted) return;
        setRead({ codes, exercises: NO_EXERCISES });
        retry = setTimeout(() => setAttempt((count) => count + 1), RETRY_MS);
      },
    );
    return () => {
      isWanted = false;
      clearTimeout(retry);
    };
  }, [attempt, codes]);
  return { exercises: read?.exercises ?? NO_EXERCISES, isReading: codes !== '' && read?.codes !== codes };
}

const listCodes = (workouts: readonly Workout[]) => {
  const codes = new Set<string>();
  for (const { workoutData = [] } of workouts) {
    for (const entry of workoutData) codes.add(exerciseCodeOf(entry));
  }
  codes.delete('');
  return [...codes].sort().join('\n');
};
