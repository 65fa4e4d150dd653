import { getNetExerciseCount } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { reporter } from '#/lib/reporting/reporter';
import type { ReportLevel } from '#/platform/crash-reporter/crashReport';
import type { LocalSyncStatus } from '../syncTypes';
import { parsePayload, type WorkoutRow } from './workoutRow';

export const breadcrumbWorkoutMutation = (
  message: string,
  data: Record<string, unknown>,
  level: ReportLevel = 'info',
) => reporter.addBreadcrumb({ category: 'workout.mutation', message, data, level });

/** What a pull did with a deletion from the server. */
export function breadcrumbWorkoutTombstone(
  action: 'applied' | 'kept',
  row: WorkoutRow,
  syncStatus: LocalSyncStatus,
): void {
  const { workoutId, workoutType, workoutLogEndedAt } = row;
  const isOpen = workoutType === 'Log' && workoutLogEndedAt === 0;
  const workout = parsePayload(row);
  reporter.addBreadcrumb({
    category: 'workout.tombstone',
    message: `pulled_delete ${action} for ${workoutType} ${workoutId}`,
    level: action === 'applied' && isOpen ? 'warning' : 'info',
    data: {
      action,
      source: 'pulled_delete',
      workoutId,
      workoutType,
      syncStatus,
      isActiveLog: isOpen,
      workoutLogEndedAt,
      exerciseCount: workout && getNetExerciseCount(workout.workoutData),
    },
  });
}
