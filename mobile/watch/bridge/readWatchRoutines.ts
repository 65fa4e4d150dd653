import { resolveProgramProgressNextWorkout } from '@corvanta/shared/src/training/programs/advanceProgramProgress';
import { activeProgramTimeOff } from '@corvanta/shared/src/training/programs/programTimeOff';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { optional } from '#/db/optional';
import { isNextDayWorkout } from '#/features/training/start-workout/findProgramDay';

/** A wrist has room for so many. */
const MOST_ROUTINES = 20;
const LOGS_READ = 60;

/**
 * What the person may want to start: the next days of their programs, then the workouts that they did last. During a break a
 * program offers none, but one that was begun on the wrist before is still known.
 */
export async function readWatchRoutines({ duringBreaks = false } = {}): Promise<Workout[]> {
  const [days, templates, logs] = await Promise.all([
    readNextDays(duringBreaks),
    optional.queryLocalWorkouts({ includeLogs: false }),
    optional.queryLocalWorkouts({
      includeTemplates: false,
      onlyCompleted: true,
      sortBy: 'workoutLogEndedAt',
      limit: LOGS_READ,
    }),
  ]);
  const lastUsed = logs.flatMap(({ sourceWorkoutId }) => sourceWorkoutId ?? []);
  const rankOf = ({ workoutId = '' }: Workout) => {
    const rank = lastUsed.indexOf(workoutId);
    return rank < 0 ? LOGS_READ : rank;
  };
  return [...days, ...templates.toSorted((a, b) => rankOf(a) - rankOf(b))].slice(0, MOST_ROUTINES);
}

/** Only what the device holds: the watch mustn't wait for the server. */
async function readNextDays(duringBreaks: boolean): Promise<Workout[]> {
  const running = (await optional.queryLocalProgramProgress()).filter(
    (progress) =>
      !progress.programEndDate &&
      isNextDayWorkout(progress) &&
      (duringBreaks || !activeProgramTimeOff(progress.programTimeOff)),
  );
  const days = await Promise.all(
    running.map(async (progress) => {
      const program = await optional.getLocalWorkoutProgramById(progress.workoutProgramId);
      const day = resolveProgramProgressNextWorkout(progress, program);
      const workoutId = day?.workoutId ?? progress.nextWorkoutId;
      if (!workoutId) return [];
      const workout = day?.workoutData?.length ? day : await optional.getLocalWorkoutById(workoutId);
      return workout ? { ...workout, workoutId, workoutProgramId: progress.workoutProgramId } : [];
    }),
  );
  return days.flat();
}
