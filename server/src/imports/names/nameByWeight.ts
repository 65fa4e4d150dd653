import type { ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { HEAVIEST_DUMBBELLS } from './createRowNamer.ts';
import { findCalled, withoutGear } from './findCalled.ts';
import { saysGear } from './findGear.ts';
import { listWeights } from './listWeights.ts';

const LIGHTEST_BAR = { KG: 15, LB: 33 };

/** Nobody presses a barbell of 6 kg, or dumbbells of 60. */
export function nameByWeight(entry: ImportedEntry): string {
  const name = entry.exerciseName ?? '';
  const found = findCalled(name);
  const weights = listWeights(entry).flatMap(({ measurementValue, preferredUnit }) => {
    const unit = preferredUnit === 'LB' ? 'LB' : 'KG';
    const value = Number(measurementValue);
    return value > 0 ? ({ value, unit } as const) : [];
  });
  if (!found || weights.length === 0 || saysGear(entry) || entry.choiceOptions) return name;
  const needs = (code: string) =>
    (found.exerciseEquipment?.required ?? []).some((alike) => alike.length === 1 && alike[0] === code);
  const findOther = (gear: string) =>
    [found.exerciseName.replace(/barbell|dumbbell/i, gear), `${gear} ${withoutGear(found.exerciseName)}`]
      .map((one) => findCalled(one)?.exerciseName)
      .find((one) => one?.includes(gear));
  if (needs('BARBELL') && weights.every(({ value, unit }) => value < LIGHTEST_BAR[unit]))
    return findOther('Dumbbell') ?? name;
  const isHeavy = weights.some(({ value, unit }) => value > HEAVIEST_DUMBBELLS[unit]);
  return needs('DUMBBELLS') && isHeavy && !entry.isWeightPerSide ? (findOther('Barbell') ?? name) : name;
}
