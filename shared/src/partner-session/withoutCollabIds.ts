import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

/** The log after a session. The next one would take its exercises for others of the same name otherwise. */
export function withoutCollabIds(entries: WorkoutDataEntry[]): WorkoutDataEntry[] {
  const isNamed = ({ collabId, exerciseData = [] }: WorkoutDataEntry) =>
    Boolean(collabId) || exerciseData.some(({ collabSetId }) => collabSetId);
  if (!entries.some(isNamed)) return entries;
  return entries.map((entry) => {
    if (!isNamed(entry)) return entry;
    const { collabId: _id, exerciseData, ...own } = entry;
    if (!exerciseData) return own;
    return { ...own, exerciseData: exerciseData.map(({ collabSetId: _setId, ...set }) => set) };
  });
}
