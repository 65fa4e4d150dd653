import { doneSets } from '@corvanta/shared/src/training/workout/sets/doneSets';
import type {
  ExerciseGroupType,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { isImportReviewNotice } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { orderEntries } from '@corvanta/shared/src/training/workout/workoutEntries';

export type ExerciseItem =
  | { type: 'single'; key: string; entry: WorkoutDataEntry }
  | {
      type: 'group';
      key: string;
      groupType: ExerciseGroupType;
      groupName: string | null;
      entries: WorkoutDataEntry[];
    };

/** A workout's exercises as its page lists them, those of a group together where the first of them stands. */
export function toExerciseItems(workout: Workout): ExerciseItem[] {
  const items: ExerciseItem[] = [];
  const groups = new Map<number, WorkoutDataEntry[]>();
  for (const [index, entry] of shownEntries(workout).entries()) {
    const { exerciseGroupId, exerciseGroupType, exerciseGroupName } = entry;
    const group = groups.get(exerciseGroupId ?? -1);
    if (exerciseGroupId == null) items.push({ type: 'single', key: `exercise-${index}`, entry });
    else if (group) group.push(entry);
    else {
      const entries = [entry];
      groups.set(exerciseGroupId, entries);
      items.push({
        type: 'group',
        key: `group-${exerciseGroupId}`,
        groupType: exerciseGroupType ?? 'SUPERSET',
        groupName: exerciseGroupName?.trim() || null,
        entries,
      });
    }
  }
  return items;
}

/** Of a log, what was done. One in which nothing was ticked shows what was typed. */
function shownEntries({ workoutType, workoutData = [] }: Workout): WorkoutDataEntry[] {
  const entries = orderEntries(workoutData).filter((entry) => !isImportReviewNotice(entry));
  const done = workoutType === 'Log' ? doneSets(entries) : [];
  return done.length > 0 ? done : entries;
}
