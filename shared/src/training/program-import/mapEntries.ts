import type { ImportedDay, ImportedEntry, ImportedWeek } from './CanonicalProgram.ts';

/** The same weeks with every entry changed. */
export const mapEntries = (
  weeks: readonly ImportedWeek[],
  change: (entry: ImportedEntry, day: ImportedDay, week: ImportedWeek) => ImportedEntry,
): ImportedWeek[] =>
  weeks.map((week) => ({
    ...week,
    workoutProgramDays: (week.workoutProgramDays ?? []).map((day) => ({
      ...day,
      workoutData: (day.workoutData ?? []).map((entry) => change(entry, day, week)),
    })),
  }));
