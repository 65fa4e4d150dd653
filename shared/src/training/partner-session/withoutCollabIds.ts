import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

/**
 * The log without the names of a session, or without some of them. Whoever joins another session would have its exercises
 * taken for others otherwise, and see them twice.
 */
export function withoutCollabIds(
  entries: WorkoutDataEntry[],
  isLeftOut: (collabId: string) => boolean = () => true,
): WorkoutDataEntry[] {
  const isNamed = (id: string | undefined) => id !== undefined && isLeftOut(id);
  const changed = entries.map((entry) => {
    const { collabId, exerciseData } = entry;
    const hasNamedSet = exerciseData?.some(({ collabSetId }) => isNamed(collabSetId)) ?? false;
    if (!isNamed(collabId) && !hasNamedSet) return entry;
    const { collabId: _id, ...own } = entry;
    return {
      ...own,
      ...(collabId && !isNamed(collabId) && { collabId }),
      ...(exerciseData && {
        exerciseData: exerciseData.map((set) => {
          const { collabSetId, ...ownSet } = set;
          return isNamed(collabSetId) ? ownSet : set;
        }),
      }),
    };
  });
  return changed.every((entry, at) => entry === entries[at]) ? entries : changed;
}
