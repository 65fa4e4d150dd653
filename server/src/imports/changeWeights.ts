import { roundTo } from '@corvanta/shared/src/units/numberText';
import type {
  ImportedEntry,
  ImportedMeasurement,
} from '@corvanta/shared/src/program-import/CanonicalProgram';

/** What "same, +5 kg" or "deload, 60 %" makes of the week before. */
export interface WeightChange {
  /** A lighter week on purpose. */
  isDeload: boolean;
  by?: { amount: number; unit: 'KG' | 'LB' | '%'; isAdded: boolean };
}

const DELOAD = /\b(?:de-?load|unload|light(?:er)? week|recovery week)\b/i;
const AMOUNT =
  /([+-]|\b(?:add|plus|minus|less|more)\b)?\s*(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?|%)(?:\s*(more|less|heavier|lighter))?/i;

export function readWeightChange(text: string): WeightChange {
  const [, before = '', number = '', unit = '', after = ''] = AMOUNT.exec(text) ?? [];
  const isDeload = DELOAD.test(text);
  if (!number) return { isDeload };
  const amount = Number(number.replace(',', '.'));
  const isLess = /-|minus|less|lighter/i.test(before + after);
  const isAdded = unit !== '%' || Boolean(before || after);
  return {
    isDeload,
    by: {
      amount: isLess ? -amount : amount,
      unit: toUnit(unit),
      isAdded,
    },
  };
}

const NUMBER_AND_UNIT = String.raw`(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?|%)`;
/** "+2.5 kg each week" and "add 5 lb every session", which is no weight to begin with. */
export const STEP_EACH_TIME = new RegExp(
  String.raw`(?:(?:\+|\b(?:add|increase(?:\s+by)?|up)\b)\s*${NUMBER_AND_UNIT}?|\b${NUMBER_AND_UNIT})\s*(?:(?:more\s*)?(?:each|per|every|a|/)\s*(week|wk|session|workout|time)|(weekly))\b`,
  'i',
);

/** What the exercise's notes add to its weights from week to week. */
export function readWeeklyStep(notes: string, weightUnit: 'KG' | 'LB'): WeightChange | undefined {
  const [, signed, signedUnit, plain, plainUnit, each, weekly] = STEP_EACH_TIME.exec(notes) ?? [];
  const amount = Number((signed ?? plain ?? '').replace(',', '.'));
  if (!amount || !(weekly ?? /^w(?:ee)?k/i.test(each ?? ''))) return undefined;
  const unit = signedUnit ?? plainUnit;
  return { isDeload: false, by: { amount, unit: unit ? toUnit(unit) : weightUnit, isAdded: true } };
}

const toUnit = (written: string) => (written === '%' ? '%' : /^[lp]/i.test(written) ? 'LB' : 'KG');

/** The exercise with other weights. Repetitions and times stay. */
export function withChangedWeights<Entry extends Pick<ImportedEntry, 'exerciseData'>>(
  entry: Entry,
  change: WeightChange,
): Entry {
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
