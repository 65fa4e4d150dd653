import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

type SharedWorkout = Pick<
  Workout,
  'workoutSlug' | 'workoutId' | 'workoutType' | 'showInFeed' | 'creatorProfile'
>;

/** The workout's page on the public site. A log that its owner keeps to himself has none. */
export function buildPublicWorkoutUrl(workout: SharedWorkout, origin = SITE_ORIGIN): string | null {
  const key = workout.workoutSlug?.trim() || workout.workoutId?.trim();
  if (!key || (workout.workoutType === 'Log' && workout.showInFeed === false)) return null;
  const path = [workout.creatorProfile?.userName?.trim(), key].filter(
    (part) => part !== undefined && part !== '',
  );
  return `${origin}/w/${path.map((part) => encodeURIComponent(part ?? '')).join('/')}`;
}
