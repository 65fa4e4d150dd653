import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { withoutMedia } from '@corvanta/shared/src/people/stories/storyMediaFiles';
import { withCorrection } from '@corvanta/shared/src/training/workout/log/correctLog';
import { joinPlan } from '@corvanta/shared/src/training/workout/joining/joinPlan';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { optional } from '#/db/optional';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';

/** What a screen has changed of a workout. What is absent stays as it is. */
export interface WorkoutEdit extends Partial<
  Pick<
    Workout,
    | 'workoutTitle'
    | 'workoutData'
    | 'workoutBackgroundImage'
    | 'workoutBackgroundImageId'
    | 'workoutDescription'
    | 'showInFeed'
    | 'workoutLogStartedAt'
    | 'workoutLogEndedAt'
    | 'workoutLogDuration'
  >
> {
  addedMedia?: readonly MediaAsset[];
  removedMediaIds?: ReadonlySet<string>;
}

/**
 * Lays an edit over the workout as it is stored, and asks for a sync. Rejects when the device can't keep
 * it.
 */
export const persistWorkoutEditLocally = (workoutId: string, edit: WorkoutEdit) =>
  change(workoutId, (stored) => withEdit(stored, edit));

/** Saves what was written of a planned workout. What other devices have changed since it was read stays. */
export const persistPlanEditLocally = (
  read: Workout,
  { workoutTitle = null, workoutData = [], ...others }: WorkoutEdit,
) =>
  change(read.workoutId ?? '', (stored) =>
    withEdit(stored, {
      ...others,
      ...joinPlan(stored, read, { workoutTitle, workoutData }, Date.now()),
    }),
  );

/** Corrects the sets of a finished workout. What other devices have changed since it was read stays. */
export const persistLogCorrectionLocally = (
  read: Workout,
  corrected: Pick<Workout, 'workoutTitle' | 'workoutData'>,
) => change(read.workoutId ?? '', (stored) => withCorrection(stored, read, corrected, Date.now()));

/** Takes a photo or video off a workout, and off its cover. Resolves to what is left. */
export async function removeWorkoutMediaLocally(
  workoutId: string,
  medium: MediaAsset,
): Promise<MediaAsset[]> {
  let left: MediaAsset[] = [];
  await change(workoutId, (stored) => {
    left = withoutMedia(stored.workoutMedia, medium);
    const cover = stored.workoutBackgroundImage;
    const isCover = cover && withoutMedia([cover], medium).length === 0;
    const noCover = { workoutBackgroundImage: null, workoutBackgroundImageId: '' };
    return { ...stored, workoutMedia: left, ...(isCover && noCover) };
  });
  return left;
}

async function change(workoutId: string, edit: (stored: Workout) => Workout): Promise<void> {
  const isStored = await optional.changeLocalWorkout(workoutId, edit);
  if (!isStored) throw new Error('The workout is not on this device.');
  requestDeferredDatabaseSync();
}

export const toCoverEdit = (workoutBackgroundImage: MediaAsset): WorkoutEdit => ({
  workoutBackgroundImage,
  workoutBackgroundImageId: workoutBackgroundImage.mediaAssetId ?? '',
});

export function withEdit(stored: Workout, edit: WorkoutEdit): Workout {
  const { addedMedia = [], removedMediaIds, ...fields } = edit;
  const idOf = ({ mediaAssetId = '' }: MediaAsset) => mediaAssetId;
  const kept = (stored.workoutMedia ?? []).filter((asset) => !removedMediaIds?.has(idOf(asset)));
  const known = new Set(kept.map(idOf));
  return {
    ...stored,
    ...fields,
    workoutMedia: [...kept, ...addedMedia.filter((asset) => !known.has(idOf(asset)))],
    // The server's sums are of the workout before the edit.
    ...((fields.workoutData || fields.workoutLogDuration !== undefined) && { workoutSummary: null }),
  };
}
