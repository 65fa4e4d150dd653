import { useCallback, useMemo, useState } from 'react';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';

/** Fills a window and a little more; the next pages may take longer. */
const PAGE = 12;

/** The finished logs, the latest first, as far as somebody has scrolled. */
export function usePastWorkouts(firstCount = PAGE) {
  const [limit, setLimit] = useState(firstCount);
  const [attempt, setAttempt] = useState(0);
  const live = useMemo(
    () =>
      optional.observeLocalWorkoutsDetailed({
        includeTemplates: false,
        onlyCompleted: true,
        sortBy: 'workoutLogEndedAt',
        limit,
      }),
    // Another attempt asks anew.
    // oxlint-disable-next-line react/exhaustive-deps
    [limit, attempt],
  );
  const { value, isLoading, error } = useLive(live);
  const workouts = useMemo(() => value?.map(({ workout }) => workout), [value]);
  const hasMore = isLoading || (value?.length ?? 0) >= limit;
  const loadMore = useCallback(() => {
    if (hasMore && !isLoading) setLimit((now) => now + 4 * PAGE);
  }, [hasMore, isLoading]);
  return { workouts, error, hasMore, loadMore, retry: () => setAttempt(attempt + 1) };
}
