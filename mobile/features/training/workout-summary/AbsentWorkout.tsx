import type { ReactNode } from 'react';
import { EmptyState } from '#/components/kit/EmptyState';
import { useLocalWorkoutRow } from '#/hooks/useLocalWorkoutRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useShowTrainHistory } from '#/shell/navigation/useShowTrainHistory';

interface AbsentWorkoutProps {
  workoutId: string;
  /** Shown while the workout may still come. */
  children: ReactNode;
}

/** In the place of a workout that the device doesn't have: one that is being read, or that was deleted. */
export function AbsentWorkout({ workoutId, children }: AbsentWorkoutProps) {
  const { t } = useLocalization();
  const { isAwaited } = useLocalWorkoutRow(workoutId);
  const showHistory = useShowTrainHistory();
  if (isAwaited) return children;
  return (
    <EmptyState
      icon="barbell-outline"
      title={t('This workout is gone')}
      message={t('It may have been deleted on another device.')}
      actionLabel={t('Show my history')}
      onAction={showHistory}
    />
  );
}
