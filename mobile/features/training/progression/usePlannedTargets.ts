import { planOpenExercise } from '@corvanta/shared/src/training/progression/planOpenExercise';
import { progressionHistoryMeta } from '@corvanta/shared/src/training/progression/lastSession';
import type { ProgressionContext } from '@corvanta/shared/src/training/progression/ProgressionContext';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import {
  exerciseCodeOf,
  getResolvedWorkoutExerciseCode,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useEffect, useMemo, useRef, useState } from 'react';
import { getExercisesByCodes } from '#/db/exercises/localExercises';
import { optional } from '#/db/optional';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useEntriesBy, useWorkoutEntries } from '#/features/training/active-workout/WorkoutEntries';
import { updateEntries } from '#/features/training/active-workout/workoutActions';
import { useStorePart } from '#/hooks/useStorePart';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { haveSameFields } from '#/utils/haveSameItems';
import { plannerStore } from './plannerStore';
import { type KnownHistory, readProgressionHistory } from './readProgressionHistory';
import { useWorkoutProgressionAccount } from './useWorkoutProgressionAccount';

/** Keeps the open sets planned. True once that has begun, or can't be done. */
export function usePlannedTargets(): boolean {
  useFollowPlanner();
  const planner = useExternalStore(plannerStore);
  const entries = useEntriesBy(whatPlansDependOn);

  useEffect(() => {
    if (planner.at !== 'ready') return;
    const { context } = planner;
    updateEntries((current) => {
      const planned = current.map((entry) => planOpenExercise(entry, context));
      return planned.every((entry, index) => entry === current[index]) ? current : planned;
    });
  }, [planner, entries]);

  return planner.at !== 'loading';
}

/** Plans depend on ticked sets only, so that typing doesn't change them. */
export const whatPlansDependOn = (entry: WorkoutDataEntry) => {
  const sets = (entry.exerciseData ?? []).map((set) => `${set.setType ?? ''}${set.setCompleted ? '+' : '-'}`);
  const sides = entry.isWeightPerSide ? 2 : 1;
  return `${getWorkoutEntryKey(entry)}:${getResolvedWorkoutExerciseCode(entry)}:${sides}:${sets.join()}`;
};

function useFollowPlanner() {
  const { measurementSystem, authData } = useAuth();
  const { account } = useWorkoutProgressionAccount();
  const workout = useStorePart(activeWorkoutStore, factsOf, haveSameFields);
  const history = useHistory(workout.workoutId, authData?.userInfo.creatorProfileId);
  const equipmentFor = useExerciseRecords();
  // Without a history the plans follow what is done now.
  const hasDoneSet = useWorkoutEntries((entries) => entries.some(hasDoneWorkingSet));
  const fitnessGoals = authData?.userInfo.userPrivateMeta?.fitnessGoals;

  const known = history === 'failed' ? (hasDoneSet ? NOTHING_KNOWN : null) : history;
  const context = useMemo(
    (): ProgressionContext | null =>
      known && equipmentFor
        ? {
            ...known,
            ...workout,
            equipmentFor,
            measurementSystem,
            fitnessGoals,
            mode: account.mode ?? 'auto-progression',
            effortScale: account.effortScale ?? 'RPE',
            incrementKg: account.incrementKg,
            incrementOverridesKg: account.incrementOverridesKg,
            trainingMaxesKg: workout.programId ? account.trainingMaxesKg?.[workout.programId] : null,
          }
        : null,
    [account, equipmentFor, fitnessGoals, known, measurementSystem, workout],
  );
  useEffect(() => {
    if (context) plannerStore.set({ at: 'ready', context });
    else plannerStore.set({ at: history === 'failed' ? 'failed' : 'loading' });
  }, [context, history]);
}

const NOTHING_KNOWN: KnownHistory = { history: [], historyMeta: progressionHistoryMeta([]), now: Date.now() };

const hasDoneWorkingSet = ({ exerciseData = [] }: WorkoutDataEntry) =>
  exerciseData.some((set) => set.setCompleted && set.setType !== 'warmup');

const factsOf = (workout: Workout | null) => ({
  workoutId: workout?.workoutId ?? '',
  sourceWorkoutId: workout?.sourceWorkoutId ?? null,
  programId: workout?.workoutProgramId ?? null,
  started: Boolean(workout?.workoutLogStartedAt),
});

interface WorkoutHistory {
  workoutId: string;
  profileId: string | null | undefined;
  history: KnownHistory | 'failed';
}

/**
 * What was done before the workout was opened, also when another device tells of it later. Workouts that end in the
 * meantime must not change the plan.
 */
function useHistory(workoutId: string, profileId: string | null | undefined) {
  const isOnItsWay = useAwaitsFirstSync();
  const [known, setKnown] = useState<WorkoutHistory>();
  /** Changes when a sync has brought workouts that were done before. */
  const [round, setRound] = useState(0);
  const openedAt = useRef(0);
  useEffect(() => {
    const ms = Date.now();
    openedAt.current = ms;
    let before: number | undefined;
    return optional.observeFinishedLogs().subscribe((logs) => {
      const count = logs.filter(({ endedAtMs }) => endedAtMs <= ms).length;
      if (before !== undefined && count !== before) setRound((last) => last + 1);
      before = count;
    }, reportUnexpected);
  }, [workoutId]);
  useEffect(() => {
    let isWanted = true;
    const tell = (history: KnownHistory | 'failed') => {
      if (isWanted) setKnown({ workoutId, profileId, history });
    };
    void readProgressionHistory(profileId, openedAt.current).then(
      (found) => {
        // On a new device nothing was trained only until the records arrive.
        if (found.history.length > 0 || !isOnItsWay) tell(found);
      },
      () => tell('failed'),
    );
    return () => {
      isWanted = false;
    };
  }, [workoutId, profileId, isOnItsWay, round]);
  return known?.workoutId === workoutId ? known.history : null;
}

/**
 * Returns a function that looks up an exercise's equipment, or null until the catalogue has answered. After a
 * failure it is asked again later.
 */
function useExerciseRecords() {
  const entries = useEntriesBy(exerciseCodeOf);
  const [records, setRecords] = useState<ReadonlyMap<string, Exercise>>();
  useEffect(() => {
    let isWanted = true;
    const codes = new Set(entries.map(exerciseCodeOf));
    void getExercisesByCodes([...codes].filter(Boolean))
      .catch(() => new Map<string, Exercise>())
      .then((found) => isWanted && setRecords(found));
    return () => {
      isWanted = false;
    };
  }, [entries]);
  return useMemo(() => records && ((code: string) => records.get(normalizeCode(code)) ?? null), [records]);
}
