import {
  comparePersonalRecords,
  isSetScorePR,
} from '@corvanta/shared/src/training/exercises/comparePersonalRecords';
import type { ExerciseSet } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { useCallback, useSyncExternalStore } from 'react';
import { getInteractionsReady, subscribeInteractionsReady } from '#/lib/idle/interactionsReady';
import { useLocalExerciseLastWorkout } from './useLocalExerciseLastWorkout';
import { useLocalExerciseUserData } from './useLocalExerciseUserData';

type Code = string | null | undefined;

const NO_SETS: readonly ExerciseSet[] = [];

/** The person's records in an exercise and the sets of the last time. */
export function useExerciseLastRecord(exerciseCode: Code) {
  const records = useLocalExerciseUserData(exerciseCode);
  // Looking through old logs can wait until the first screen is drawn.
  const enabled = useSyncExternalStore(
    subscribeInteractionsReady,
    getInteractionsReady,
    getInteractionsReady,
  );
  const { lastWorkout } = useLocalExerciseLastWorkout(exerciseCode, { enabled });
  return { ...records, lastSets: lastWorkout?.workoutData.exerciseData ?? NO_SETS };
}

/** Tells which of the person's records a set beats. The functions stay the same until the records change. */
export function usePRChecker(exerciseCode: Code) {
  const { personalBestData, isLoading } = useExerciseLastRecord(exerciseCode);
  const checkIsPR = useCallback(
    (set: ExerciseSet) => comparePersonalRecords(set, personalBestData),
    [personalBestData],
  );
  const checkIsSetScorePR = useCallback(
    (set: ExerciseSet) => isSetScorePR(set, personalBestData),
    [personalBestData],
  );
  return { checkIsPR, checkIsSetScorePR, personalBestData, isLoading };
}
