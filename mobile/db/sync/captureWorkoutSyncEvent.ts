/*
 * Passes odd events in a workout's sync to the reporter, and remembers each pair of event and
 * workout so that a repeat stays silent.
 */
import { reporter } from '#/lib/reporting/reporter';
import type { ReportLevel } from '#/platform/crash-reporter/crashReport';

interface WorkoutSyncContext {
  workoutId: string;
  syncStatus?: string;
  [detail: string]: unknown;
}

const MOST_REMEMBERED = 500;
const captured = new Set<string>();

/** Reports something odd about a workout's sync, once for each workout while the app runs. */
export function captureWorkoutSyncEvent(
  event: string,
  level: ReportLevel,
  context: WorkoutSyncContext,
): void {
  const { workoutId, syncStatus } = context;
  const key = `${event}:${workoutId}`;
  if (captured.has(key)) return;
  // This bounds the memory used. Once 500 pairs are held, a new pair is still reported but not
  // remembered, so it can be reported again.
  if (captured.size < MOST_REMEMBERED) captured.add(key);
  reporter.captureMessage(`Workout sync: ${event} (${workoutId})`, {
    level,
    tags: {
      'sync.table': 'workouts',
      'sync.event': event,
      'sync.row_id': workoutId,
      ...(syncStatus && { 'sync.row_status': syncStatus }),
    },
    contexts: { 'sync.workout': { ...context } },
    fingerprint: ['workout-sync', event],
  });
}
