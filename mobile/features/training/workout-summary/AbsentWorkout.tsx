import type { ReactNode } from 'react';
import { EmptyState } from '#/components/kit/EmptyState';
import { useLocalWorkoutRow } from '#/hooks/records/useLocalWorkoutRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useShowTrainHistory } from '#/shell/navigation/useShowTrainHistory';

interface AbsentWorkoutProps {
  workoutId: string;
  /** The page around it has no button of its own that leads on. */
  hasAction?: boolean;
  /** Shown while the workout may still come. */
  children: ReactNode;
}

/** In the place of a workout that the device doesn't have: one that is being read, or that was deleted. */
export function AbsentWorkout({ workoutId, hasAction = true, children }: AbsentWorkoutProps) {
  const { t } = useLocalization();
  const { isAwaited } = useLocalWorkoutRow(workoutId);
  const showHistory = useShowTrainHistory();
  if (isAwaited) return children;
  return (
    <EmptyState
      icon="barbell-outline"
      title={t('This workout is gone')}
      message={t('It may have been deleted on another device.')}
      {...(hasAction && { actionLabel: t('Show my history'), onAction: showHistory })}
    />
  );
}
