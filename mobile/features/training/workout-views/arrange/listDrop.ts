import type { DragPosition } from '#/components/reorder/useReorderDrag';
import { type DropOutcome, type EntryGroup, findDropPlace, type Pull, resolveDrop } from './dropPlace';

/** What the dragged row of the list says about a drop. */
export interface ListDropZone {
  kind: 'idle' | 'between' | 'edge' | 'create';
  groupId: number | null;
  groupColor: string | null;
  groupLabel: string | null;
  groupIcon: string | null;
  /** The entry with which a new group would be formed. */
  pairId: string | null;
  /** A drop now puts the entry into the group, or makes the pair. */
  willJoin: boolean;
  isMember: boolean;
}

export const IDLE_ZONE: ListDropZone = {
  kind: 'idle',
  groupId: null,
  groupColor: null,
  groupLabel: null,
  groupIcon: null,
  pairId: null,
  willJoin: false,
  isMember: false,
};

interface ListDropOptions {
  groupOf: (key: string) => EntryGroup | undefined;
  pull: Pull;
  /** The row has rested here long enough to be offered a new group. */
  isArmed: boolean;
  canCreate: boolean;
  newGroupColor: string;
}

export function resolveListDrop(
  position: DragPosition,
  { groupOf, pull, isArmed, canCreate, newGroupColor }: ListDropOptions,
): DropOutcome & { zone: ListDropZone } {
  const place = findDropPlace(position, groupOf);
  if (place.at === 'free') {
    const partner = isArmed && canCreate ? place.partner : null;
    const outcome = resolveDrop({ at: 'free', partner }, pull, newGroupColor);
    if (!partner) return { ...outcome, zone: IDLE_ZONE };
    return { ...outcome, zone: { ...IDLE_ZONE, kind: 'create', pairId: partner, willJoin: pull === 'in' } };
  }
  const { group, isMember } = place;
  const staysJoined = place.at === 'between' || (pull === null && place.own !== null);
  return {
    ...resolveDrop(place, pull, newGroupColor),
    zone: {
      ...IDLE_ZONE,
      kind: place.at,
      groupId: group.groupId,
      groupColor: group.groupColor,
      groupLabel: group.groupLabel,
      groupIcon: group.groupIcon ?? null,
      willJoin: staysJoined || pull === 'in',
      isMember,
    },
  };
}

const PULLED = 32;
const LET_GO = 14;

/** How a drag's sideways way reads: right is into the group. Between the two marks the pull stays as it was. */
export function readPull(offset: number, current: Pull): Pull {
  if (offset >= PULLED) return 'in';
  if (offset <= -PULLED) return 'out';
  return Math.abs(offset) <= LET_GO ? null : current;
}
