import { numberText, roundTo } from '../../units/numberText.ts';
import { findMeasurement } from '../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import {
  type ComparisonItem,
  type ComparisonThemeFlag,
  MOBILE_COMPARISON_ITEMS,
} from './comparisonItems.table.ts';

export interface ComparisonEntry {
  item: ComparisonItem;
  /** Picks the card's colours, and stays when other entries are hidden. */
  themeIndex: number;
}

const ENTRIES: readonly ComparisonEntry[] = MOBILE_COMPARISON_ITEMS.map((item, themeIndex) => ({
  item,
  themeIndex,
}));

/** Objects of a hidden mode show while it is on. */
export const getVisibleComparisonEntries = (flags: Partial<Record<ComparisonThemeFlag, boolean>>) =>
  ENTRIES.filter(({ item: { themeFlag } }) => !themeFlag || flags[themeFlag] === true);

/** The card to open on: one of those that the mass makes at least one whole of. */
export function getInitialComparisonEntryIndex(
  entries: readonly ComparisonEntry[],
  massKg: number,
  random: () => number = Math.random,
): number {
  const indexes = entries.map((_, index) => index);
  const whole = indexes.filter((index) => (entries[index]?.item.weight ?? 0) <= massKg);
  const candidates = whole.length > 0 ? whole : indexes;
  return candidates[Math.floor(random() * candidates.length)] ?? 0;
}

const FRACTIONS: readonly (readonly [value: number, text: string])[] = [
  [1 / 3, '0.33'],
  [2 / 3, '0.67'],
  [1 / 6, '0.17'],
  [5 / 6, '0.83'],
  [1 / 7, '0.14'],
  [2 / 7, '0.29'],
  [3 / 7, '0.43'],
  [4 / 7, '0.57'],
  [5 / 7, '0.71'],
  [6 / 7, '0.86'],
];

/** How many of an object something makes: whole ones, and parts only of the first. */
export function formatWorkoutComparisonCount(count: number): string {
  const text = (value: number, maximumFractionDigits: number) =>
    numberText(value, { minimumFractionDigits: 0, maximumFractionDigits, useGrouping: true });
  if (count >= 1) return text(Math.floor(roundTo(count, 6)), 0);
  const fraction = FRACTIONS.find(([value]) => Math.abs(count - value) <= 0.001);
  if (fraction) return fraction[1];
  return text(count, Math.abs(count - roundTo(count, 2)) <= 0.0001 ? 2 : 3);
}

/** What stands beside a number that `formatWorkoutComparisonCount` has written. */
export const comparisonName = ({ name, one }: ComparisonItem, count: string) => (count === '1' ? one : name);

const numericValue = (set: ExerciseSet, code: string) => {
  const value = findMeasurement(set, code)?.measurementValue;
  return typeof value === 'number' && Number.isFinite(value) ? value : 0;
};

/** The distance of a workout. For treadmills it is speed multiplied by time, otherwise the logged distance. */
export function computeWorkoutDistanceKm(entries: readonly WorkoutDataEntry[] | null | undefined): number {
  const sets = (entries ?? []).flatMap(({ exerciseData }) => exerciseData ?? []);
  const paced = sets
    .map((set) => numericValue(set, 'SPEED') * numericValue(set, 'DURATION'))
    .filter((one) => one > 0);
  if (paced.length > 0) return paced.reduce((sum, one) => sum + one, 0) / 3600;
  return sets.reduce((sum, set) => sum + numericValue(set, 'DISTANCE'), 0);
}

/** The mean speed of the sets that tell both how far and how long they went. */
export function computeWorkoutSpeedKmh(entries: readonly WorkoutDataEntry[] | null | undefined): number {
  const timed = (entries ?? []).map((entry) => ({
    ...entry,
    exerciseData: (entry.exerciseData ?? []).filter(
      (set) =>
        numericValue(set, 'DURATION') > 0 &&
        (numericValue(set, 'SPEED') > 0 || numericValue(set, 'DISTANCE') > 0),
    ),
  }));
  const seconds = timed
    .flatMap(({ exerciseData }) => exerciseData)
    .reduce((sum, set) => sum + numericValue(set, 'DURATION'), 0);
  return seconds > 0 ? (computeWorkoutDistanceKm(timed) / seconds) * 3600 : 0;
}

const MIN_COMPARISON_COUNT = 2;
const MAX_COMPARISON_COUNT = 5000;
const MIN_FALLBACK_COUNT = 0.1;

export interface VolumeComparisonPick {
  item: ComparisonItem;
  count: number;
  countLabel: string;
}

/**
 * The objects whose number for this volume is easy to imagine, the fewest first. If there are none, the nearest one.
 */
export function getVolumeComparisonPicks(
  volumeKg: number,
  items: readonly ComparisonItem[],
): VolumeComparisonPick[] {
  if (!Number.isFinite(volumeKg) || volumeKg <= 0) return [];
  const picks = items
    .filter(({ weight }) => Number.isFinite(weight) && weight > 0)
    .map((item) => ({ item, count: volumeKg / item.weight }))
    .sort((a, b) => a.count - b.count || (a.item.name < b.item.name ? -1 : 1))
    .map((pick) => ({ ...pick, countLabel: formatWorkoutComparisonCount(pick.count) }));
  const comfortable = picks.filter(({ count }) => distanceFromComfort(count) === 0);
  if (comfortable.length > 0) return comfortable;
  const [nearest] = picks
    .filter(({ count }) => count >= MIN_FALLBACK_COUNT)
    .toSorted((a, b) => distanceFromComfort(a.count) - distanceFromComfort(b.count));
  return nearest ? [nearest] : [];
}

function distanceFromComfort(count: number): number {
  if (count < MIN_COMPARISON_COUNT) return Math.log(MIN_COMPARISON_COUNT / count);
  return count > MAX_COMPARISON_COUNT ? Math.log(count / MAX_COMPARISON_COUNT) : 0;
}
