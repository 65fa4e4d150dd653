import { persistProgramProgressAfterWorkoutCompletion } from '@corvanta/shared/src/programs/persistProgramProgress';
import { completedProgramDayIds } from '@corvanta/shared/src/programs/programDays';
import { resolveProgramDetailData } from '@corvanta/shared/src/programs/programRecords';
import type { ProgramProgress } from '@corvanta/shared/src/programs/ProgramProgress';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { optional } from '#/db/optional';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { getWorkoutProgramInfoFromWorkout } from '../programInfo';

const MOST_LOGS = 1000;

/** A finished program day brings the person's program forward. */
export async function advanceProgram(finished: Workout): Promise<void> {
  const info = getWorkoutProgramInfoFromWorkout(finished);
  if (!info) return;
  const all = await optional.queryLocalProgramProgress();
  const progress = all.find((one) => one.workoutProgramId === info.programId);
  // A finish that was cut short is followed again at the next start.
  if (!progress || progress.lastCompletedWorkoutAt === finished.workoutLogEndedAt) return;
  const program = await programOf(progress);
  const logs = await optional
    .queryLocalWorkoutsDetailed?.({
      includeTemplates: false,
      onlyCompleted: true,
      workoutProgramId: info.programId,
      limit: MOST_LOGS,
    })
    .catch(() => undefined);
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

/** Progress records may name their program without its weeks, or as it was before its author changed it. */
async function programOf({ workoutProgram, workoutProgramId }: ProgramProgress) {
  const stored = await optional.getLocalWorkoutProgramById(workoutProgramId).catch(() => null);
  return workoutProgram?.programWeeks?.length
    ? resolveProgramDetailData(workoutProgram, stored)
    : (stored ?? workoutProgram);
}
