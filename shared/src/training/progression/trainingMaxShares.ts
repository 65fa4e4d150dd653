import { findMeasurement, isEmptyValue } from '../measurements/measurementValue.ts';
import type { ExerciseSet, MeasurementValue, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { withTarget } from '../workout/sets/editSets.ts';
import { roundTo } from '../../units/numberText.ts';
import { isLockedCell, progressionAdditionalData } from './progressionEntry.ts';
import { isProgressionSet } from './progressionSets.ts';

/**
 * Weights that are a share of the training maximum. While a plan is written, each stands in its set, as "72.5%", so
 * that it moves with it. In the stored plan those of the working sets are the rule's list.
 */

const SHARE = /^\s*(\d{1,3}(?:[.,]\d+)?)\s*%\s*$/;
const MOST = 1.5;

export const toShareText = (share: number) => `${roundTo(Math.min(MOST, share) * 100, 2)}%`;

/** "72.5%" as 0.725. */
export function readShare(value: MeasurementValue | undefined): number | null {
  const percent = typeof value === 'string' && SHARE.exec(value)?.[1];
  return percent ? Number(percent.replace(',', '.')) / 100 || null : null;
}

const shareOf = (set: ExerciseSet) => readShare(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder);

export const isSharePlanned = (entry: WorkoutDataEntry) =>
  progressionAdditionalData(entry).prescription?.rule === 'percentTrainingMax';

/** The entry with its shares in its sets, to be shown and written. */
export function withShownShares(entry: WorkoutDataEntry): WorkoutDataEntry {
  const { prescription, progressionLocks: locks } = progressionAdditionalData(entry);
  const shares = prescription?.trainingMaxPercents ?? [];
  if (prescription?.rule !== 'percentTrainingMax' || shares.length === 0) return entry;
  let place = 0;
  return {
    ...entry,
    exerciseData: (entry.exerciseData ?? []).map((set) => {
      if (!isProgressionSet(set)) return set;
      const share = shares[place] ?? shares.at(-1) ?? 1;
      place += 1;
      const isWritten = !isEmptyValue(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder);
      return isWritten || isLockedCell(locks, set, 'WEIGHT')
        ? set
        : withTarget(set, 'WEIGHT', toShareText(share));
    }),
  };
}

/** The entry as it is stored. A working set without a share takes that of the one before. */
export function withStoredShares(entry: WorkoutDataEntry): WorkoutDataEntry {
  if (!isSharePlanned(entry)) return entry;
  const sets = entry.exerciseData ?? [];
  const shares = sets.filter(isProgressionSet).map(shareOf);
  const first = shares.find((share) => share !== null) ?? null;
  let last = first;
  const trainingMaxPercents = first === null ? [] : shares.map((share) => (last = share ?? last) ?? first);
  const {
    trainingMaxPercents: _before,
    rule: _rule,
    ...others
  } = progressionAdditionalData(entry).prescription ?? {};
  return {
    ...entry,
    additionalData: {
      ...entry.additionalData,
      // Without a single share it is a lift like any other.
      prescription:
        first === null
          ? others
          : { ...others, rule: 'percentTrainingMax', trainingMaxPercents: trimmed(trainingMaxPercents) },
    },
    exerciseData: sets.map((set) =>
      isProgressionSet(set) && shareOf(set) !== null ? withTarget(set, 'WEIGHT', null) : set,
    ),
  };
}

/** The last share applies to all further sets. */
function trimmed(shares: readonly number[]): number[] {
  const last = shares.findLastIndex((share) => share !== shares.at(-1));
  return shares.slice(0, last + 2);
}
