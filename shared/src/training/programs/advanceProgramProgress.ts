import type { Workout } from '../workout/Workout.ts';
import type { ProgramProgress } from './ProgramProgress.ts';
import {
  getNextActionableDay,
  getOrderedProgramDays,
  getProgramDayOrdinal,
  getProgramDayOrdinalFromWorkoutInfo,
  getUsableWorkoutId,
  isActionableProgramDay,
  type OrderedDay,
} from './programDays.ts';
import { resolveProgramDetailData } from './programRecords.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

const cursorOf = ({ lastCompletedDay }: ProgramProgress) => Math.max(0, lastCompletedDay ?? 0);

/** The day to train next: the one that the record names, else the first one that lies ahead. */
export function resolveProgramProgressNextWorkout(
  progress: ProgramProgress,
  program: WorkoutProgram | null | undefined = progress.workoutProgram,
): Workout | null {
  const days = getOrderedProgramDays(program);
  const next = progress.nextWorkout ?? null;
  const wantedId = getUsableWorkoutId(next?.workoutId) || getUsableWorkoutId(progress.nextWorkoutId);
  if (wantedId) {
    return days.find(({ day }) => getUsableWorkoutId(day.workoutId) === wantedId)?.day ?? next;
  }
  const sameDay =
    next?.weekNumber && next.dayNumber
      ? days.find(({ day }) => day.weekNumber === next.weekNumber && day.dayNumber === next.dayNumber)
      : undefined;
  return (sameDay ?? getNextActionableDay(days, cursorOf(progress)))?.day ?? next;
}

export interface FinishedProgramDay {
  progress: ProgramProgress;
  program?: WorkoutProgram | null | undefined;
  completedAtIso: string;
  completedDayNumber?: number | null | undefined;
  completedWeekNumber?: number | null | undefined;
  /** Absent when the logs could not be read. */
  completedDayIds?: ReadonlySet<string> | undefined;
}

/**
 * The progress after a finished workout, or null if the program has no days. Days before it that weren't done count
 * as skipped.
 */
export function advanceProgramProgressAfterWorkout({
  progress,
  program = progress.workoutProgram,
  completedAtIso,
  completedDayNumber,
  completedWeekNumber,
  completedDayIds,
}: FinishedProgramDay): ProgramProgress | null {
  const days = getOrderedProgramDays(program);
  if (!program || days.length === 0) return null;
  const ordinal =
    getProgramDayOrdinalFromWorkoutInfo(days, completedWeekNumber, completedDayNumber) ??
    getNextActionableDay(days, cursorOf(progress))?.ordinal ??
    0;
  const finishedId = getUsableWorkoutId(days[ordinal - 1]?.day.workoutId);
  const knownIds = [...(progress.completedDayIds ?? []), ...(completedDayIds ?? [])];
  const doneIds = new Set([...knownIds, finishedId].filter(Boolean));
  // An older record may know how many days were done, and not which.
  const atLeast = knownIds.length > 0 ? 0 : (progress.totalWorkoutsCompleted ?? 0) + 1;
  return {
    ...withCursor(progress, program, days, advanceCursor(days, cursorOf(progress), ordinal)),
    completedDayIds: [...doneIds],
    lastCompletedWorkoutAt: completedAtIso,
    totalWorkoutsCompleted: Math.max(doneIds.size, atLeast),
  };
}

/** The progress in a program that its author has changed since. The person's place in it stays. */
export function renewProgramProgress(
  progress: ProgramProgress,
  program: WorkoutProgram | null | undefined,
): ProgramProgress {
  const { workoutProgram } = progress;
  if (
    !program?.programWeeks?.length ||
    resolveProgramDetailData(workoutProgram, program) === workoutProgram
  ) {
    return progress;
  }
  const days = getOrderedProgramDays(program);
  return withCursor(progress, program, days, advanceCursor(days, cursorOf(progress), 0));
}

/** The progress of a person who begins a program now. */
export function beginProgram(
  program: WorkoutProgram & { workoutProgramId: string },
  started: Pick<ProgramProgress, 'creatorProfileId' | 'programTimeOff'> & { startedAt: string },
): ProgramProgress {
  const days = getOrderedProgramDays(program);
  const progress: ProgramProgress = {
    workoutProgramId: program.workoutProgramId,
    ...started,
    completedDayIds: [],
    totalWorkoutsCompleted: 0,
    isRolloverMode: false,
  };
  return withCursor(progress, program, days, advanceCursor(days, 0, 0));
}

export interface SkippedProgramDay {
  progress: ProgramProgress;
  program?: WorkoutProgram | null | undefined;
  workoutId?: string | null | undefined;
  /** Wins over the workout, which a day may lack. */
  dayOrdinal?: number | null | undefined;
}

/** The progress after skipping this day, or null if the program doesn't have it. */
export function skipProgramDay({
  progress,
  program = progress.workoutProgram,
  workoutId,
  dayOrdinal,
}: SkippedProgramDay): ProgramProgress | null {
  const days = getOrderedProgramDays(program);
  const ordinal = dayOrdinal ?? getProgramDayOrdinal(program, workoutId);
  if (!program || !ordinal || ordinal < 1 || ordinal > days.length) return null;
  return withCursor(progress, program, days, advanceCursor(days, cursorOf(progress), ordinal));
}

/** Moves past the day and the rest days after it, and never back. */
function advanceCursor(days: readonly OrderedDay[], cursor: number, ordinal: number): number {
  let position = Math.min(days.length, Math.max(cursor, ordinal));
  while (position < days.length && !isActionableProgramDay(days[position]?.day)) position += 1;
  return position;
}

/** The record with the program's day at this ordinal behind the person. */
function withCursor(
  progress: ProgramProgress,
  workoutProgram: WorkoutProgram,
  days: readonly OrderedDay[],
  lastCompletedDay: number,
): ProgramProgress {
  const { nextWorkout: _day, nextWorkoutType: _type, ...others } = progress;
  const next = getNextActionableDay(days, lastCompletedDay)?.day;
  const isAhead = ({ day, ordinal }: OrderedDay) => ordinal > lastCompletedDay && isActionableProgramDay(day);
  return {
    ...others,
    workoutProgram,
    lastCompletedDay,
    remainingWorkouts: days.filter(isAhead).length,
    remainingDays: Math.max(0, days.length - lastCompletedDay),
    nextWorkoutId: next?.workoutId ?? null,
    ...(next && { nextWorkout: next, nextWorkoutType: next.programDayType ?? 'Workout' }),
  };
}
