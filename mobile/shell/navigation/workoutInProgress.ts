import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** Whether a workout is in progress. The Train tab shows a dot then, and the workout feature sets this. */
const isInProgress = createExternalStore({ initialValue: false });

export const setWorkoutInProgress = (isRunning: boolean) => void isInProgress.set(isRunning);
export const useWorkoutInProgress = () => useExternalStore(isInProgress);
