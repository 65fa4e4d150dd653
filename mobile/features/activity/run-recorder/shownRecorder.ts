import { createExternalStore } from '#/lib/stores/createExternalStore';

/** How many recorders are on screen. Without one, a pill leads back to the recording. */
export const shownRecorders = createExternalStore({ initialValue: 0 });

export function showRecorder(): () => void {
  shownRecorders.update((count) => count + 1);
  return () => shownRecorders.update((count) => count - 1);
}
