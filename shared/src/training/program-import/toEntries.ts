/*
 * Turns loosely typed import data into workout entries. Group names are replaced by numbers before
 * readWorkout reads the records, and afterwards each set is marked as not done and its values are
 * moved to where targets belong. Anything but a list gives no records, and list items that are no
 * records are dropped.
 */
import { isEmptyValue } from '../measurements/measurementValue.ts';
import type { SetMeasurement, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isRecord } from '../../utils/isRecord.ts';
import { readWorkout } from '../workout/readWorkout.ts';

/** Imports name groups by texts and write targets as values. */
export function toEntries(value: unknown): WorkoutDataEntry[] {
  const groups = new Map<unknown, number>();
  // Numbers follow first appearance: "A", "B", "A" gives 1, 2, 1. An id that is not a text passes
  // unchanged.
  const toGroupId = (name: unknown) => {
    if (typeof name !== 'string') return name;
    if (!groups.has(name)) groups.set(name, groups.size + 1);
    return groups.get(name);
  };
  const records = Array.isArray(value) ? value.filter(isRecord) : [];
  const { workoutData = [] } = readWorkout({
    workoutData: records.map((entry) => ({ ...entry, exerciseGroupId: toGroupId(entry.exerciseGroupId) })),
  });
  return workoutData.map((entry) => ({
    ...entry,
    ...(entry.exerciseData && {
      exerciseData: entry.exerciseData.map((set) => ({
        ...set,
        setCompleted: false,
        setMeasurements: (set.setMeasurements ?? []).map(toTarget),
      })),
    }),
  }));
}

const toTarget = (measurement: SetMeasurement): SetMeasurement => {
  // A written value takes the place of the placeholder, which stays only when the value is empty.
  const { measurementValue, measurementPlaceholder = null } = measurement;
  return {
    ...measurement,
    measurementValue: null,
    measurementPlaceholder: isEmptyValue(measurementValue)
      ? measurementPlaceholder
      : (measurementValue ?? null),
  };
};
