import { persistProgramProgressAfterWorkoutCompletion } from '@corvanta/shared/src/training/programs/persistProgramProgress';
import { completedProgramDayIds } from '@corvanta/shared/src/training/programs/programDays';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { optional } from '#/db/optional';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { getWorkoutProgramInfoFromWorkout } from '../programInfo';
import { readProgramOf } from '../readProgramOf';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const MOST_LOGS = 1000;

/** A finished program day brings the person's program forward. */
export async function advanceProgram(finished: Workout): Promise<void> {
  const info = getWorkoutProgramInfoFromWorkout(finished);
  if (!info) return;
  const all = await optional.queryLocalProgramProgress();
  const progress = all.find((one) => one.workoutProgramId === info.programId);
  // A finish that was cut short is followed again at the next start.
  if (!progress || progress.lastCompletedWorkoutAt === finished.workoutLogEndedAt) return;
  const program = await readProgramOf(progress);
  const logs = await optional
    .queryLocalWorkoutsDetailed?.({
      includeTemplates: false,
      onlyCompleted: true,
      workoutProgramId: info.programId,
      limit: MOST_LOGS,
    })
    .catch(reportUnexpected);
  await persistProgramProgressAfterWorkoutCompletion(
    {
      progress,
      program,
      completedAtIso: finished.workoutLogEndedAt ?? new Date().toISOString(),
      completedDayNumber: info.dayNumber,
      completedWeekNumber: info.weekNumber,
      completedDayIds:
        logs &&
        completedProgramDayIds(
          program,
          logs.map(({ workout }) => workout),
          progress.startedAt,
        ),
    },
    { ...optional, syncDatabase: async () => requestDeferredDatabaseSync() },
  );
}
