import { getOrderedProgramDays, getUsableWorkoutId, isActionableProgramDay } from './programDays.ts';
import type { ProgramProgress } from './ProgramProgress.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

/** "passive" days ask for nothing. */
export type ProgramDayState = 'passive' | 'completed' | 'skipped' | 'upcoming';

/** The state of each day that has a workout, by the workout's id. */
export function getProgramDayStates(
  progress: ProgramProgress | null | undefined,
  program: WorkoutProgram | null | undefined,
  alsoCompleted: Iterable<string> = [],
): Map<string, ProgramDayState> {
  const cursor = progress?.lastCompletedDay ?? 0;
  const completed = new Set([...(progress?.completedDayIds ?? []).map(getUsableWorkoutId), ...alsoCompleted]);
  const states = new Map<string, ProgramDayState>();
  for (const { day, ordinal } of getOrderedProgramDays(program)) {
    const id = getUsableWorkoutId(day.workoutId);
    if (!id) continue;
    if (!isActionableProgramDay(day)) states.set(id, 'passive');
    else if (completed.has(id)) states.set(id, 'completed');
    else states.set(id, ordinal <= cursor ? 'skipped' : 'upcoming');
  }
  return states;
}
