import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** Whether a workout runs: the Train tab carries a live dot. The workout feature says so. */
const isInProgress = createExternalStore({ initialValue: false });

export const setWorkoutInProgress = (isRunning: boolean) => void isInProgress.set(isRunning);
export const useWorkoutInProgress = () => useExternalStore(isInProgress);
