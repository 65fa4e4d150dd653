import { preload } from 'swr';
import {
  getWorkoutByIdentifierQueryKey,
  getWorkoutByIdentifierQueryOptions,
} from '#/lib/api/hooks/useGetWorkoutByIdentifier.generated';

const asked = new Set<string>();

/** Fetches a workout before its page opens, once in each run of the app. */
export function prefetchWorkoutDetail(workoutId: string): void {
  if (!workoutId || asked.has(workoutId)) return;
  asked.add(workoutId);
  const { fetcher } = getWorkoutByIdentifierQueryOptions(workoutId);
  preload(getWorkoutByIdentifierQueryKey(workoutId), fetcher).catch(() => asked.delete(workoutId));
}
