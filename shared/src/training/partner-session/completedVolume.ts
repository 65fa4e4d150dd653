import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { computeDisplayVolume, computeTotalVolumeKg } from '../workout/sets/volume.ts';

type Entries = readonly WorkoutDataEntry[] | null | undefined;

const withDoneSets = (entries: Entries): WorkoutDataEntry[] =>
  (entries ?? []).map((entry) => ({
    ...entry,
    exerciseData: entry.exerciseData?.filter((set) => set.setCompleted) ?? [],
  }));

/** The weight that was lifted in the sets that are done, in kilograms. */
export const computeCompletedSetVolumeKg = (entries: Entries) => computeTotalVolumeKg(withDoneSets(entries));

/** The same as it is shown. */
export const computeCompletedSetDisplayVolume = (entries: Entries, system: MeasurementSystem) =>
  computeDisplayVolume(withDoneSets(entries), system);
