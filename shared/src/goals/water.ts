import { type Phrase, phrase } from '../localization/phrase.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import type { GoalInstance } from './GoalInstance.ts';

export const ML_PER_FLOZ = 29.5735;
export const WATER_STEP_ML = 250;
export const DEFAULT_WATER_GOAL_GLASSES = 8;
export const DEFAULT_WATER_GOAL_ML = 2000;
export const WATER_ACCENT = '#3B9DF5';

/** Amounts are stored in whole millilitres, so eight ounces may come back a little short. */
const ROUNDING_ML = 0.6;

export const waterGlassMl = (system: MeasurementSystem) =>
  system === 'imperial' ? 8 * ML_PER_FLOZ : WATER_STEP_ML;

export const waterGlassesFromMl = (ml: number, system: MeasurementSystem) =>
  Math.max(0, Math.floor((ml + ROUNDING_ML) / waterGlassMl(system)));

export function waterAmountLabel(ml: number, system: MeasurementSystem): Phrase {
  const amount = Math.max(0, ml);
  return system === 'imperial'
    ? phrase('{amount} oz', { amount: Math.round(amount / ML_PER_FLOZ).toLocaleString() })
    : phrase('{amount} ml', { amount: Math.round(amount).toLocaleString() });
}

type MaybeWater = Pick<GoalInstance, 'measurementType' | 'iconValue' | 'name'>;

export const isWaterGoal = ({ measurementType, iconValue, name }: MaybeWater) =>
  (measurementType === 'GOAL_COUNT' || measurementType === 'COUNTER') &&
  (iconValue === 'water' || /\bwater\b/i.test(name));

export const waterGoalGlasses = ({ target }: Pick<GoalInstance, 'target'>) =>
  typeof target === 'number' && Number.isFinite(target) && target > 0
    ? Math.round(target)
    : DEFAULT_WATER_GOAL_GLASSES;
