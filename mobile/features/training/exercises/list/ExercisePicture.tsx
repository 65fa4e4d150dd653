/*
 * Shows an exercise's thumbnail, choosing the address by the user's gender and the screen's pixel
 * density. The first main muscle group goes along for when there is no picture.
 */
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { getExerciseThumbnailUrl } from '@corvanta/shared/src/training/exercises/exerciseMedia';
import { PixelRatio } from 'react-native';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { useUserGender } from '#/hooks/records/useUserGender';
import { mainMuscleGroups } from './describeExercise';

/**
 * In layout units: at a density of 3, the address is asked for with 168 pixels.
 */
const SIZE = 56;
const ICON_SIZE = 22;

/** An exercise's picture as lists show it; without one, the muscles that it trains. */
export function ExercisePicture({ exercise }: { exercise: ExerciseListItem }) {
  const address = getExerciseThumbnailUrl(
    exercise,
    useUserGender(),
    PixelRatio.getPixelSizeForLayoutSize(SIZE),
  );
  // Undefined when the exercise has no muscle groups, hence the optional access below.
  const [trained] = mainMuscleGroups(exercise);
  return (
    <ExerciseThumbnail
      edgeToEdge
      uri={address}
      muscleGroupCode={trained?.muscleGroupCode}
      size={SIZE}
      iconSize={ICON_SIZE}
    />
  );
}
