import type { CreatorProfile } from '@corvanta/shared/src/account/CreatorProfile';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MuscleUsage } from '@corvanta/shared/src/training/workout/Workout';
import type { ReactNode } from 'react';
import type { PosterBlurType, PosterVariant } from './posterVariants';

export interface WorkoutPosterCardProps {
  variant?: PosterVariant | undefined;
  title: string;
  description?: string | null | undefined;
  /** The workout's cover. Without one, its exercises stand for it. */
  image?: MediaAsset | null | undefined;
  /** `PosterTypeBadge`s that tell what it is. */
  badges?: ReactNode;
  creatorProfile?: CreatorProfile | null | undefined;
  /** Whose workout this one was copied from. */
  sourceCreatorProfile?: CreatorProfile | null | undefined;
  workoutData?: readonly WorkoutDataEntry[] | null | undefined;
  /** Stands for the exercises where the workout comes without them. */
  muscleUsage?: readonly MuscleUsage[] | null | undefined;
  /** By default that of `workoutData`. */
  exerciseCount?: number | null | undefined;
  totalViews?: number | null | undefined;
  ratingAverage?: number | null | undefined;
  blurType?: PosterBlurType | undefined;
  isStarting?: boolean | undefined;
  /** The server doesn't have it yet as it is here. */
  isUnsent?: boolean | undefined;
  /** Marks the row of a list whose page stands beside it. */
  isChosen?: boolean | undefined;
  /** Opens the workout. Without it, the whole card starts it. */
  onPress?: (() => unknown) | undefined;
  onStartPress?: (() => unknown) | undefined;
}
