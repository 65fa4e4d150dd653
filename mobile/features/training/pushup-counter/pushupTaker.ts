import { createExternalStore } from '#/lib/stores/createExternalStore';

/** Takes the count into a field; null when it becomes a workout of its own. */
export const pushupTaker = createExternalStore<((reps: number) => void) | null>({ initialValue: null });
