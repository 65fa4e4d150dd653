import type { Workout } from './Workout.ts';

/** The creator profile of whoever wrote or did a workout. */
export const getAuthorId = ({ creatorProfile, creatorProfileId }: Workout): string | undefined =>
  creatorProfile?.creatorProfileId ?? creatorProfileId;
