import { progressionHistoryMeta } from '@corvanta/shared/src/training/progression/lastSession';
import { workoutProgressionHistory } from '@corvanta/shared/src/training/progression/performanceHistory';
import type { ProgressionContext } from '@corvanta/shared/src/training/progression/ProgressionContext';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { optional } from '#/db/optional';

export type KnownHistory = Pick<ProgressionContext, 'history' | 'historyMeta' | 'now'>;

const HALF_A_YEAR_MS = 15_552_000_000;
const MOST_WORKOUTS = 100;

/** What the person had finished lately at a time. */
export async function readProgressionHistory(
  profileId: string | null | undefined,
  now = Date.now(),
): Promise<KnownHistory> {
  const workouts = await optional.queryLocalWorkouts({
    includeTemplates: false,
    onlyCompleted: true,
    completedAfterMs: now - HALF_A_YEAR_MS,
    sortBy: 'workoutLogEndedAt',
    limit: MOST_WORKOUTS,
  });
  const own = workouts.filter(
    (workout) => isOwn(workout, profileId) && Date.parse(workout.workoutLogEndedAt ?? '') <= now,
  );
  return { history: workoutProgressionHistory(own), historyMeta: progressionHistoryMeta(own), now };
}

/** A log that was started on the device carries no profile until the server has seen it. */
const isOwn = ({ creatorProfileId }: Workout, profileId: string | null | undefined) =>
  !creatorProfileId || creatorProfileId === profileId;
