import { createSlot } from '#/lib/stores/createSlot';

interface WorkoutSources {
  /** Beats per minute at this moment, when the person wants them filled into sets. */
  heartRate?: () => number | null;
  /** Whether somebody who trains along has added the exercise. */
  isFromPartner?: (entryKey: string) => boolean;
}

/** What the workout asks of other parts of the app. */
export const workoutSources = createSlot<WorkoutSources>({});

/** The heart rate to write into the set that is being ticked. */
export const heartRateForCompletedSet = () => workoutSources.get().heartRate?.() ?? null;
