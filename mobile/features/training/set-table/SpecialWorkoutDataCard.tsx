import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import {
  isCallout,
  isExerciseList,
  isExerciseVideo,
  isImportReviewNotice,
  isPendingSync,
} from '@corvanta/shared/src/workout/workoutDataTypes';
import { CalloutCard } from './special/CalloutCard';
import { ExerciseListCard } from './special/ExerciseListCard';
import { PendingSyncCard } from './special/PendingSyncCard';
import type { SpecialCardProps } from './special/SpecialCardFrame';
import { VideoCard } from './special/VideoCard';

/** The card of an entry that is no plain exercise. */
export function SpecialWorkoutDataCard(props: SpecialCardProps) {
  const { workoutData: entry } = props;
  if (isImportReviewNotice(entry)) return null;
  if (isExerciseVideo(entry)) return <VideoCard {...props} />;
  if (isCallout(entry)) return <CalloutCard {...props} />;
  if (isPendingSync(entry)) return <PendingSyncCard {...props} />;
  return isExerciseList(entry) ? <ExerciseListCard {...props} /> : null;
}

/** Such a card stands in for the exercise card, also while nothing is picked from a choice list. */
export const hasSpecialCard = (entry: WorkoutDataEntry) =>
  isExerciseVideo(entry) ||
  (Boolean(entry.workoutDataType) &&
    !(isExerciseList(entry) && Boolean(entry.additionalData?.selectedExerciseCode)));
