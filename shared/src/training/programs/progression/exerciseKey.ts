/*
 * Gives an exercise the key by which weeks are compared, and the name shown in messages. A trimmed
 * exercise code comes first for the key.
 */
import { exerciseName, type Phrase, phrase } from '../../../localization/phrase.ts';
import { workoutExerciseDisplayName } from '../../workout/workoutDataTypes.ts';
import { isRecord } from '../../../utils/isRecord.ts';
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';

/** By what an exercise is recognised in the other weeks. Null for one that can't be. */
export function progressionExerciseKey(entry: WorkoutDataEntry): string | null {
  const code = entry.exerciseCode?.trim();
  if (code) return code;
  const data = isRecord(entry.additionalData) ? entry.additionalData : {};
  const listId = textOf(data.exerciseListId);
  // Without a code, list and slot together identify the entry: list a with slot b gives list:a:b,
  // and a missing slot leaves list:a: with nothing after it.
  return listId ? `list:${listId}:${textOf(data.exerciseListSlotCode)}` : null;
}

const textOf = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

export function progressionExerciseName(entry: WorkoutDataEntry): Phrase {
  const name = workoutExerciseDisplayName(entry, entry.exerciseCode?.trim() ?? '');
  return name ? exerciseName(name) : phrase('An exercise');
}
