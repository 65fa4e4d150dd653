/*
 * Writes a program as indented text: a heading for the weeks, a line for each day and one for each
 * exercise below it. Every week is turned into text first, since comparing these texts decides
 * which neighbours share a heading. Shares are put into their shown form before the sets are
 * written.
 */
import type { ProgramWeek, WorkoutProgram } from '../../programs/WorkoutProgram.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../../workout/Workout.ts';
import { withShownShares } from '../../progression/trainingMaxShares.ts';
import { getExerciseListAdditionalData } from '../../workout/workoutDataTypes.ts';

/** A program as a text that people can check. Weeks that are alike stand together. */
export function outlineProgram({ programTitle, programWeeks }: WorkoutProgram): string {
  const weeks = (programWeeks ?? []).map((week) => ({ week, text: outlineWeek(week) }));
  const lines = weeks.flatMap(({ week, text }, index) => {
    // This week is already covered by the heading of the run before it. Only neighbours fold:
    // texts A, A, B, A give "1-2", "3" and "4".
    if (weeks[index - 1]?.text === text) return [];
    // Counts the alike weeks from here on. -1 means that the run lasts to the end, so at(-1) takes
    // the last week. Titles are not compared, and the heading shows that of the run's first week.
    const length = weeks.slice(index).findIndex((other) => other.text !== text);
    const last = weeks.at(length < 0 ? -1 : index + length - 1)?.week.weekNumber;
    const numbers = last === week.weekNumber ? `${last}` : `${week.weekNumber}-${last}`;
    return [`Week ${numbers}${week.weekTitle ? `: ${week.weekTitle}` : ''}`, text];
  });
  return `${[programTitle, ...lines].join('\n')}\n`;
}

const outlineWeek = ({ workoutProgramDays }: ProgramWeek) =>
  (workoutProgramDays ?? []).map(outlineDay).join('\n');

/**
 * The day type is shown only when it is something other than "Workout"; a missing type counts as
 * "Workout".
 */
const outlineDay = ({ dayNumber, workoutTitle, programDayType, workoutData }: Workout) =>
  [
    `  ${dayNumber} ${workoutTitle}${(programDayType ?? 'Workout') === 'Workout' ? '' : ` (${programDayType})`}`,
    ...(workoutData ?? []).map((entry) => `    ${outlineEntry(entry)}`),
  ].join('\n');

function outlineEntry(stored: WorkoutDataEntry): string {
  const entry = withShownShares(stored);
  const options = getExerciseListAdditionalData(entry)?.exerciseListOptions;
  const name = options?.map(({ exerciseCode }) => exerciseCode).join(' | ') ?? entry.exerciseCode;
  const sets = (entry.exerciseData ?? []).map(outlineSet);
  // Three equal sets become "3x REPS 5". Once one set differs, all are written out in order.
  // Without sets the text is empty and the filter drops it.
  const distinct = [...new Set(sets)];
  return [
    entry.exerciseGroupName && `[${entry.exerciseGroupName}]`,
    name,
    distinct.length === 1 ? `${sets.length}x ${distinct[0]}` : sets.join(', '),
    entry.exerciseTempo && `tempo ${entry.exerciseTempo}`,
    entry.exerciseNotes && `(${entry.exerciseNotes})`,
  ]
    .filter(Boolean)
    .join(' ');
}

/**
 * Measurements without a target are left out. Numbers are rounded to two decimals, so 61.2349
 * reads 61.23, while texts stay as they are.
 */
const outlineSet = ({ setMeasurements, setType }: ExerciseSet) =>
  [
    ...(setMeasurements ?? []).flatMap(({ measurementCode, measurementPlaceholder }) =>
      (measurementPlaceholder ?? null) === null
        ? []
        : `${measurementCode} ${typeof measurementPlaceholder === 'number' ? Math.round(measurementPlaceholder * 100) / 100 : measurementPlaceholder}`,
    ),
    ...(setType ? [setType] : []),
  ].join(' ');
