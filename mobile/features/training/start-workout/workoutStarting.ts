import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const LONGEST_START_MS = 8000;

/** A workout is on its way to the screen, which shows that instead of an invitation to start one. */
const isStarting = createExternalStore({ initialValue: false });
let timer: ReturnType<typeof setTimeout> | undefined;

export function markWorkoutStarting() {
  clearTimeout(timer);
  timer = setTimeout(clearWorkoutStarting, LONGEST_START_MS);
  isStarting.set(true);
}

export function clearWorkoutStarting() {
  clearTimeout(timer);
  isStarting.set(false);
}

export const useWorkoutStarting = () => useExternalStore(isStarting);

/** The person is asked whether the workout of another device may go, which may arrive here before the answer. */
export const isAskedAboutElsewhere = createExternalStore({ initialValue: false });
