import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';
import { getExerciseThumbnailUrl } from '@corvanta/shared/src/exercises/exerciseMedia';
import { PixelRatio } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { useUserGender } from '#/hooks/useUserGender';
import { mainMuscleGroups } from './describeExercise';

const SIZE = 56;
const ICON_SIZE = 22;

/** An exercise's picture as lists show it; without one, the muscles that it trains. */
export function ExercisePicture({ exercise }: { exercise: ExerciseListItem }) {
  const { colors, themeShape } = useMobileTheme();
  const address = getExerciseThumbnailUrl(
    exercise,
    useUserGender(),
    PixelRatio.getPixelSizeForLayoutSize(SIZE),
  );
  const [trained] = mainMuscleGroups(exercise);
  if (address || !trained)
    return <ExerciseThumbnail edgeToEdge uri={address} size={SIZE} iconSize={ICON_SIZE} />;
  return (
    <MuscleGroupThumbnail
      muscleGroupCode={trained.muscleGroupCode}
      size={SIZE}
      borderRadius={Math.min(themeShape.radii.md, SIZE / 4)}
      backgroundColor={colors.surface}
    />
  );
}
