/*
 * Carries logged values over to an edited list of exercises. Entries meet by exercise code, then
 * their sets by key or number, and what has been met leaves `waiting`, so nothing is used twice.
 * Afterwards the done sets still waiting are added back, while open ones are dropped.
 */
import { isEmptyValue } from '../../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { numberSets } from '../sets/setNumbers.ts';

/**
 * A workout that was changed elsewhere, with what the person had logged in it. The changed list decides which exercises
 * and sets are still to do, and what is planned. Done sets stay, and what was entered wins wherever both have the set.
 */
export function mergeAiEditedExercises(
  current: readonly WorkoutDataEntry[],
  edited: readonly WorkoutDataEntry[],
): WorkoutDataEntry[] {
  const waiting = [...current];
  const merged = edited.map((entry) => {
    const code = codeOf(entry);
    // An entry without a code meets nothing, as `code &&` rejects undefined and an empty text.
    const at = waiting.findIndex((one) => code && codeOf(one) === code);
    const [met] = at < 0 ? [] : waiting.splice(at, 1);
    return met?.exerciseData?.length && entry.exerciseData?.length
      ? { ...entry, exerciseData: mergeSets(met.exerciseData, entry.exerciseData) }
      : entry;
  });
  for (const entry of waiting) {
    // The same key under another code marks a corrected exercise. If the old entry has sets 1 and
    // 2 done and the successor has set 1 done, only set 2 comes back.
    const successor = edited.find(({ entryKey }) => entryKey !== undefined && entryKey === entry.entryKey);
    const corrected = new Set(successor?.exerciseData?.filter(isDone).map(numberOf));
    const exerciseData = (entry.exerciseData ?? []).filter(
      (set, index) => isDone(set) && !corrected.has(numberOf(set, index)),
    );
    if (exerciseData.length > 0) {
      // The index is the entry's place in the current list; `splice` appends when that lies past
      // the end.
      merged.splice(current.indexOf(entry), 0, { ...entry, exerciseData: numberSets(exerciseData) });
    }
  }
  return merged;
}

const codeOf = ({ exerciseCode }: WorkoutDataEntry) => exerciseCode?.toUpperCase();
const isDone = ({ setCompleted }: ExerciseSet) => setCompleted === true;
const numberOf = (set: ExerciseSet, index: number) => set.setNumber ?? index + 1;

function mergeSets(own: readonly ExerciseSet[], edited: readonly ExerciseSet[]): ExerciseSet[] {
  const keys = new Set(edited.map(({ setKey }) => setKey));
  // Numbers are fixed before any set is taken out, so a match doesn't shift the numbers of the
  // rest.
  const waiting = new Map(own.map((set, index) => [set, numberOf(set, index)]));
  const merged = edited.map((set, index) => {
    const number = numberOf(set, index);
    const left = [...waiting.keys()];
    // The key decides first. The number is a fallback that passes over an own set whose key is in
    // the edited list: if a keyless set 1 comes before set x there, it can't take the own x.
    const logged =
      left.find(({ setKey }) => setKey !== undefined && setKey === set.setKey) ??
      left.find((one) => waiting.get(one) === number && !(one.setKey && keys.has(one.setKey)));
    if (!logged) return set;
    waiting.delete(logged);
    return mergeSet(logged, set);
  });
  const others = [...waiting.keys()].filter(isDone);
  return others.length > 0 ? numberSets([...merged, ...others]) : merged;
}

function mergeSet(own: ExerciseSet, edited: ExerciseSet): ExerciseSet {
  const entered = (own.setMeasurements ?? []).filter((one) => !isEmptyValue(one.measurementValue));
  const planned = edited.setMeasurements ?? [];
  const codes = new Set(planned.map((one) => one.measurementCode));
  const setType = own.setType ?? edited.setType;
  const setCompleted = own.setCompleted ?? edited.setCompleted;
  const isDropsetStart = own.isDropsetStart ?? edited.isDropsetStart;
  // A field that neither set has is left out instead of being written as undefined.
  return {
    ...edited,
    ...(setType !== undefined && { setType }),
    ...(setCompleted !== undefined && { setCompleted }),
    ...(isDropsetStart !== undefined && { isDropsetStart }),
    setMeasurements: [
      ...planned.map((one) => {
        // Only the value is taken over: an entered 60 stands beside a planned placeholder of 70.
        const value = entered.find((logged) => logged.measurementCode === one.measurementCode);
        return value ? { ...one, measurementValue: value.measurementValue ?? null } : one;
      }),
      ...entered.filter((one) => !codes.has(one.measurementCode)).map((one) => ({ ...one })),
    ],
  };
}
