import { isRecoveryWorkoutData } from '@corvanta/shared/src/training/workout/recoveryActivities';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  isCallout,
  isExerciseList,
  isExerciseVideo,
  isImportReviewNotice,
  isPendingSync,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { Bone } from '#/components/kit/Bone';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { CalloutCard } from './special/CalloutCard';
import { ExerciseListCard } from './special/ExerciseListCard';
import { PendingSyncCard } from './special/PendingSyncCard';
import type { SpecialCardProps } from './special/SpecialCardFrame';
import { VideoCard } from './special/VideoCard';

const RECOVERY_CARD_HEIGHT = 132;
// Few workouts hold a sauna.
const RecoveryCard = createLazyPart(
  async () => (await import('./special/RecoveryCard')).RecoveryCard,
  () => <Bone height={RECOVERY_CARD_HEIGHT} borderRadius={16} />,
);

/** The card of an entry that isn't an ordinary exercise. */
export function SpecialWorkoutDataCard(props: SpecialCardProps) {
  const { workoutData: entry } = props;
  if (isImportReviewNotice(entry)) return null;
  if (isRecoveryWorkoutData(entry)) {
    return <RecoveryCard {...props} />;
  }
  if (isExerciseVideo(entry)) return <VideoCard {...props} />;
  if (isCallout(entry)) return <CalloutCard {...props} />;
  if (isPendingSync(entry)) return <PendingSyncCard {...props} />;
  return isExerciseList(entry) ? <ExerciseListCard {...props} /> : null;
}

/** Whether the entry has a card of its own kind. A choice list has one until an exercise is picked. */
export const hasSpecialCard = (entry: WorkoutDataEntry) =>
  isExerciseVideo(entry) ||
  isRecoveryWorkoutData(entry) ||
  (Boolean(entry.workoutDataType) &&
    !(isExerciseList(entry) && Boolean(entry.additionalData?.selectedExerciseCode)));
