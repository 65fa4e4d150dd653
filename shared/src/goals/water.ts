import { type Phrase, phrase } from '../localization/phrase.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import { roundTo, wholeText } from '../units/numberText.ts';
import type { GoalInstance } from './GoalInstance.ts';

export const ML_PER_FLOZ = 29.5735;
export const WATER_STEP_ML = 250;
export const WATER_ACCENT = '#3B9DF5';

/** Amounts are stored in whole millilitres, so eight ounces may come back a little short. */
const ROUNDING_ML = 0.6;

export const waterGlassMl = (system: MeasurementSystem) =>
  system === 'imperial' ? 8 * ML_PER_FLOZ : WATER_STEP_ML;

export const waterGlassesFromMl = (ml: number, system: MeasurementSystem) =>
  Math.max(0, Math.floor((ml + ROUNDING_ML) / waterGlassMl(system)));

/** Units that say how much water it is. The small ones are counted whole. */
const VOLUMES: readonly (readonly [words: RegExp, millilitres: number])[] = [
  [/^(ml|millilit(er|re)s?|mililitros?|cc)$/i, 1],
  [/^(cl|centilit(er|re)s?|centilitros?)$/i, 10],
  [/^(fl\.? ?oz|oz|(fluid )?ounces?|onzas?)$/i, ML_PER_FLOZ],
  [/^(dl|decilit(er|re)s?|decilitros?)$/i, 100],
  [/^(pt|pints?|pintas?)$/i, 16 * ML_PER_FLOZ],
  [/^(qt|quarts?|cuartos?)$/i, 32 * ML_PER_FLOZ],
  [/^(lt?s?|lit(er|re|ro)s?)$/i, 1000],
  [/^(gal|gallons?|galón|galon|galones)$/i, 128 * ML_PER_FLOZ],
];
const SMALL_ML = 50;

type Unit = Pick<GoalInstance, 'unit'>;

const findVolume = ({ unit }: Unit) => {
  const word = unit?.trim().replace(/\.$/, '') ?? '';
  return VOLUMES.find(([words]) => words.test(word))?.[1];
};

/** Millilitres in one of what a water goal counts: a glass, unless its unit is a volume. */
export const waterUnitMl = (goal: Unit, system: MeasurementSystem) =>
  findVolume(goal) ?? waterGlassMl(system);

/** What a day's water comes to in a water goal: whole glasses, or its own unit. */
export function waterInGoal(goal: Unit, ml: number, system: MeasurementSystem): number {
  const size = findVolume(goal);
  return size ? roundTo(Math.max(0, ml) / size, size < SMALL_ML ? 0 : 2) : waterGlassesFromMl(ml, system);
}

export function waterAmountLabel(ml: number, system: MeasurementSystem): Phrase {
  const amount = Math.max(0, ml);
  return system === 'imperial'
    ? phrase('{amount} oz', { amount: wholeText(amount / ML_PER_FLOZ) })
    : phrase('{amount} ml', { amount: wholeText(amount) });
}

type MaybeWater = Pick<GoalInstance, 'measurementType' | 'iconValue' | 'name'>;

export const isWaterGoal = ({ measurementType, iconValue, name }: MaybeWater) =>
  (measurementType === 'GOAL_COUNT' || measurementType === 'COUNTER') &&
  (iconValue === 'water' || /\bwater\b/i.test(name));

/** What one press adds to a counted goal: a glass of water in the goal's unit, and one of anything else. */
export const goalStep = (goal: MaybeWater & Unit, system: MeasurementSystem): number =>
  isWaterGoal(goal) ? waterInGoal(goal, waterGlassMl(system), system) : 1;
