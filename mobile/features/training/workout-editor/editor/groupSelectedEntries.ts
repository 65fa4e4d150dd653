import type {
  ExerciseGroupType,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  getWorkoutEntryKey,
  nextExerciseGroupId,
} from '@corvanta/shared/src/training/workout/workoutEntries';

/** Makes one group of at least two entries. They keep their places. */
export function groupSelectedEntries(
  entries: WorkoutDataEntry[],
  selectedKeys: ReadonlySet<string>,
  exerciseGroupType: ExerciseGroupType,
  exerciseGroupName: string | null = null,
): WorkoutDataEntry[] {
  const isSelected = (entry: WorkoutDataEntry) => selectedKeys.has(getWorkoutEntryKey(entry));
  if (entries.filter(isSelected).length < 2) return entries;
  const group = { exerciseGroupId: nextExerciseGroupId(entries), exerciseGroupType, exerciseGroupName };
  return entries.map((entry) => (isSelected(entry) ? { ...entry, ...group } : entry));
}
