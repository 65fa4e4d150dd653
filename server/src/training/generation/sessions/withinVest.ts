import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { convertGymLbsToKg } from '@corvanta/shared/src/units/pounds';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';

const WEIGHT = String.raw`(\d{1,2}) ?(kg|kilos?|lbs?|pounds?)`;
/** "A 10 kg vest", "weight vest, 20 lb" */
const VEST = new RegExp(
  String.raw`\b${WEIGHT} (?:weight(?:ed)? )?vest\b|\bvest,? (?:of |with )?${WEIGHT}`,
  'i',
);
const ADDED = 'BODYWEIGHT_PLUS_WEIGHT';

/** Nobody hangs more on themselves than their vest weighs. */
export function withinVest(entry: WorkoutDataEntry, prompt: string): WorkoutDataEntry {
  const [, before, unitBefore, behind, unitBehind = ''] = VEST.exec(prompt) ?? [];
  const told = Number(before ?? behind);
  if (!(told > 0)) return entry;
  const vestKg = /^(?:lb|pound)/i.test(unitBefore ?? unitBehind) ? convertGymLbsToKg(told) : told;
  return {
    ...entry,
    exerciseData: (entry.exerciseData ?? []).map((set) =>
      Number(findMeasurement(set, ADDED)?.measurementPlaceholder) > vestKg
        ? withTarget(set, ADDED, vestKg)
        : set,
    ),
  };
}
