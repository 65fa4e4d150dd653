import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { reporter } from '#/lib/reporting/reporter';

export interface EndedWorkout {
  how: 'finished' | 'discarded';
  /** A finished one with its end time. */
  workout: Workout;
}

const listeners = createListeners<[ended: EndedWorkout], void | Promise<void>>();

/**
 * Runs after a workout has ended on the device, for program progress, reminders and live activities. The end doesn't
 * wait for it. Returns a function that removes the listener.
 */
export const onWorkoutEnded = listeners.add;

/** Resolves when every listener is done. */
export async function announceWorkoutEnded(ended: EndedWorkout) {
  await Promise.all(
    listeners
      .all()
      .map((listener) =>
        (async () => listener(ended))().catch((error: unknown) =>
          reporter.captureException(error, { tags: { feature: 'workout', cause: `after_${ended.how}` } }),
        ),
      ),
  );
}
