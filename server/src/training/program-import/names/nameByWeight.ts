import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { HEAVIEST_DUMBBELLS } from './createRowNamer.ts';
import { findCalled, needs, withoutGear } from './findCalled.ts';
import { saysGear } from './findGear.ts';
import { listWeights } from './listWeights.ts';

const LIGHTEST_BAR = { KG: 15, LB: 33 };

const weighed = (entry: ImportedEntry) =>
  listWeights(entry).map(({ measurementValue }) => Number(measurementValue));

/** The heaviest bench press of a plan. */
export const findBenched = (entries: readonly ImportedEntry[]): number =>
  Math.max(
    0,
    ...entries.flatMap((entry) =>
      findCalled(entry.exerciseName)?.exerciseName === 'Barbell Bench Press' ? weighed(entry) : [],
    ),
  );

/** Nobody presses a barbell of 6 kg, or dumbbells of 60, and on an incline half of what is benched are dumbbells. */
export function nameByWeight(entry: ImportedEntry, benched = 0): string {
  const name = entry.exerciseName ?? '';
  const found = findCalled(name);
  const weights = listWeights(entry).flatMap(({ measurementValue, preferredUnit }) => {
    const unit = preferredUnit === 'LB' ? 'LB' : 'KG';
    const value = Number(measurementValue);
    return value > 0 ? ({ value, unit } as const) : [];
  });
  if (!found || weights.length === 0 || saysGear(entry) || entry.choiceOptions) return name;
  const findOther = (gear: string) =>
    [found.exerciseName.replace(/barbell|dumbbell/i, gear), `${gear} ${withoutGear(found.exerciseName)}`]
      .map((one) => findCalled(one)?.exerciseName)
      .find((one) => one?.includes(gear));
  const isLight = /incline/i.test(found.exerciseName) && weights.every(({ value }) => 2 * value < benched);
  if (needs(name, 'BARBELL') && (isLight || weights.every(({ value, unit }) => value < LIGHTEST_BAR[unit])))
    return findOther('Dumbbell') ?? name;
  const isHeavy = weights.some(({ value, unit }) => value > HEAVIEST_DUMBBELLS[unit]);
  return needs(name, 'DUMBBELLS') && isHeavy && !entry.isWeightPerSide
    ? (findOther('Barbell') ?? name)
    : name;
}
