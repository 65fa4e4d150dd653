import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { takeUpLog } from '@corvanta/shared/src/training/workout/log/correctLog';
import { createWrittenHolder } from './editor/createWrittenHolder';

/**
 * The exercises of a finished workout while they are corrected. They keep their keys, by which the correction is joined
 * with what other devices have changed.
 */
export const createLogHolder = (entries: readonly WorkoutDataEntry[]) =>
  createWrittenHolder('correction', takeUpLog(entries));
