import { isEmptyValue } from '../../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';

/**
 * A workout that was changed elsewhere, with what the person had logged in it. The changed list decides which exercises
 * and sets there are, and what is planned; what was entered and ticked wins wherever both have the set.
 */
export function mergeAiEditedExercises(
  current: readonly WorkoutDataEntry[],
  edited: readonly WorkoutDataEntry[],
): WorkoutDataEntry[] {
  const waiting = new Map<string, WorkoutDataEntry[]>();
  for (const entry of current) {
    const code = entry.exerciseCode?.toUpperCase();
    if (code) waiting.set(code, [...(waiting.get(code) ?? []), entry]);
  }
  return edited.map((entry) => {
    const met = waiting.get(entry.exerciseCode?.toUpperCase() ?? '')?.shift();
    return met?.exerciseData?.length && entry.exerciseData?.length
      ? { ...entry, exerciseData: mergeSets(met.exerciseData, entry.exerciseData) }
      : entry;
  });
}

const numberOf = (set: ExerciseSet, index: number) => set.setNumber ?? index + 1;

function mergeSets(own: readonly ExerciseSet[], edited: readonly ExerciseSet[]): ExerciseSet[] {
  const byNumber = new Map(own.map((set, index) => [numberOf(set, index), set]));
  return edited.map((set, index) => {
    const logged = byNumber.get(numberOf(set, index));
    return logged ? mergeSet(logged, set) : set;
  });
}

function mergeSet(own: ExerciseSet, edited: ExerciseSet): ExerciseSet {
  const entered = (own.setMeasurements ?? []).filter((one) => !isEmptyValue(one.measurementValue));
  const planned = edited.setMeasurements ?? [];
  const codes = new Set(planned.map((one) => one.measurementCode));
  const setType = own.setType ?? edited.setType;
  const setCompleted = own.setCompleted ?? edited.setCompleted;
  const isDropsetStart = own.isDropsetStart ?? edited.isDropsetStart;
  return {
    ...edited,
    ...(setType !== undefined && { setType }),
    ...(setCompleted !== undefined && { setCompleted }),
    ...(isDropsetStart !== undefined && { isDropsetStart }),
    setMeasurements: [
      ...planned.map((one) => {
        const value = entered.find((logged) => logged.measurementCode === one.measurementCode);
        return value ? { ...one, measurementValue: value.measurementValue ?? null } : one;
      }),
      ...entered.filter((one) => !codes.has(one.measurementCode)).map((one) => ({ ...one })),
    ],
  };
}
