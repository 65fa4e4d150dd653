import type { DragPosition } from '#/components/reorder/useReorderDrag';
import { arrangeExercises, groupExercises } from '#/features/training/active-workout/workoutActions';
import { type DropOutcome, type EntryGroup, findDropPlace, membershipAfterDrop } from './dropPlace';

/** Puts the dropped exercise where it lies, and into or out of a group. */
export function applyDrop(
  position: DragPosition,
  outcome: DropOutcome,
  groupOf: (key: string) => EntryGroup | undefined,
) {
  const { draggedKey, order } = position;
  const groupId = membershipAfterDrop(findDropPlace(position, groupOf), outcome, groupOf(draggedKey));
  arrangeExercises(order, groupId === undefined ? undefined : { entryKey: draggedKey, groupId });
  if (outcome.createWithId) groupExercises(draggedKey, outcome.createWithId);
}
