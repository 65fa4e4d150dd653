import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useMemo } from 'react';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';
import { useGetWorkoutByIdentifier } from '#/lib/api/hooks/useGetWorkoutByIdentifier.generated';

/** A workout by its id or its name in links: the device's own record, else the server's. */
export function useWorkoutRecord(identifier: string) {
  const live = useMemo(() => optional.observeLocalWorkoutById(identifier), [identifier]);
  const { value, isLoading: isReading } = useLive(live);
  const own = value?.workout ?? null;
  const answer = useGetWorkoutByIdentifier(identifier);
  const remote = answer.data?.data;
  const workout = useMemo<Workout | null>(() => {
    if (!own) return remote ?? null;
    // What others did with it may be newer there.
    const { userClaps = own.userClaps, totalClaps = own.totalClaps, commentCount } = remote ?? {};
    return {
      ...own,
      ...(userClaps !== undefined && { userClaps }),
      ...(totalClaps !== undefined && { totalClaps }),
      ...(commentCount !== undefined && { commentCount }),
      creatorProfile: own.creatorProfile ?? remote?.creatorProfile ?? null,
    };
  }, [own, remote]);
  return {
    workout,
    isOwner: own !== null && own.workoutType !== 'ProgramDay',
    isLoading: !workout && (isReading || !answer.error),
    hasFailed: !workout && !isReading && answer.error !== undefined,
    retry: () => void answer.mutate(),
  };
}
