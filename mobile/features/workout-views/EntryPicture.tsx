import type { StyleProp, ViewStyle } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import type { ExerciseThumbLookup } from './entryMedia';
import { useTrainedMuscleGroup, useWorkoutExerciseThumbnail } from './picture/useWorkoutExerciseThumbnail';

interface EntryPictureProps {
  lookup: ExerciseThumbLookup;
  /** The square's side. */
  size: number;
  iconSize?: number | undefined;
  loading?: boolean | undefined;
  pending?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The picture of a workout's exercise, edge to edge; without one, the muscles that it trains. */
export function EntryPicture({
  lookup,
  size,
  loading = false,
  pending = false,
  ...props
}: EntryPictureProps) {
  const { colors, themeShape } = useMobileTheme();
  const uri = useWorkoutExerciseThumbnail(lookup);
  const muscleGroupCode = useTrainedMuscleGroup(lookup.exerciseCode);
  if (!uri && !loading && !pending && muscleGroupCode) {
    return (
      <MuscleGroupThumbnail
        muscleGroupCode={muscleGroupCode}
        size={size}
        borderRadius={Math.min(themeShape.radii.md, size / 4)}
        backgroundColor={colors.surface}
      />
    );
  }
  return <ExerciseThumbnail {...{ uri, size, loading, pending }} {...props} edgeToEdge transition={0} />;
}
