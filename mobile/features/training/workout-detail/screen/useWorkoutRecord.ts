import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useMemo } from 'react';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';
import { useGetWorkoutByIdentifier } from '#/lib/api/hooks/useGetWorkoutByIdentifier.generated';
import { useAuth } from '#/lib/session/useAuth';

/** A workout by its id or its name in links: the device's own record, else the server's. */
export function useWorkoutRecord(identifier: string) {
  const live = useMemo(() => optional.observeLocalWorkoutById(identifier), [identifier]);
  const { value, isLoading: isReading } = useLive(live);
  const own = value?.workout ?? null;
  const ownProfileId = useAuth().authData?.userInfo.creatorProfileId;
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
  // The device also holds the days of programs that others have made.
  const isLocal = own !== null && own.workoutType !== 'ProgramDay';
  return {
    workout,
    isOwner: isLocal || (ownProfileId != null && remote?.creatorProfileId === ownProfileId),
    isLoading: !workout && (isReading || !answer.error),
    hasFailed: !workout && !isReading && answer.error !== undefined,
    retry: () => void answer.mutate(),
  };
}
