/*
 * Takes the weights of an import through the form that plans use and back again. Each entry
 * becomes a plan entry with its rule and held weights, then all weeks pass together through
 * holdWrittenWeights, and the outcome is copied onto the import. The way back goes by position of
 * week, day, entry and set, so no step in between may drop or reorder any of them. Only the
 * additional data and the WEIGHT values are taken over; the rest of the import stays as it was.
 */
import { findMeasurement, isEmptyValue } from '../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { holdWrittenWeights } from '../programs/editing/holdWrittenWeights.ts';
import type { ProgramWeek } from '../programs/WorkoutProgram.ts';
import { progressionAdditionalData } from '../progression/progressionEntry.ts';
import { isProgressionSet } from '../progression/progressionSets.ts';
import { readShare, withStoredShares } from '../progression/trainingMaxShares.ts';
import { followsLift, withPrescription, withWeightHeld } from '../progression/writeTargets.ts';
import { setCellLock } from '../workout/sets/cellLocks.ts';
import type { CanonicalProgram, ImportedEntry } from './CanonicalProgram.ts';

/**
 * Matches anywhere in a week's title and in any case: "Deload", "Week 4 de-load", "Semana de
 * descarga". "De load" with a space does not match.
 */
const DELOAD = /de-?load|descarga/i;

/**
 * Lets what the plan's author wrote hold: weights that change from week to week, percentages of the training maximum, and
 * the weights of warm-ups and drop sets.
 */
export function settleTargets(program: CanonicalProgram): CanonicalProgram {
  // One call gets all the weeks, because weights that change from week to week show only when
  // weeks are seen side by side. Missing days or entries become empty lists, which keeps the
  // positions for the lookup below.
  const weeks = holdWrittenWeights(
    program.programWeeks.map(({ weekTitle, workoutProgramDays }): ProgramWeek => ({
      workoutProgramDays: (workoutProgramDays ?? []).map(({ dayNumber = null, workoutData }) => ({
        dayNumber,
        workoutData: (workoutData ?? []).map((entry) => toWritten(entry, DELOAD.test(weekTitle ?? ''))),
      })),
    })),
  );
  return {
    ...program,
    programWeeks: program.programWeeks.map((week, weekIndex) => ({
      ...week,
      workoutProgramDays: (week.workoutProgramDays ?? []).map((day, dayIndex) => {
        const written = weeks[weekIndex]?.workoutProgramDays?.[dayIndex]?.workoutData;
        return {
          ...day,
          workoutData: (day.workoutData ?? []).map((entry, index) => withWritten(entry, written?.[index])),
        };
      }),
    })),
  };
}

/** An imported exercise as plans write it. Imports have targets as values. */
export const toPlanEntry = ({
  exerciseCode,
  exerciseData,
  additionalData,
}: ImportedEntry): WorkoutDataEntry => ({
  ...(exerciseCode && { exerciseCode }),
  additionalData: additionalData ?? {},
  exerciseData: (exerciseData ?? []).map(({ setNumber, setType, setMeasurements }): ExerciseSet => ({
    setNumber,
    setType: (setType ?? null) as ExerciseSet['setType'] & null,
    setMeasurements: (setMeasurements ?? []).map(({ measurementCode, measurementValue = null }) => ({
      measurementCode,
      measurementPlaceholder: measurementValue,
    })),
  })),
});

function toWritten(imported: ImportedEntry, isDeload: boolean): WorkoutDataEntry {
  const entry = toPlanEntry(imported);
  const sets = entry.exerciseData ?? [];
  // Sets that follow the lift have no say in the rule; they are still held further down.
  const weights = sets.filter((set) => !followsLift(set)).map((set) => findMeasurement(set, 'WEIGHT'));
  const hasShares = weights.some((weight) => readShare(weight?.measurementPlaceholder) !== null);
  const hasWeights = weights.some((weight) => !isEmptyValue(weight?.measurementPlaceholder));
  const { prescription } = progressionAdditionalData(entry);
  // One share is enough for the percentage rule, even beside plain weights. "fixed" is set only in
  // a deload week that has weights but no shares, and a deload week without weights gets just the
  // flag. The old prescription is spread first, so its other settings survive.
  const ruled =
    hasShares || isDeload
      ? withPrescription(entry, {
          ...prescription,
          ...(hasShares ? { rule: 'percentTrainingMax' } : hasWeights ? { rule: 'fixed' } : {}),
          ...(isDeload && { deload: true }),
        })
      : entry;
  // The rule and the stored shares come first, and each hold then builds on the entry that the one
  // before returned. A set without a number is held as set 0.
  const held = sets.reduce(
    (one, { setNumber = 0 }) => withWeightHeld(one, setNumber),
    withStoredShares(ruled),
  );
  // Passes the sets as they were written, since the weights in the held entry have already been
  // through withStoredShares and the next step must tell shares from plain weights.
  return hasShares ? withOthersHeld(held, sets) : held;
}

/** Beside percentages, "1x5 @ 100 kg" keeps its weight, and that of "1x1 @ RPE 7" is for the day to tell. */
function withOthersHeld(entry: WorkoutDataEntry, written: readonly ExerciseSet[]): WorkoutDataEntry {
  return written.filter(isProgressionSet).reduce((held, set) => {
    const weight = findMeasurement(set, 'WEIGHT')?.measurementPlaceholder;
    // An empty weight beside an RPE is locked while empty. With neither weight nor RPE, the set is
    // left alone, and so is one whose weight reads as a share.
    const isOpen = isEmptyValue(weight) && !isEmptyValue(findMeasurement(set, 'RPE')?.measurementPlaceholder);
    const isInKilos = !isEmptyValue(weight) && readShare(weight) === null;
    return isOpen || isInKilos ? setCellLock(held, set.setNumber ?? 0, 'WEIGHT', true) : held;
  }, entry);
}

function withWritten(entry: ImportedEntry, written: WorkoutDataEntry | undefined): ImportedEntry {
  // toPlanEntry fills in an empty object where there was no additional data, so an empty one means
  // that nothing was settled. The import then keeps its own weights.
  if (!written?.additionalData || Object.keys(written.additionalData).length === 0) return entry;
  return {
    ...entry,
    additionalData: written.additionalData,
    exerciseData: (entry.exerciseData ?? []).map((set, index) => {
      // Sets are paired by index, not by number. Where the written set or its weight is missing,
      // the imported weight becomes null; other measurements pass through untouched.
      const target = written.exerciseData?.[index];
      return {
        ...set,
        setMeasurements: (set.setMeasurements ?? []).map((one) =>
          one.measurementCode === 'WEIGHT'
            ? {
                ...one,
                measurementValue:
                  (target && findMeasurement(target, 'WEIGHT')?.measurementPlaceholder) ?? null,
              }
            : one,
        ),
      };
    }),
  };
}
