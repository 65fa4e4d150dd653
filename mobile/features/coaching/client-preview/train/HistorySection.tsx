import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { WorkoutHistoryCard } from '#/features/training/workout-history/WorkoutHistoryCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { EmptyCard } from '../PreviewParts';

interface HistorySectionProps {
  clientId: string;
  preview: CoachingClientPreview;
}

/** What the client trained in the last weeks. */
export function HistorySection({ clientId, preview }: HistorySectionProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const logs = (preview.workouts ?? [])
    .filter(({ workoutLogEndedAt }) => workoutLogEndedAt)
    .toSorted(
      (one, other) => Date.parse(other.workoutLogEndedAt ?? '') - Date.parse(one.workoutLogEndedAt ?? ''),
    );
  if (logs.length === 0) return <EmptyCard text={t('Nothing trained in the last eight weeks.')} />;
  return logs.map((workout) => (
    <WorkoutHistoryCard
      key={workout.workoutId}
      workout={workout}
      onPress={({ workoutId }) =>
        workoutId && navigation.navigate('CoachClientWorkout', { clientId, workoutId })
      }
    />
  ));
}
