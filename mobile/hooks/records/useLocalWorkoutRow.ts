import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useEffect, useMemo, useState } from 'react';
import { optional } from '#/db/optional';
import type { LocalSyncStatus } from '#/db/syncTypes';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useLive } from '../useLive';

interface WorkoutRowState {
  workout: Workout | null;
  localSyncStatus: LocalSyncStatus | null;
  isDirty: boolean;
  /** The device may still find it, or get it with the first sync. */
  isAwaited: boolean;
}

const NO_ROW = { workout: null, localSyncStatus: null, isDirty: false };

/** One workout of the device, kept up to date; nothing for an id that it doesn't have. */
export function useLocalWorkoutRow(workoutId: string | null): WorkoutRowState {
  const id = workoutId?.trim();
  const live = useMemo(() => (id ? optional.observeLocalWorkoutById(id) : undefined), [id]);
  const { value, isLoading, error } = useLive(live);
  const awaitsSync = useAwaitsFirstSync();
  const row = !live || isLoading || error ? null : value;
  return { ...(row ?? NO_ROW), isAwaited: !row && live !== undefined && !error && (isLoading || awaitsSync) };
}

export const useLocalWorkout = (workoutId: string | null) => useLocalWorkoutRow(workoutId).workout;

const LONGEST_WAIT_MS = 5000;

/** The workout log in progress, or null. A new object only when its record or its status has changed. */
export function useCurrentActiveLocalWorkout() {
  const live = useMemo(() => optional.observeCurrentActiveLocalWorkout(), []);
  const { value, isLoading } = useLive(live);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);

  // An equal signature means an equal record, however often its row was written.
  const signature = value?.signature;
  const [shown, setShown] = useState(value);
  if (shown?.signature !== signature) setShown(value);
  const current = shown?.signature === signature ? shown : value;
  return {
    workout: current?.workout ?? null,
    isLoading: isLoading && !isLate,
    localSyncStatus: current?.localSyncStatus ?? null,
    refetch: () => undefined,
  };
}
