/*
 * Prepares an import for storage by giving days a kind and converting measured values with a known
 * unit. It works on a clone, so the loops may assign in place without touching the program that
 * was passed in.
 */
import { convertDisplayToStored } from '../measurements/measurementConversion.ts';
import { readNumber } from '../measurements/measurementValue.ts';
import { UNIT_DATA } from '../../units/unitData.table.ts';
import type { CanonicalProgram, ImportedMeasurement } from './CanonicalProgram.ts';
import { cloneProgram } from './cloneProgram.ts';

/** A merged import as programs are stored: values in metric units, and every day of a kind. */
export function toStoredProgram(program: CanonicalProgram): CanonicalProgram {
  const stored = cloneProgram(program);
  for (const week of stored.programWeeks) {
    for (const day of week.workoutProgramDays ?? []) {
      const hasWork = Boolean(day.workoutData?.length);
      // A "Rest" day with entries becomes "Workout", while an "Empty" day without any stays
      // "Empty". Other kinds are kept, and a missing one is decided by whether there are entries.
      if (!day.programDayType || (hasWork && ['Empty', 'Rest'].includes(day.programDayType))) {
        day.programDayType = hasWork ? 'Workout' : 'Rest';
      }
      for (const entry of day.workoutData ?? []) {
        // The template goes through the same conversion as the sets, so both end up in the same
        // units.
        entry.measurementTemplate = entry.measurementTemplate?.map(toStoredValue) ?? null;
        for (const set of entry.exerciseData ?? []) {
          set.setMeasurements = (set.setMeasurements ?? []).map(toStoredValue);
        }
      }
    }
  }
  return stored;
}

/** Sources write pounds and metres. A text such as "8-12" stays. */
function toStoredValue(measurement: ImportedMeasurement): ImportedMeasurement {
  const { measurementCode, measurementValue, preferredUnit } = measurement;
  const unit = preferredUnit ? UNIT_DATA[preferredUnit] : undefined;
  const value = readNumber(measurementValue);
  // Without a known unit or a readable number there is nothing to convert, and the measurement is
  // returned as it is.
  if (!unit || value === null) return measurement;
  const system = preferredUnit === 'LB' ? 'imperial' : 'metric';
  return { ...measurement, measurementValue: convertDisplayToStored(measurementCode, system, value, unit) };
}
