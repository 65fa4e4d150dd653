import {
  awaitsImport,
  fillSessionFromImport,
} from '@corvanta/shared/src/training/workout-import/fillSession';
import { useEffect } from 'react';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import { updateEntries } from '#/features/training/active-workout/workoutActions';
import { useGetWorkoutByIdentifier } from '#/lib/api/hooks/useGetWorkoutByIdentifier.generated';

const POLL_MS = 5000;

/** A workout that was started while its video was still being read gets the rest as it arrives. */
export function ImportedSessionFill() {
  const sourceId = useActiveWorkout((workout) => workout?.sourceWorkoutId ?? workout?.workoutId) ?? '';
  const isWaiting = useActiveWorkout((workout) => workout?.workoutData?.some(awaitsImport) ?? false);
  const answer = useGetWorkoutByIdentifier(sourceId, {
    shouldFetch: isWaiting && sourceId !== '',
    query: {
      refreshInterval: (latest) => (latest?.data.workoutData?.some(awaitsImport) === false ? 0 : POLL_MS),
    },
  });
  const source = answer.data?.data;
  const imported = source?.workoutId === sourceId ? source.workoutData : undefined;
  useEffect(() => {
    if (imported) updateEntries((entries) => fillSessionFromImport(entries, imported));
  }, [imported]);
  return null;
}
