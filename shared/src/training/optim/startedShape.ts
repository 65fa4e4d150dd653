/*
 * Adds up what a workout's entries planned: sets, repetitions, seconds and a projected length in
 * minutes. The counts and sums work on one flat list of sets, while the time estimate goes entry
 * by entry, since it matters where an exercise ends. It first leaves out the rest after each
 * exercise's last set, and `finalRestExcess` then gives back the part that outlasts a transition.
 */
import { readNumber } from '../measurements/measurementValue.ts';
import { roundTo } from '../../units/numberText.ts';
import { groupBy } from '../../utils/groupBy.ts';
import type { ExerciseSet, MeasurementValue, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isWarmupSet } from '../workout/sets/isWarmupSet.ts';
import { findAnyMeasurement } from './readSet.ts';

type Entries = readonly WorkoutDataEntry[];

/** What a made workout asked for, in numbers, to hold against what was done. */
export interface OptimStartedShape {
  exerciseCount: number;
  plannedSetCount: number;
  repWorkingSetCount: number;
  warmupSetCount: number;
  timedSetCount: number;
  plannedTimedSeconds: number;
  plannedRestSeconds: number;
  plannedRepCount: number;
  plannedRepWorkingCount: number;
  guidedProjectedMinutes: number;
}

export const TIME_CODES = ['DURATION', 'HOLD_DURATION'];
const SECONDS_PER_REP = 3;
const TRANSITION_SECONDS = 30;

export const setsOf = (entries: Entries): ExerciseSet[] =>
  entries.flatMap(({ exerciseData }) => exerciseData ?? []);

/** Only positive numbers count; a range such as "8-12" is none. */
const toAmount = (value: MeasurementValue | undefined) => Math.max(0, readNumber(value) ?? 0);

/**
 * The placeholder goes before the value, so a logged value doesn't change the plan while a
 * placeholder is there. A placeholder that is a range gives 0 and doesn't fall back to the value.
 */
function plannedAmount(set: ExerciseSet, codes: readonly string[]): number {
  const cell = findAnyMeasurement(set, codes);
  return toAmount(cell?.measurementPlaceholder ?? cell?.measurementValue);
}

export const loggedAmount = (set: ExerciseSet, codes: readonly string[]) =>
  toAmount(findAnyMeasurement(set, codes)?.measurementValue);

/**
 * Rounds the total, not the parts: 0.4 and 0.4 make 1.
 */
export const sumOf = (sets: readonly ExerciseSet[], amount: (set: ExerciseSet) => number) =>
  Math.round(sets.reduce((sum, set) => sum + amount(set), 0));

const isTimedSet = (set: ExerciseSet) => findAnyMeasurement(set, TIME_CODES) !== undefined;

export const isRepWorkingSet = (set: ExerciseSet) =>
  !isWarmupSet(set) &&
  findAnyMeasurement(set, ['REPS']) !== undefined &&
  !findAnyMeasurement(set, [...TIME_CODES, 'DISTANCE']);

export function buildOptimStartedShape(entries: Entries): OptimStartedShape {
  const sets = setsOf(entries);
  // Sums over `sets` include the warm-ups, those over `working` don't: 10 warm-up and 30 other
  // repetitions give 40 and 30.
  const working = sets.filter((set) => !isWarmupSet(set));
  const reps = (set: ExerciseSet) => plannedAmount(set, ['REPS']);
  return {
    exerciseCount: entries.length,
    plannedSetCount: sets.length,
    repWorkingSetCount: sets.filter(isRepWorkingSet).length,
    warmupSetCount: sets.length - working.length,
    timedSetCount: sets.filter(isTimedSet).length,
    plannedTimedSeconds: sumOf(sets, (set) => plannedAmount(set, TIME_CODES)),
    plannedRestSeconds: sumOf(sets, (set) => plannedAmount(set, ['REST'])),
    plannedRepCount: sumOf(sets, reps),
    plannedRepWorkingCount: sumOf(working, reps),
    guidedProjectedMinutes: estimateOptimStartedGuidedMinutes(entries),
  };
}

const lastRest = ({ exerciseData }: WorkoutDataEntry) => {
  const last = exerciseData?.at(-1);
  return last ? plannedAmount(last, ['REST']) : 0;
};

/** How long the workout takes when its timers run to their end. */
export function estimateOptimStartedGuidedMinutes(entries: Entries): number {
  // A planned time wins over repetitions, so a set with both isn't counted twice. Three sets of 10
  // repetitions with 60 s of rest make 90 + 180 - 60 = 210 s, and with one transition 4 minutes.
  const work = (set: ExerciseSet) =>
    plannedAmount(set, TIME_CODES) || plannedAmount(set, ['REPS']) * SECONDS_PER_REP;
  const seconds = entries.reduce(
    (total, entry) =>
      (entry.exerciseData ?? []).reduce((sum, set) => sum + work(set) + plannedAmount(set, ['REST']), total) -
      lastRest(entry),
    0,
  );
  const base = roundTo((seconds + TRANSITION_SECONDS * entries.length) / 60, 1);
  return roundTo(base + finalRestExcess(entries) / 60, 1);
}

/** The rest after an exercise's last set counts as far as it is longer than the way to the next one. */
function finalRestExcess(entries: Entries): number {
  const members = new Set<WorkoutDataEntry>();
  const finals = new Set<WorkoutDataEntry>();
  for (const [key, group] of groupBy(entries, groupKey)) {
    // Entries without a group share the key null and are skipped here. So is a group with any set
    // that has no planned time: its members then count like single exercises.
    if (key === null || group.length < 2 || !group.every(isTimedThroughout)) continue;
    for (const entry of group) members.add(entry);
    const final = key.includes('CIRCUIT') ? group.at(-1) : lastOfLongest(group);
    if (final) finals.add(final);
  }
  const last = entries.at(-1);
  // No exercise follows the last one, so its rest adds nothing. If it is in a timed group, that
  // group has named its final member already.
  if (last && !members.has(last)) finals.add(last);
  return entries
    .filter((entry) => !finals.has(entry))
    .reduce((sum, entry) => sum + Math.max(0, lastRest(entry) - TRANSITION_SECONDS), 0);
}

function groupKey({ exerciseGroupId, exerciseGroupType }: WorkoutDataEntry): string | null {
  // The type is part of the key, so a superset and a circuit with the same id stay apart.
  const type = exerciseGroupType?.toUpperCase() ?? '';
  const isGroup = typeof exerciseGroupId === 'number' && /SUPERSET|CIRCUIT/.test(type);
  return isGroup ? `${type}:${exerciseGroupId}` : null;
}

/**
 * `every` is true for an empty list, so the length is checked first.
 */
const isTimedThroughout = ({ exerciseData }: WorkoutDataEntry) =>
  Boolean(exerciseData?.length) && (exerciseData ?? []).every((set) => plannedAmount(set, TIME_CODES) > 0);

/**
 * Of members with 3, 4 and 4 sets it is the third, since the search runs from the end.
 */
function lastOfLongest(group: readonly WorkoutDataEntry[]) {
  const most = Math.max(...group.map(({ exerciseData }) => exerciseData?.length ?? 0));
  return group.findLast(({ exerciseData }) => exerciseData?.length === most);
}
