import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { orderEntries, takeUpEntries } from '@corvanta/shared/src/training/workout/workoutEntries';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { createWrittenHolder } from './editor/createWrittenHolder';

/** The exercises of a workout while they are written. */
export const createPlanHolder = (entries: readonly WorkoutDataEntry[]) =>
  createWrittenHolder('plan', takeUpEntries(orderEntries(entries), createUuidV4));

/** As they are stored: the keys belong to the screen on which they were written. */
export const toPlannedEntries = (entries: readonly WorkoutDataEntry[]): WorkoutDataEntry[] =>
  entries.map(({ entryKey: _key, ...entry }) => entry);
