import { resolveRecoveryActivity } from '@corvanta/shared/src/training/workout/recoveryActivities';
import {
  getExerciseThumbnailUrl,
  getPreferredExerciseMedia,
} from '@corvanta/shared/src/training/exercises/exerciseMedia';
import { isImageMediaAsset } from '@corvanta/shared/src/media/mediaAssetImage';
import { getMuscleGroupsFromMuscleData } from '@corvanta/shared/src/body/muscles/muscleGroups';
import type { ExerciseThumbLookup } from '@corvanta/shared/src/training/workout/entryMedia';
import { useKnownExercise } from '#/hooks/records/useKnownExercise';
import { useUserGender } from '#/hooks/records/useUserGender';
import { recoveryZivUrl } from '../ziv/recoveryZivUrl';

/** The address of an exercise's picture: the workout's own, else the catalogue's. */
export function useWorkoutExerciseThumbnail(lookup: ExerciseThumbLookup): string | null {
  const gender = useUserGender();
  const exercise = useKnownExercise(lookup.exerciseCode);
  if (lookup.exerciseThumbnailUrl) return lookup.exerciseThumbnailUrl;
  const recovery = resolveRecoveryActivity({ exerciseCode: lookup.exerciseCode ?? '' });
  if (recovery) return recoveryZivUrl(recovery);
  return exercise ? getExerciseThumbnailUrl(exercise, gender) : null;
}

/** The address of a short demonstration of the exercise; "" while there is none. */
export function useExerciseLoop(exerciseCode: string | null | undefined): string {
  const gender = useUserGender();
  const media = getPreferredExerciseMedia(useKnownExercise(exerciseCode)?.exerciseMedia, gender);
  const videos = media?.exerciseVideos?.flatMap(({ videoMediaAsset }) => videoMediaAsset ?? []) ?? [];
  return videos.find((video) => !isImageMediaAsset(video))?.fileUrl ?? '';
}

/** What an exercise mainly trains, to be drawn where it has no picture. */
export function useTrainedMuscleGroup(exerciseCode: string | null | undefined): string | null {
  const muscles = useKnownExercise(exerciseCode)?.exerciseMuscles ?? [];
  const primary = muscles.filter(({ isPrimary }) => isPrimary);
  const [group] = getMuscleGroupsFromMuscleData(primary.length > 0 ? primary : muscles);
  return group?.muscleGroupCode ?? null;
}
