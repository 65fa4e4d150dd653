import { useEffect } from 'react';
import { coachedTraining } from '#/features/training/programs/coachedTraining';
import { useLocalProgramProgress, useOwnPrograms } from '#/features/training/programs/useProgram';
import { useLocalWorkouts } from '#/hooks/records/useLocalWorkouts';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { defaultLibraryItem } from './libraryItems';
import { pickedLibraryItem } from './pickedLibraryItem';

/** The person's own programs and workouts, and the one whose page is shown where there is room for it. */
export function useTrainingLibrary() {
  const { progress, isLoading: isReadingProgress } = useLocalProgramProgress();
  const { programs: own, isLoading: isReadingPrograms } = useOwnPrograms();
  const { items, isLoading } = useLocalWorkouts({ includeLogs: false });
  const { programId: coachProgramId, openCoach } = coachedTraining.use();
  const picked = useExternalStore(pickedLibraryItem);
  const workouts = items.map(({ workout }) => workout);
  const followed = progress.flatMap(
    ({ workoutProgramId, workoutProgram }) =>
      own.find((program) => program.workoutProgramId === workoutProgramId) ?? workoutProgram ?? [],
  );
  const isFollowed = new Set(followed.map(({ workoutProgramId }) => workoutProgramId));
  const programs = [...followed, ...own.filter(({ workoutProgramId }) => !isFollowed.has(workoutProgramId))];
  const isEmpty = programs.length === 0 && workouts.length === 0;
  const firstWorkoutId = workouts[0]?.workoutId;
  // What was picked may have been deleted since, on its page or elsewhere.
  const isKnown = !isLoading && !isReadingPrograms && !isReadingProgress;
  const isGone =
    picked !== null &&
    isKnown &&
    !(picked.kind === 'program'
      ? programs.some(({ workoutProgramId }) => workoutProgramId === picked.id)
      : workouts.some(({ workoutId }) => workoutId === picked.id));
  useEffect(() => {
    if (isGone) pickedLibraryItem.set(null);
  }, [isGone]);
  return {
    programs,
    workouts,
    unsentIds: new Set(
      items.flatMap(({ workout, localSyncStatus }) =>
        localSyncStatus === 'synced' ? [] : workout.workoutId,
      ),
    ),
    openCoach,
    isLoading,
    isEmpty,
    shown:
      (isGone ? null : picked) ?? defaultLibraryItem({ programs: progress, firstWorkoutId, coachProgramId }),
  };
}
