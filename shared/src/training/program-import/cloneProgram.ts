/*
 * Copies a program level by level and, in `withPlaces`, gives the copy the numbers and code
 * spelling by which readings are compared. Each clone function fills gaps with null and hands its
 * children to the function for the next level. Fields are listed by name, so one that isn't listed
 * doesn't reach the copy.
 */
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type {
  CanonicalProgram,
  ImportedDay,
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
  ImportedWeek,
} from './CanonicalProgram.ts';

/** A copy that shares nothing with its source, with null for what is missing and a list wherever there may be one. */
export const cloneProgram = (program: CanonicalProgram): CanonicalProgram => ({
  programTitle: program.programTitle,
  programDescription: program.programDescription ?? null,
  programSlug: program.programSlug ?? null,
  author: program.author ?? null,
  className: program.className ?? null,
  totalWeeks: program.totalWeeks,
  totalDays: program.totalDays,
  programWeeks: (program.programWeeks ?? []).map(cloneWeek),
  ...(program.unreadLines && { unreadLines: [...program.unreadLines] }),
});

export const cloneWeek = (week: ImportedWeek): ImportedWeek => ({
  weekTitle: week.weekTitle ?? null,
  weekNumber: week.weekNumber ?? null,
  weekContent: week.weekContent ?? null,
  workoutProgramDays: (week.workoutProgramDays ?? []).map(cloneDay),
});

/**
 * A day without exercises gets an empty list, so null and an empty list look the same afterwards.
 */
export const cloneDay = (day: ImportedDay): ImportedDay => ({
  workoutTitle: day.workoutTitle ?? null,
  workoutDescription: day.workoutDescription ?? null,
  programDayType: day.programDayType ?? null,
  dayNumber: day.dayNumber ?? null,
  weekNumber: day.weekNumber ?? null,
  workoutData: (day.workoutData ?? []).map(cloneEntry),
});

/**
 * Unlike the days of a week, the lists of an entry stay null when they are missing, so that "not
 * given" remains distinct from "empty". `additionalData` can be nested to any depth, hence the
 * structured clone in place of a spread.
 */
export const cloneEntry = (entry: ImportedEntry): ImportedEntry => ({
  exerciseCode: entry.exerciseCode ?? null,
  exerciseName: entry.exerciseName ?? null,
  isWeightPerSide: entry.isWeightPerSide ?? null,
  exerciseNotes: entry.exerciseNotes ?? null,
  exerciseTempo: entry.exerciseTempo ?? null,
  trainingMaxKg: entry.trainingMaxKg ?? null,
  writtenAs: entry.writtenAs ?? null,
  alternateExerciseCodes: entry.alternateExerciseCodes ? [...entry.alternateExerciseCodes] : null,
  alternateExerciseNames: entry.alternateExerciseNames ? [...entry.alternateExerciseNames] : null,
  choiceGroupId: entry.choiceGroupId ?? null,
  choiceGroupName: entry.choiceGroupName ?? null,
  choiceSlotNumber: entry.choiceSlotNumber ?? null,
  choiceSlotLabel: entry.choiceSlotLabel ?? null,
  choiceOptions: entry.choiceOptions?.map(({ name, code }) => ({ name, code: code ?? null })) ?? null,
  measurementTemplate: entry.measurementTemplate?.map(cloneMeasurement) ?? null,
  exerciseData: entry.exerciseData?.map(cloneSet) ?? null,
  exerciseOrder: entry.exerciseOrder,
  exerciseGroupId: entry.exerciseGroupId ?? null,
  exerciseGroupName: entry.exerciseGroupName ?? null,
  exerciseGroupType: entry.exerciseGroupType ?? null,
  workoutDataType: entry.workoutDataType ?? null,
  additionalData: entry.additionalData ? structuredClone(entry.additionalData) : null,
});

export const cloneSet = ({ setNumber, setType, setMeasurements }: ImportedSet): ImportedSet => ({
  setNumber,
  setType: setType ?? null,
  setMeasurements: (setMeasurements ?? []).map(cloneMeasurement),
});

/**
 * Only null and undefined become null: a value of 0 or an empty text is kept.
 */
export const cloneMeasurement = (one: ImportedMeasurement): ImportedMeasurement => ({
  measurementCode: one.measurementCode,
  preferredUnit: one.preferredUnit ?? null,
  measurementValue: one.measurementValue ?? null,
});

/**
 * Changes the measurement it is given, so it may only be used on a copy.
 */
const withPlainCode = (measurement: ImportedMeasurement) => {
  measurement.measurementCode = normalizeCode(measurement.measurementCode);
};

/**
 * Gives every week, day and exercise a number, since two weeks without one would count as the same. Codes are written
 * in one way, so that they can be compared as they stand.
 */
export function withPlaces(program: CanonicalProgram): CanonicalProgram {
  // Everything below writes into this copy, and the caller's program stays untouched.
  const numbered = cloneProgram(program);
  numbered.programWeeks.forEach((week, weekIndex) => {
    // A number from the source is kept, and only a gap takes the position: two weeks without
    // numbers become 1 and 2.
    week.weekNumber ??= weekIndex + 1;
    week.workoutProgramDays?.forEach((day, dayIndex) => {
      day.dayNumber ??= dayIndex + 1;
      // Relies on the week having been numbered just above.
      day.weekNumber ??= week.weekNumber ?? null;
      day.workoutData?.forEach((entry, index) => {
        // Overwritten even where the source gives a number, unlike weeks and days: orders 3 and 7
        // become 1 and 2. Entries of different readings are thus matched by position.
        entry.exerciseOrder = index + 1;
        entry.measurementTemplate?.forEach(withPlainCode);
        entry.exerciseData?.forEach((set, setIndex) => {
          // Sets are renumbered from 1 in the same way, whatever they said before.
          set.setNumber = setIndex + 1;
          set.setMeasurements?.forEach(withPlainCode);
        });
      });
    });
  });
  return numbered;
}
