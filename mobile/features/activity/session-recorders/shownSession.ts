import { createExternalStore } from '#/lib/stores/createExternalStore';

/** The activity whose recorder is on screen. Without one, a pill leads back to the session. */
export const shownSession = createExternalStore<string | null>({ initialValue: null });

export function showSession(activityId: string): () => void {
  shownSession.set(activityId);
  return () => shownSession.update((shown) => (shown === activityId ? null : shown));
}
