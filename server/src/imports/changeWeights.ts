import { roundTo } from '@corvanta/shared/src/units/numberText';
import type { ImportedMeasurement } from '@corvanta/shared/src/program-import/CanonicalProgram';
import type { WrittenEntry } from './exerciseLine.ts';

/** What "same, +5 kg" or "deload, 60 %" makes of the week before. */
export interface WeightChange {
  /** A lighter week on purpose. */
  isDeload: boolean;
  by?: { amount: number; unit: 'KG' | 'LB' | '%'; isAdded: boolean };
}

const DELOAD = /\b(?:de-?load|unload|light(?:er)? week|recovery week)\b/i;
const AMOUNT =
  /([+-]|\b(?:add|plus|minus|less|more)\b)?\s*(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?|%)(?:\s*(more|less))?/i;

export function readWeightChange(text: string): WeightChange {
  const [, before = '', number = '', unit = '', after = ''] = AMOUNT.exec(text) ?? [];
  const isDeload = DELOAD.test(text);
  if (!number) return { isDeload };
  const amount = Number(number.replace(',', '.'));
  const isLess = /-|minus|less/i.test(before + after);
  const isAdded = unit !== '%' || Boolean(before || after);
  return {
    isDeload,
    by: {
      amount: isLess ? -amount : amount,
      unit: unit === '%' ? '%' : /^[lp]/i.test(unit) ? 'LB' : 'KG',
      isAdded,
    },
  };
}

/** The exercise with other weights. Repetitions and times stay. */
export function withChangedWeights(entry: WrittenEntry, change: WeightChange): WrittenEntry {
  const sets = (entry.exerciseData ?? []).map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).map((one) => {
      return one.measurementCode === 'WEIGHT' && change.by ? changeWeight(one, change.by) : one;
    }),
  }));
  return {
    ...entry,
    exerciseData: sets,
  };
}

const KG_PER_LB = 0.4536;
/** What the smallest pair of usual plates makes. */
const STEP = { KG: 2.5, LB: 5 };

function changeWeight(
  weight: ImportedMeasurement,
  { amount, unit, isAdded }: NonNullable<WeightChange['by']>,
): ImportedMeasurement {
  const { measurementValue: value, preferredUnit } = weight;
  if (typeof value === 'string' && value.endsWith('%')) {
    if (unit !== '%') return weight;
    return { ...weight, measurementValue: `${isAdded ? Number.parseFloat(value) + amount : amount}%` };
  }
  if (typeof value !== 'number') return weight;
  const own = preferredUnit === 'LB' ? 'LB' : 'KG';
  if (unit === '%') {
    const share = isAdded ? 1 + amount / 100 : amount / 100;
    return { ...weight, measurementValue: Math.round((value * share) / STEP[own]) * STEP[own] };
  }
  const added = unit === own ? amount : own === 'KG' ? amount * KG_PER_LB : amount / KG_PER_LB;
  return { ...weight, measurementValue: Math.max(0, roundTo(value + added, 2)) };
}
