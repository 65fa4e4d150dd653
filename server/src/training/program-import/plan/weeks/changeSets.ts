import { isDeepStrictEqual } from 'node:util';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { isActivity } from '../../names/isActivity.ts';
import { MEASURES } from '../../values/measures.ts';
import type { Step, WeightChange } from '../../values/readWeightChange.ts';
import type { Target, WrittenSet } from '../../values/WrittenSet.ts';
import { type Entry, has, isMeasured, mergeTargets } from '../Entry.ts';

/** What the smallest pair of usual plates makes. */
const PLATES: Readonly<Record<string, number>> = { KG: 2.5, LB: 5 };
const MOST_RPE = 10;
const LONGEST_HOLD = 120;

/** "At 70%" */
export const isShare = ({ target }: WrittenSet): boolean => String(target['WEIGHT']).endsWith('%');

/** A run or a ride: nobody does it twice for "2 sets each", but everybody a plank or a carry. */
export const isOneWay = ({ sets, group }: Entry): boolean =>
  !group &&
  sets.length === 1 &&
  sets.some(
    (set) =>
      isMeasured(set) && !('DISTANCE:M' in set.target) && !(Number(set.target['DURATION']) <= LONGEST_HOLD),
  );

/** Who is at the limit, or beyond it, stays there. */
const move = (from: number, by: number, limit = by < 0 ? -Infinity : Infinity): number =>
  by < 0 ? Math.min(from, Math.max(from + by, limit)) : Math.max(from, Math.min(from + by, limit));

/** "8-10" becomes "9-11". */
const mapNumbers = (value: number | string, change: (from: number) => number): number | string =>
  typeof value === 'number'
    ? change(value)
    : value.replaceAll(/\d+(?:\.\d+)?/g, (one) => String(change(Number(one))));

function changeValue(
  [key, value]: [string, number | string | null],
  { amount, unit, isAdded, limit }: Step,
  maxKg: number | null | undefined,
): number | string | null {
  const [code, own] = key.split(':');
  if (code !== MEASURES[unit][0] || value === null) return value;
  // "2 min more" are for the bike, and not for a plank of 30 s.
  if (code === 'DURATION' && Number(value) < amount * MEASURES[unit][1]) return value;
  const isShare = String(value).endsWith('%');
  const scale = (size: number) =>
    mapNumbers(value, (from) =>
      Math.max(0, roundTo(move(from, amount * size, limit === undefined ? undefined : limit * size), 2)),
    );
  if (unit === '%' && isShare) return isAdded ? scale(1) : `${amount}%`;
  if (unit === '%') {
    const plates = PLATES[own ?? 'KG'] ?? 1;
    const share = isAdded ? 1 + amount / 100 : amount / 100;
    return Math.round((Number(value) * share) / plates) * plates;
  }
  // 5 kg more are 5 % more of a training maximum of 100 kg.
  if (isShare) return maxKg ? scale((MEASURES[unit][1] / maxKg) * 100) : value;
  const changed = scale(MEASURES[unit][1] / (SIZES[key] ?? 1));
  return code === 'RPE' ? Math.min(MOST_RPE, Number(changed)) : changed;
}

/** How much of the smallest unit is one of what a target counts. */
const SIZES: Readonly<Record<string, number>> = {
  'WEIGHT:LB': MEASURES.LB[1],
  DISTANCE: MEASURES.KM[1],
  'DISTANCE:KM': MEASURES.KM[1],
  'DISTANCE:MI': MEASURES.MI[1],
};

/** So many sets. Further ones, and those left out, are like those that come most often, and not like the easy end of a run. */
function countSets(all: readonly WrittenSet[], count: number): WrittenSet[] {
  const keys = all.map((set) => JSON.stringify(set));
  const countOf = (key: string) => keys.filter((one) => one === key).length;
  const most = Math.max(...keys.map(countOf));
  const last = keys.findLastIndex((key) => countOf(key) === most);
  if (count > all.length) {
    const further = Array.from({ length: count - all.length }, () => all.slice(last, last + 1)).flat();
    return [...all.slice(0, last + 1), ...further, ...all.slice(last + 1)];
  }
  const left = most > 1 ? Math.min(all.length - count, most - 1) : 0;
  return [...all.slice(0, last + 1 - left), ...all.slice(last + 1)].slice(0, count);
}

/** Tells whether there is anything that this changes. */
export function isChanged(entry: Entry, change: WeightChange): boolean {
  const before = JSON.stringify([entry.sets, entry.group?.rounds]);
  const copy = structuredClone(entry);
  changeSets(copy, change);
  return JSON.stringify([copy.sets, copy.group?.rounds]) !== before;
}

/** Does an exercise with other weights, more often or longer. What isn't told stays. Those that take turns get one more round together. */
export function changeSets(entry: Entry, change: WeightChange, beside: readonly Entry[] = [entry]) {
  const { also, rest, rpe, reps, volume, way } = change;
  // Who runs 6 x 400 m and adds one rep runs another 400 m.
  const by: Step | undefined =
    change.by?.unit === 'REPS' && isActivity(entry.exerciseName) ? { ...change.by, unit: 'SETS' } : change.by;
  const all = entry.sets;
  const inRounds = (entry.group?.rounds ?? 1) > 1 && all.length === 1;
  const own = inRounds ? (entry.group?.rounds ?? 1) : all.length;
  const grown = by?.unit === 'SETS' ? move(own, by.amount, by.limit) : own;
  // Nobody does three deadlifts instead of one because the others are three instead of five.
  const told = change.isDeload && change.sets ? Math.min(own, change.sets) : change.sets;
  const runs = all.filter((set, index) => !isDeepStrictEqual(set, all[index - 1]));
  // Half of "6 x 30 m, 4 x 60 m" is half of each.
  const shareOf = (count: number) => Math.ceil(roundTo(count * (volume ?? 1), 2));
  if (volume && runs.length * 2 <= all.length && all.every(isMeasured)) {
    entry.sets = runs.flatMap((run) => {
      const alike = all.filter((set) => isDeepStrictEqual(set, run));
      return alike.slice(0, shareOf(alike.length));
    });
    return;
  }
  const wanted = told ?? (volume ? shareOf(own) : Math.max(1, grown + (change.moreSets ?? 0)));
  const isFirst = beside.find(({ group }) => group === entry.group) === entry;
  if (inRounds && entry.group) entry.group.rounds = isFirst ? wanted : entry.group.rounds;
  else if (!isOneWay(entry)) entry.sets = countSets(all, wanted);
  // Whoever rides 10% more rides for longer.
  const further = by?.unit === '%' && by.isAdded ? 1 + by.amount / 100 : undefined;
  const share = all.length === 1 && !inRounds ? (volume ?? way ?? further) : undefined;
  entry.sets = entry.sets.map((set) => {
    const told: Target = {
      ...(rest && has(set, 'REST') && { REST: rest }),
      ...(change.restBy &&
        has(set, 'REST') && { REST: Math.max(0, Number(set.target['REST']) + change.restBy) }),
      ...(rpe && { RPE: rpe }),
      ...(reps && has(set, 'REPS') && { REPS: reps }),
    };
    const moved = Object.entries(set.target).map(([key, value]): [string, number | string | null] => {
      if (share && key.startsWith('D') && typeof value === 'number')
        return [key, roundWay(key, value * share)];
      return [key, by ? changeValue([key, value], by, entry.trainingMaxKg) : value];
    });
    return { ...set, target: mergeTargets(Object.fromEntries(moved), told) };
  });
  if (also) changeSets(entry, { isDeload: false, by: also });
}

/** Nobody rides for half a minute more. */
const roundWay = (key: string, value: number): number =>
  key === 'DURATION' && value >= 600 ? Math.round(value / 60) * 60 : roundTo(value, 1);
