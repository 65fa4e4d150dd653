import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';
import { getExerciseThumbnailUrl } from '@corvanta/shared/src/exercises/exerciseMedia';
import { PixelRatio } from 'react-native';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { useUserGender } from '#/hooks/useUserGender';

const SIZE = 56;
const ICON_SIZE = 22;

/** An exercise's picture as lists show it, of somebody like the person who looks. */
export function ExercisePicture({ exercise }: { exercise: ExerciseListItem }) {
  const address = getExerciseThumbnailUrl(
    exercise,
    useUserGender(),
    PixelRatio.getPixelSizeForLayoutSize(SIZE),
  );
  return <ExerciseThumbnail uri={address} size={SIZE} iconSize={ICON_SIZE} />;
}
