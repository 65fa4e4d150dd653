import type {
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
} from '@corvanta/shared/src/program-import/CanonicalProgram';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { isOneWay, MEASURES } from '../values/measures.ts';
import type { Step, WeightChange } from '../values/readWeightChange.ts';

/** The exercise with other weights. Repetitions and times stay. */
export function withChangedWeights<
  Entry extends Pick<ImportedEntry, 'exerciseData' | 'trainingMaxKg' | 'exerciseGroupType'>,
>(entry: Entry, change: WeightChange): Entry {
  const all = entry.exerciseData ?? [];
  const grown =
    change.by?.unit === 'SETS' ? moveUntil(all.length, change.by.amount, change.by.limit) : all.length;
  const count = isOneWay(entry)
    ? 1
    : (change.sets ??
      (change.volume
        ? Math.ceil(roundTo(all.length * change.volume, 2))
        : Math.max(1, grown + (change.moreSets ?? 0))));
  const kept = all.length > 0 ? withSets(all, count) : [];
  const left = all.length === 1 ? (change.volume ?? change.way) : undefined;
  const sets = kept.map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).map((one) => {
      if (change.rest && one.measurementCode === 'REST') return { ...one, measurementValue: change.rest };
      if (change.rpe && one.measurementCode === 'RPE') return { ...one, measurementValue: change.rpe };
      if (change.reps && one.measurementCode === 'REPS') return { ...one, measurementValue: change.reps };
      if (left && one.measurementCode?.startsWith('D') && typeof one.measurementValue === 'number')
        return { ...one, measurementValue: roundWay(one, one.measurementValue * left) };
      if (!change.by || one.measurementCode !== MEASURES[change.by.unit][0]) return one;
      return isWeight(one)
        ? changeWeight(one, toShare(change.by, one, entry.trainingMaxKg))
        : changeAim(one, change.by);
    }),
  }));
  const changed = { ...entry, exerciseData: sets };
  return change.also ? withChangedWeights(changed, { isDeload: false, by: change.also }) : changed;
}

/** So many sets. Further ones, and those left out, are like those that come most often, and not like the easy end of a run. */
function withSets(all: readonly ImportedSet[], count: number): ImportedSet[] {
  const keys = all.map(({ setType, setMeasurements }) => JSON.stringify([setType, setMeasurements]));
  const countOf = (key: string) => keys.filter((one) => one === key).length;
  const most = Math.max(...keys.map(countOf));
  const last = keys.findLastIndex((key) => countOf(key) === most);
  if (count <= all.length) {
    const left = most > 1 ? Math.min(all.length - count, most - 1) : 0;
    return [...all.slice(0, last + 1 - left), ...all.slice(last + 1)].slice(0, count);
  }
  const further = Array.from({ length: count - all.length }, () => all.slice(last, last + 1)).flat();
  return [...all.slice(0, last + 1), ...further, ...all.slice(last + 1)];
}

/** Nobody rides for half a minute more. */
const roundWay = ({ measurementCode }: ImportedMeasurement, value: number): number =>
  measurementCode === 'DURATION' && value >= 600 ? Math.round(value / 60) * 60 : roundTo(value, 1);

/** 5 kg more are 5 % more of a training maximum of 100 kg. */
function toShare(
  by: Step,
  { measurementValue: value }: ImportedMeasurement,
  trainingMaxKg: number | null | undefined,
): Step {
  if (by.unit === '%' || !trainingMaxKg || !String(value).endsWith('%')) return by;
  const toPercent = (amount: number) => roundTo(((amount * MEASURES[by.unit][1]) / trainingMaxKg) * 100, 1);
  return {
    amount: toPercent(by.amount),
    unit: '%',
    isAdded: true,
    limit: by.limit === undefined ? undefined : toPercent(by.limit),
  };
}

export const isWeight = ({ measurementCode }: ImportedMeasurement) => measurementCode === 'WEIGHT';

const MOST_RPE = 10;

/** Further, longer or more often: "8-10" becomes "9-11". */
function changeAim(aim: ImportedMeasurement, { amount, unit, limit }: Step): ImportedMeasurement {
  const { measurementCode, measurementValue: value, preferredUnit } = aim;
  const own =
    measurementCode === 'DISTANCE'
      ? MEASURES[preferredUnit === 'M' || preferredUnit === 'MI' ? preferredUnit : 'KM'][1]
      : 1;
  const size = MEASURES[unit][1] / own;
  const end = limit === undefined ? undefined : limit * size;
  const most = measurementCode === 'RPE' ? MOST_RPE : Infinity;
  const change = (from: number) =>
    Math.min(most, Math.max(0, roundTo(moveUntil(from, amount * size, end), 2)));
  if (typeof value === 'number') return { ...aim, measurementValue: change(value) };
  if (typeof value !== 'string') return aim;
  return { ...aim, measurementValue: value.replaceAll(/\d+/g, (count) => String(change(Number(count)))) };
}

/** Who is at the limit, or beyond it, stays there. */
function moveUntil(from: number, by: number, limit = by < 0 ? -Infinity : Infinity): number {
  return by < 0 ? Math.min(from, Math.max(from + by, limit)) : Math.max(from, Math.min(from + by, limit));
}

/** What the smallest pair of usual plates makes. */
const STEP = { KG: 2.5, LB: 5 };

export function changeWeight(
  weight: ImportedMeasurement,
  { amount, unit, isAdded, limit }: Step,
): ImportedMeasurement {
  const { measurementValue: value, preferredUnit } = weight;
  if (typeof value === 'string' && value.startsWith('-')) return weight;
  if (typeof value === 'string' && value.endsWith('%')) {
    if (unit !== '%') return weight;
    const share = isAdded ? moveUntil(Number.parseFloat(value), amount, limit) : amount;
    return { ...weight, measurementValue: `${share}%` };
  }
  if (typeof value !== 'number') return weight;
  const own = preferredUnit === 'LB' ? 'LB' : 'KG';
  if (unit === '%') {
    const share = isAdded ? 1 + amount / 100 : amount / 100;
    return { ...weight, measurementValue: Math.round((value * share) / STEP[own]) * STEP[own] };
  }
  const size = MEASURES[unit][1] / MEASURES[own][1];
  const end = limit === undefined ? undefined : limit * size;
  return { ...weight, measurementValue: Math.max(0, roundTo(moveUntil(value, amount * size, end), 2)) };
}
