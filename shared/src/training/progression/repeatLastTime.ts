import { findMeasurement } from '../measurements/measurementValue.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import { applyHistoryTargets } from '../workout/historyTargets.ts';
import { isSameEachTime } from '../workout/isAgainstClock.ts';
import { exerciseSessions, withChosenCode } from './performanceHistory.ts';
import type { ProgressionContext } from './ProgressionContext.ts';
import { isLockedCell, progressionAdditionalData } from './progressionEntry.ts';
import { withPlanned } from './withPlanned.ts';

/** Plans the sets of the last time once more. What the plan's author wrote for this day stays. */
export function repeatLastTime(entry: WorkoutDataEntry, context: ProgressionContext): WorkoutDataEntry {
  const chosen = withChosenCode(entry);
  const last = exerciseSessions(chosen, context).find(({ isPlannedDeload }) => !isPlannedDeload);
  const { prescription, progressionLocks: locks } = progressionAdditionalData(entry);
  const isWritten =
    isSameEachTime(entry) ||
    prescription?.rule === 'fixed' ||
    prescription?.deload ||
    (prescription?.rule === 'percentTrainingMax' &&
      context.trainingMaxesKg?.[normalizeCode(chosen.exerciseCode)] !== undefined);
  if (!last || isWritten) return entry;
  const sets = entry.exerciseData ?? [];
  const repeated = applyHistoryTargets(sets, last.entry.exerciseData ?? []);
  return {
    ...entry,
    exerciseData: repeated.map((set, index) => {
      const before = sets[index];
      const weight = before && findMeasurement(before, 'WEIGHT');
      return weight && isLockedCell(locks, before, 'WEIGHT')
        ? withPlanned(set, { WEIGHT: weight.measurementPlaceholder ?? null })
        : set;
    }),
  };
}
