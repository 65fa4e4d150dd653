import { arrangeEntries, pairEntries } from '@corvanta/shared/src/training/workout/arrangeEntries';
import type { DragPosition } from '#/components/reorder/useReorderDrag';
import type { EntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { type DropOutcome, type EntryGroup, findDropPlace, membershipAfterDrop } from './dropPlace';

/** Puts the dropped exercise where it lies, and into or out of a group. */
export function applyDrop(
  { update }: EntriesHolder,
  position: DragPosition,
  outcome: DropOutcome,
  groupOf: (key: string) => EntryGroup | undefined,
) {
  const { draggedKey, order } = position;
  const groupId = membershipAfterDrop(findDropPlace(position, groupOf), outcome, groupOf(draggedKey));
  const membership = groupId === undefined ? undefined : { entryKey: draggedKey, groupId };
  const partner = outcome.createWithId;
  update((entries) => {
    const arranged = arrangeEntries(entries, order, membership);
    return partner ? pairEntries(arranged, [draggedKey, partner]) : arranged;
  });
}
