import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { findWorkoutEntry, getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import type { WorkoutActionLink } from '#/shell/navigation/rootStackParams';

/** Tells one press from its repetitions. Links without an id of their own are told apart by what they do. */
export function readActionId(link: WorkoutActionLink): string | null {
  const target = link.entryKey || readIndex(link.exerciseIndex);
  if (!link.liveActivityAction || target === null) return null;
  return link.actionId || [link.liveActivityAction, target, link.setNumber || 'all'].join(':');
}

/** The key of the entry that the link is about. */
export function findLinkedEntry(
  entries: readonly WorkoutDataEntry[],
  { entryKey, exerciseIndex }: WorkoutActionLink,
): string | null {
  const index = readIndex(exerciseIndex);
  const entry = entryKey ? findWorkoutEntry(entries, entryKey) : entries[index ?? entries.length];
  return entry ? getWorkoutEntryKey(entry) : null;
}

const readIndex = (text: string | undefined) => (text && /^\d+$/.test(text) ? Number(text) : null);
