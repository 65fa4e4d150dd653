import { withPrescription } from '../../progression/writeTargets.ts';
import { currentLoad } from '../../progression/derivedLoads.ts';
import { type ProgressionHistoryItem, progressionHistory } from '../../progression/performanceHistory.ts';
import { estimatedMax, isUsableRecord } from '../../progression/performanceModel.ts';
import { plannedRange } from '../../progression/planRepRange.ts';
import { progressionAdditionalData } from '../../progression/progressionEntry.ts';
import { isProgressionSet } from '../../progression/progressionSets.ts';
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { progressionExerciseKey } from '../progression/exerciseKey.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';

/** What is this much above the person's maximum was written for somebody stronger. */
const TOO_MUCH = 1.1;

/**
 * A program that was written for many, as one person gets it. Its weights hold for whoever can lift them: a lift that begins
 * far above what this person has lifted goes by that instead.
 */
export function releaseHeavyLifts(
  weeks: readonly ProgramWeek[],
  history: readonly ProgressionHistoryItem[],
  now: number,
): ProgramWeek[] {
  const isTooHeavy = (entry: WorkoutDataEntry) => {
    const known = progressionHistory(entry, { history, now }).filter((record) => isUsableRecord(record, now));
    const written = (entry.exerciseData ?? []).filter(isProgressionSet).map((set) => {
      const [reps] = plannedRange(set) ?? [1];
      return estimatedMax({ weightKg: currentLoad(set) ?? 0, reps });
    });
    const knownKg = Math.max(...known.map((record) => estimatedMax(record)));
    return known.length > 0 && Math.max(...written) > TOO_MUCH * knownKg;
  };
  /** Decided on the lift's first day: later weeks lead up to more. */
  const isReleased = new Map<string | null, boolean>();
  const release = (entry: WorkoutDataEntry) => {
    const { rule, ...others } = progressionAdditionalData(entry).prescription ?? {};
    if (rule !== 'fixed') return entry;
    const key = progressionExerciseKey(entry);
    if (!isReleased.has(key)) isReleased.set(key, isTooHeavy(entry));
    return isReleased.get(key) ? withPrescription(entry, others) : entry;
  };
  return weeks.map((week) => ({
    ...week,
    workoutProgramDays: (week.workoutProgramDays ?? []).map((day) => ({
      ...day,
      workoutData: (day.workoutData ?? []).map(release),
    })),
  }));
}
