import type { DragPosition } from '#/components/reorder/useReorderDrag';

/** The group of a dragged or neighbouring entry, as it is drawn. */
export interface EntryGroup {
  groupId: number;
  groupColor: string;
  groupLabel: string;
  groupIcon?: string | undefined;
}

/** "in" pulls the dragged entry into a group, "out" keeps it out of one. */
export type Pull = 'in' | 'out' | null;

/** What a drop makes of the dragged entry. */
export interface DropOutcome {
  /** Missing if the drop doesn't change the group, null if the entry then belongs to none. */
  forcedGroupId?: number | null;
  /** The colour in which the dragged entry is drawn. */
  previewColor: string | null;
  /** The entry with which it forms a new group. */
  createWithId: string | null;
}

/** Where the dragged entry is: between members of one group, at a group's edge, or among entries without one. */
export type DropPlace =
  | { at: 'between'; group: EntryGroup; isMember: boolean }
  | { at: 'edge'; group: EntryGroup; isMember: boolean; own: EntryGroup | null }
  | { at: 'free'; partner: string | null };

export function findDropPlace(
  { draggedKey, index, order }: DragPosition,
  groupOf: (key: string) => EntryGroup | undefined,
): DropPlace {
  const [previous, next] = [order[index - 1], order[index + 1]];
  const [before, after, current] = [previous, next, draggedKey].map((key) => key && groupOf(key)) as [
    EntryGroup | undefined,
    EntryGroup | undefined,
    EntryGroup | undefined,
  ];
  const group = before ?? after;
  if (!group) return { at: 'free', partner: previous ?? next ?? null };
  const isMember = current?.groupId === group.groupId;
  if (before?.groupId === after?.groupId) return { at: 'between', group, isMember };
  const isBesideOwn = current && [before?.groupId, after?.groupId].includes(current.groupId);
  return { at: 'edge', group, isMember, own: isBesideOwn ? current : null };
}

/** What a drop at this place does. The two ways of dragging differ only in what they show of it. */
export function resolveDrop(place: DropPlace, pull: Pull, newGroupColor: string): DropOutcome {
  const unchanged = { previewColor: null, createWithId: null };
  switch (place.at) {
    case 'between':
      return { ...unchanged, previewColor: place.group.groupColor };
    case 'edge':
      if (pull === 'in')
        return { ...unchanged, forcedGroupId: place.group.groupId, previewColor: place.group.groupColor };
      if (pull === 'out') return { ...unchanged, forcedGroupId: null };
      return { ...unchanged, previewColor: place.own?.groupColor ?? null };
    case 'free':
      return pull === 'in' && place.partner
        ? { previewColor: newGroupColor, createWithId: place.partner }
        : unchanged;
  }
}

/**
 * The group of an entry after it was dropped, or undefined if it stays as it was. Between two members of a group it
 * joins them, and outside its own group it leaves it.
 */
export function membershipAfterDrop(
  place: DropPlace,
  { forcedGroupId }: DropOutcome,
  current: EntryGroup | undefined,
): number | null | undefined {
  if (forcedGroupId !== undefined) return forcedGroupId;
  if (place.at === 'between') return place.isMember ? undefined : place.group.groupId;
  const isBesideOwn = place.at === 'edge' && place.own !== null;
  return current && !isBesideOwn ? null : undefined;
}
