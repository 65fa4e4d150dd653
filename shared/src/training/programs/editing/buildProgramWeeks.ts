import { findMeasurement, readNumber } from '../../measurements/measurementValue.ts';
import { currentLoad } from '../../progression/derivedLoads.ts';
import { type LoadSteps, loadAbove, loadAtMost, nearestLoad } from '../../progression/loadSteps.ts';
import { DELOAD_SHARE } from '../../progression/planWeightedSets.ts';
import { progressionAdditionalData } from '../../progression/progressionEntry.ts';
import { readShare, toShareText } from '../../progression/trainingMaxShares.ts';
import { followsLift, withPrescription } from '../../progression/writeTargets.ts';
import { roundTo } from '../../../units/numberText.ts';
import { withTarget } from '../../workout/sets/editSets.ts';
import { withOrderedSets } from '../../workout/sets/cellLocks.ts';
import type { ExerciseSet, MeasurementValue, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../../workout/Workout.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';
import { copyWeek, numberWeeks } from './changeWeeks.ts';

export const SHORTEST_PROGRAM = 2;
export const LONGEST_PROGRAM = 104;
export const USUAL_DELOAD = 4;

interface BuildRequest {
  weeks: readonly ProgramWeek[];
  /** How many weeks the program is to have. */
  length: number;
  /** Every so many weeks one is lighter. 0 for none. */
  deloadEvery: number;
  /** By how much an exercise gets heavier at a time. */
  stepsOf: (entry: WorkoutDataEntry) => LoadSteps;
  createId: () => string;
}

/** All weeks from the first: what follows a rule gets heavier, everything else is copied as it is written. */
export function buildProgramWeeks({
  weeks: [first],
  length,
  deloadEvery,
  stepsOf,
  createId,
}: BuildRequest): ProgramWeek[] {
  if (!first) return [];
  let rises = 0;
  const copies = Array.from({ length: length - 1 }, (_none, index) => {
    const isDeload = deloadEvery > 0 && (index + 2) % deloadEvery === 0;
    if (!isDeload) rises += 1;
    const change = (entry: WorkoutDataEntry) =>
      isDeload ? toLighter(raised(entry, rises, stepsOf), stepsOf) : raised(entry, rises, stepsOf);
    const week = copyWeek(first, createId, (day): Workout => ({
      ...day,
      ...(day.workoutData && { workoutData: day.workoutData.map(change) }),
    }));
    return isDeload ? { ...week, weekTitle: 'Deload' } : week;
  });
  return numberWeeks([first, ...copies]);
}

const PERCENT_STEP = 0.025;
const MOST_PERCENT = 1;

/** An exercise after so many steps up. */
function raised(entry: WorkoutDataEntry, steps: number, stepsOf: BuildRequest['stepsOf']): WorkoutDataEntry {
  const { prescription } = progressionAdditionalData(entry);
  if (prescription?.rule === 'percentTrainingMax' && prescription.trainingMaxPercents) {
    return withShares(entry, (share) =>
      Math.max(share, Math.min(MOST_PERCENT, roundTo(share + steps * PERCENT_STEP, 3))),
    );
  }
  if (prescription?.rule !== 'linear') return entry;
  const loads = stepsOf(entry);
  return withLoads(entry, loads, (kilograms) => {
    let load = kilograms;
    for (let step = 0; step < steps; step += 1) load = loadAbove(load, loads);
    return load;
  });
}

/** Half of the working sets, with less weight. Progression doesn't count them. */
function toLighter(entry: WorkoutDataEntry, stepsOf: BuildRequest['stepsOf']): WorkoutDataEntry {
  const loads = stepsOf(entry);
  const lighter = withShares(
    withLoads(entry, loads, (kilograms) => loadAtMost(kilograms * DELOAD_SHARE, loads) || kilograms),
    (share) => roundTo(share * DELOAD_SHARE, 3),
  );
  const sets = lighter.exerciseData ?? [];
  const working = sets.filter((set) => !followsLift(set));
  const kept = new Set(working.slice(0, Math.ceil(working.length / 2)));
  return withPrescription(
    withOrderedSets(
      lighter,
      sets.filter((set) => followsLift(set) || kept.has(set)),
    ),
    { ...progressionAdditionalData(lighter).prescription, deload: true },
  );
}

/** Changes the shares of the training maximum. Drop sets with a share of their own change like the last working set. */
function withShares(entry: WorkoutDataEntry, change: (share: number) => number): WorkoutDataEntry {
  const { prescription } = progressionAdditionalData(entry);
  const shares = prescription?.trainingMaxPercents;
  if (!shares?.length) return entry;
  const trainingMaxPercents = shares.map(change);
  const growth = (trainingMaxPercents.at(-1) ?? 1) / (shares.at(-1) ?? 1);
  const changed = mapWeights(entry, (set, weight) => {
    const share = followsLift(set) && set.setType !== 'warmup' ? readShare(weight) : null;
    return share === null ? weight : toShareText(roundTo(share * growth, 3));
  });
  return withPrescription(changed, { ...prescription, trainingMaxPercents });
}

/**
 * Changes the planned weights. Drop sets change by the same share as the working set that they follow, warm-ups only
 * where they would be heavier than the work.
 */
function withLoads(
  entry: WorkoutDataEntry,
  steps: LoadSteps,
  change: (kilograms: number) => number,
): WorkoutDataEntry {
  const heaviest = Math.max(
    ...(entry.exerciseData ?? []).map((set) => (followsLift(set) ? 0 : change(currentLoad(set) ?? 0))),
  );
  let growth = 1;
  return mapWeights(entry, (set, weight) => {
    const kilograms = readNumber(weight);
    if (!kilograms) return weight;
    if (set.setType === 'warmup') return heaviest && kilograms > heaviest ? change(kilograms) : weight;
    if (followsLift(set)) return growth === 1 ? weight : nearestLoad(kilograms * growth, steps) || kilograms;
    const changed = change(kilograms);
    growth = changed / kilograms;
    return changed;
  });
}

const mapWeights = (
  entry: WorkoutDataEntry,
  change: (set: ExerciseSet, weight: MeasurementValue) => MeasurementValue,
): WorkoutDataEntry => ({
  ...entry,
  ...(entry.exerciseData && {
    exerciseData: entry.exerciseData.map((set) => {
      const weight = findMeasurement(set, 'WEIGHT');
      const planned = weight?.measurementValue ?? weight?.measurementPlaceholder ?? null;
      const changed = change(set, planned);
      return changed === planned ? set : withTarget(set, 'WEIGHT', changed);
    }),
  }),
});
