import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';

/** The entries with only those of their sets that were done, as summaries and statistics count them. */
export const doneSets = (entries: readonly WorkoutDataEntry[] | null | undefined): WorkoutDataEntry[] =>
  (entries ?? []).flatMap((entry) => {
    const exerciseData = (entry.exerciseData ?? []).filter((set) => set.setCompleted !== false);
    return exerciseData.length > 0 ? { ...entry, exerciseData } : [];
  });
