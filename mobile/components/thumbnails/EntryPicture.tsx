import type { ExerciseThumbLookup } from '@corvanta/shared/src/training/workout/entryMedia';
import type { StyleProp, ViewStyle } from 'react-native';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { useTrainedMuscleGroup, useWorkoutExerciseThumbnail } from './useWorkoutExerciseThumbnail';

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
export function EntryPicture({ lookup, ...props }: EntryPictureProps) {
  const uri = useWorkoutExerciseThumbnail(lookup);
  const muscleGroupCode = useTrainedMuscleGroup(lookup.exerciseCode);
  return <ExerciseThumbnail {...props} {...{ uri, muscleGroupCode }} edgeToEdge transition={0} />;
}
