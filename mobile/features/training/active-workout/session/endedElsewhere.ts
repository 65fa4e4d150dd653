import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { createExternalStore } from '#/lib/stores/createExternalStore';

interface EndElsewhere {
  how: 'finished' | 'replaced';
  workoutId: string | undefined;
}

/** What another device has done with the workout that was open here, until the person is told. */
export const endedElsewhereStore = createExternalStore<EndElsewhere | null>({ initialValue: null });

/** The last workout whose end needs no word any more: it came from here, or was told. */
let settledId: string | undefined;

/** Call this before a workout is ended on this device. */
export const noteEndedHere = (workoutId: string | undefined) => {
  settledId = workoutId;
};

export function tellEndedElsewhere({ workoutId }: Workout, how: EndElsewhere['how'] = 'finished') {
  if (workoutId === settledId) return;
  settledId = workoutId;
  endedElsewhereStore.set({ how, workoutId });
}
