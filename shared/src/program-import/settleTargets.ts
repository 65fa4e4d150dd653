import { findMeasurement, isEmptyValue } from '../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { holdWrittenWeights } from '../programs/editing/holdWrittenWeights.ts';
import type { ProgramWeek } from '../programs/WorkoutProgram.ts';
import { progressionAdditionalData } from '../progression/progressionEntry.ts';
import { readShare, withStoredShares } from '../progression/trainingMaxShares.ts';
import { followsLift, withPrescription, withWeightHeld } from '../progression/writeTargets.ts';
import type { CanonicalProgram, ImportedEntry } from './CanonicalProgram.ts';

const DELOAD = /de-?load/i;

/**
 * Lets what the plan's author wrote hold: weights that change from week to week, percentages of the training maximum, and
 * the weights of warm-ups and drop sets.
 */
export function settleTargets(program: CanonicalProgram): CanonicalProgram {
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

/** What rules look at. Imports write targets as values, and plans as what is aimed for. */
function toWritten({ exerciseCode, exerciseData, additionalData }: ImportedEntry, isDeload: boolean) {
  const sets = (exerciseData ?? []).map(({ setNumber, setType, setMeasurements }): ExerciseSet => ({
    setNumber,
    setType: (setType ?? null) as ExerciseSet['setType'] & null,
    setMeasurements: (setMeasurements ?? []).map(({ measurementCode, measurementValue = null }) => ({
      measurementCode,
      measurementPlaceholder: measurementValue,
    })),
  }));
  const entry: WorkoutDataEntry = {
    ...(exerciseCode && { exerciseCode }),
    exerciseData: sets,
    additionalData: additionalData ?? {},
  };
  const weights = sets.filter((set) => !followsLift(set)).map((set) => findMeasurement(set, 'WEIGHT'));
  const hasShares = weights.some((weight) => readShare(weight?.measurementPlaceholder) !== null);
  const hasWeights = weights.some((weight) => !isEmptyValue(weight?.measurementPlaceholder));
  const { prescription } = progressionAdditionalData(entry);
  const ruled =
    hasShares || isDeload
      ? withPrescription(entry, {
          ...prescription,
          ...(hasShares ? { rule: 'percentTrainingMax' } : hasWeights ? { rule: 'fixed' } : {}),
          ...(isDeload && { deload: true }),
        })
      : entry;
  return sets.reduce((held, { setNumber = 0 }) => withWeightHeld(held, setNumber), withStoredShares(ruled));
}

function withWritten(entry: ImportedEntry, written: WorkoutDataEntry | undefined): ImportedEntry {
  if (!written?.additionalData || Object.keys(written.additionalData).length === 0) return entry;
  return {
    ...entry,
    additionalData: written.additionalData,
    exerciseData: (entry.exerciseData ?? []).map((set, index) => {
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
