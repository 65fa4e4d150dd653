import type { Workout } from './Workout.ts';

/** What its author gives a new workout. */
export type WorkoutDraft = Pick<
  Workout,
  'workoutTitle' | 'workoutType' | 'workoutSourceUrl' | 'workoutData' | 'workoutBackgroundImage'
>;

/** Whom the new record is told by, and when it came to be. */
export interface NewRecord {
  workoutId: string;
  nowMs: number;
}

/** A workout made on the device, ready to be saved and sent to the server later. */
export function createOfflineWorkoutDraft(draft: WorkoutDraft, { workoutId, nowMs }: NewRecord): Workout {
  const now = new Date(nowMs).toISOString();
  const coverId = draft.workoutBackgroundImage?.mediaAssetId;
  return {
    ...draft,
    workoutId,
    ...(coverId && { workoutBackgroundImageId: coverId }),
    createdAt: now,
    updatedAt: now,
  };
}
