import { coachedTraining } from '#/features/training/programs/coachedTraining';
import { useLocalProgramProgress, useOwnPrograms } from '#/features/training/programs/useProgram';
import { useLocalWorkouts } from '#/hooks/records/useLocalWorkouts';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { defaultLibraryItem } from './libraryItems';
import { pickedLibraryItem } from './pickedLibraryItem';

/** The person's own programs and workouts, and the one whose page is shown where there is room for it. */
export function useTrainingLibrary() {
  const { progress } = useLocalProgramProgress();
  const own = useOwnPrograms();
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
  return {
    programs,
    workouts,
    openCoach,
    isLoading,
    isEmpty,
    shown: picked ?? defaultLibraryItem({ programs: progress, firstWorkoutId, coachProgramId }),
  };
}
