import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import {
  getExerciseThumbnailUrl,
  getPreferredExerciseMedia,
} from '@corvanta/shared/src/exercises/exerciseMedia';
import { isImageMediaAsset } from '@corvanta/shared/src/media/mediaAssetImage';
import { getMuscleGroupsFromMuscleData } from '@corvanta/shared/src/muscles/muscleGroups';
import { useEffect, useState } from 'react';
import { getExerciseByCode } from '#/db/exercises/localExercises';
import { useUserGender } from '#/hooks/useUserGender';
import type { ExerciseThumbLookup } from '../entryMedia';

const known = new Map<string, Exercise>();

/** The catalogue's record of an exercise; nothing until the device has answered. */
function useExerciseRecord(exerciseCode: string | null | undefined): Exercise | undefined {
  const code = exerciseCode?.trim().toUpperCase() ?? '';
  const [, setAnswered] = useState('');
  useEffect(() => {
    if (!code || known.has(code)) return;
    let isWanted = true;
    getExerciseByCode(code).then(
      (exercise) => {
        if (exercise) known.set(code, exercise);
        if (isWanted) setAnswered(code);
      },
      () => {}, // asked again by the next picture
    );
    return () => {
      isWanted = false;
    };
  }, [code]);
  return known.get(code);
}

/** The address of an exercise's picture: the workout's own, else the catalogue's. */
export function useWorkoutExerciseThumbnail(lookup: ExerciseThumbLookup): string | null {
  const gender = useUserGender();
  const exercise = useExerciseRecord(lookup.exerciseCode);
  return lookup.exerciseThumbnailUrl || (exercise ? getExerciseThumbnailUrl(exercise, gender) : null);
}

/** The address of a short demonstration of the exercise; "" while there is none. */
export function useExerciseLoop(exerciseCode: string | null | undefined): string {
  const gender = useUserGender();
  const media = getPreferredExerciseMedia(useExerciseRecord(exerciseCode)?.exerciseMedia, gender);
  const videos = media?.exerciseVideos?.flatMap(({ videoMediaAsset }) => videoMediaAsset ?? []) ?? [];
  return videos.find((video) => !isImageMediaAsset(video))?.fileUrl ?? '';
}

/** What an exercise mainly trains, to be drawn where it has no picture. */
export function useTrainedMuscleGroup(exerciseCode: string | null | undefined): string | null {
  const muscles = useExerciseRecord(exerciseCode)?.exerciseMuscles ?? [];
  const primary = muscles.filter(({ isPrimary }) => isPrimary);
  const [group] = getMuscleGroupsFromMuscleData(primary.length > 0 ? primary : muscles);
  return group?.muscleGroupCode ?? null;
}
