import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { CanonicalProgram, ImportedDay, ImportedEntry } from './CanonicalProgram.ts';
import { toMatchItemId } from './exerciseMatches.ts';
import { toPlanEntry } from './settleTargets.ts';

/** Weeks in which the same is done, as they are looked at before a program is made of them. */
export interface ReviewedWeeks {
  from: number;
  to: number;
  title: string | null;
  days: ReviewedDay[];
}

export interface ReviewedDay {
  dayNumber: number;
  title: string;
  /** What was read there and is no exercise. */
  notes: string | null;
  exercises: ReviewedExercise[];
}

export interface ReviewedExercise {
  /** The item that stands for it among the exercises that are looked up. */
  itemId: string;
  /** The same for the first of several exercises to choose from. */
  firstOptionId: string;
  name: string;
  /** Of the superset or circuit that it's part of. */
  groupName: string | null;
  notes: string | null;
  tempo: string | null;
  /** With what its sets aim for. */
  entry: WorkoutDataEntry;
}

/** The days on which something is done. Weeks that are alike stand together. */
export function reviewPlan({ programWeeks }: CanonicalProgram): ReviewedWeeks[] {
  const reviewed: (ReviewedWeeks & { text: string })[] = [];
  for (const [index, { weekNumber, weekTitle = null, workoutProgramDays }] of programWeeks.entries()) {
    const number = weekNumber ?? index + 1;
    const busy = (workoutProgramDays ?? []).filter((day) => day.workoutData?.length);
    const text = JSON.stringify([weekTitle, busy.map(({ weekNumber: _week, ...day }) => day)]);
    const last = reviewed.at(-1);
    if (last?.text === text) last.to = number;
    else {
      const days = busy.map((day) => reviewDay(day, weekNumber ?? null));
      reviewed.push({ from: number, to: number, title: weekTitle, days, text });
    }
  }
  return reviewed.map(({ text: _text, ...weeks }) => weeks);
}

const reviewDay = (
  { dayNumber, workoutTitle, workoutDescription, workoutData }: ImportedDay,
  weekNumber: number | null,
): ReviewedDay => ({
  dayNumber: dayNumber ?? 1,
  title: workoutTitle ?? '',
  notes: workoutDescription ?? null,
  exercises: (workoutData ?? []).map((entry: ImportedEntry) => {
    const row = { weekNumber, dayNumber: dayNumber ?? null, exerciseOrder: entry.exerciseOrder };
    return {
      itemId: toMatchItemId(row),
      firstOptionId: toMatchItemId(row, 'choice-option'),
      name: entry.exerciseName ?? '',
      groupName: entry.exerciseGroupName ?? null,
      notes: entry.exerciseNotes ?? null,
      tempo: entry.exerciseTempo ?? null,
      entry: toPlanEntry(entry),
    };
  }),
});
