import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { activeWorkoutStore } from '../activeWorkoutStore';
import { hasRestoredStore } from './followActiveLog';

/** Whether a workout may have been open when the app was closed: known at once, long before the database answers. */
export const mayBeOpenStore = createPersistedExternalStore({
  initialValue: true,
  sanitize: (stored) => stored !== false,
  ...deviceJson('workout-may-be-open'),
});

export function followPresence() {
  const note = () =>
    // Before the restore, and for the next person, nothing is known.
    mayBeOpenStore.set(activeWorkoutStore.getSnapshot() !== null || !hasRestoredStore.getSnapshot());
  activeWorkoutStore.subscribe(note);
  hasRestoredStore.subscribe(note);
}
