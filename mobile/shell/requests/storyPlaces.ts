import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { createSlot } from '#/lib/stores/createSlot';

interface StoryPlaces {
  /** The stories of whoever did this workout or activity, as long as they last. */
  openStoryOf: (feedItemId: string) => void;
  /** The photos of one's own, however long ago. */
  openOwnWorkout: (workout: Workout) => void;
  openOwnActivity: (activity: FitnessActivity) => void;
}

/** Shows photos and videos over the whole app. Empty until the stories are there. */
export const storyPlaces = createSlot<Partial<StoryPlaces>>({});
