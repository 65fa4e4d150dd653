import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { reporter } from '#/lib/reporting/reporter';

export interface EndedWorkout {
  how: 'finished' | 'discarded';
  /** A finished one with its end time. */
  workout: Workout;
}

type Listener = (ended: EndedWorkout) => void | Promise<void>;

const listeners = new Set<Listener>();

/**
 * Runs once a workout has ended on the device: for program progress, reminders and live activities. Nobody waits for it.
 * Returns how to stop it.
 */
export function onWorkoutEnded(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Resolves when every listener is done. */
export async function announceWorkoutEnded(ended: EndedWorkout) {
  await Promise.all(
    [...listeners].map((listener) =>
      (async () => listener(ended))().catch((error: unknown) =>
        reporter.captureException(error, { tags: { feature: 'workout', cause: `after_${ended.how}` } }),
      ),
    ),
  );
}
