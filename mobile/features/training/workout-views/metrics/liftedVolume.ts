import { completeSets } from '@corvanta/shared/src/training/workout/sets/completeSets';
import { computeTotalVolumeKg } from '@corvanta/shared/src/training/workout/sets/volume';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

type Entries = readonly WorkoutDataEntry[];

/** What the workout comes to when the open sets are done as planned, in kilograms. */
export const plannedVolumeKg = (entries: Entries) =>
  computeTotalVolumeKg(entries.map((entry) => completeSets(entry, { upTo: 'all' })));
