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

/** The card of an entry that isn't an ordinary exercise. */
export function SpecialWorkoutDataCard(props: SpecialCardProps) {
  const { workoutData: entry } = props;
  if (isImportReviewNotice(entry)) return null;
  if (isExerciseVideo(entry)) return <VideoCard {...props} />;
  if (isCallout(entry)) return <CalloutCard {...props} />;
  if (isPendingSync(entry)) return <PendingSyncCard {...props} />;
  return isExerciseList(entry) ? <ExerciseListCard {...props} /> : null;
}

/** Whether the entry has a card of its own kind. A choice list has one until an exercise is picked. */
export const hasSpecialCard = (entry: WorkoutDataEntry) =>
  isExerciseVideo(entry) ||
  (Boolean(entry.workoutDataType) &&
    !(isExerciseList(entry) && Boolean(entry.additionalData?.selectedExerciseCode)));
