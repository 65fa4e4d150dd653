import type { ExerciseThumbLookup } from '@corvanta/shared/src/training/workout/entryMedia';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  getExerciseListAdditionalData,
  isPendingSync,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';

/** The picture of the exercise on show. */
export function ExerciseArt({ exercise, size }: { exercise: WorkoutDataEntry; size: number }) {
  const { radii } = useThemeShape();
  return (
    <EntryPicture
      lookup={toLookup(exercise)}
      size={size}
      iconSize={20}
      loading={isPendingSync(exercise)}
      pending={exercise.exerciseThumbnailPending === true}
      style={{ borderRadius: radii.lg }}
    />
  );
}

/** For a choice list only the picked exercise counts, because the person doesn't do the others. */
function toLookup(exercise: WorkoutDataEntry): ExerciseThumbLookup {
  const list = getExerciseListAdditionalData(exercise);
  if (!list) return exercise;
  const picked = list.exerciseListOptions.find((one) => one.exerciseCode === list.selectedExerciseCode);
  return {
    exerciseCode: list.selectedExerciseCode,
    exerciseThumbnailUrl: list.selectedExerciseThumbnailUrl ?? picked?.exerciseThumbnailUrl ?? null,
    creatorProfileId: picked?.creatorProfileId ?? exercise.creatorProfileId ?? null,
  };
}
