import type { MediaAsset } from '../../media/MediaAsset.ts';
import { isStockWorkoutCover, postStoryMedia } from '../../media/storyMedia.ts';
import type { Workout } from './Workout.ts';

/** What a workout's card shows of it: its own photos and videos, else a cover that was made for it. */
export function resolveWorkoutCardMedia(workout: Workout | null | undefined): MediaAsset[] {
  const own = postStoryMedia(workout?.workoutMedia);
  const cover = workout?.workoutBackgroundImage;
  if (own.length > 0 || !cover || isStockWorkoutCover(cover)) return own;
  return postStoryMedia([cover]);
}
