/*
 * Works out what dropping a dragged tile at a position would do and how to say so. The position
 * and the groups give a place, and the place and the pull give an outcome, which is returned
 * together with a zone to show. `stripGuide` runs the same steps once for each possible pull, so
 * the labels agree with the drop itself.
 */
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { DragPosition } from '#/components/reorder/useReorderDrag';
import {
  type DropOutcome,
  type DropPlace,
  type EntryGroup,
  findDropPlace,
  type Pull,
  resolveDrop,
} from '../arrange/dropPlace';

export interface StripZone {
  kind: 'join' | 'leave' | 'create' | 'none';
  groupColor: string | null;
  label: string;
}

/** What is written around the strip while a tile is dragged. */
export interface StripGuide {
  /** The drop joins whatever the pull. */
  forced: StripZone | null;
  /** What pulling down, into the group, would do. */
  down: StripZone | null;
  up: StripZone | null;
  active: Pull;
}

interface StripOptions {
  groupOf: (key: string) => EntryGroup | undefined;
  newGroupColor: string;
  t: Translate;
}

const NO_ZONE: StripZone = { kind: 'none', groupColor: null, label: '' };

export function resolveStripDrop(
  position: DragPosition,
  pull: Pull,
  { groupOf, newGroupColor, t }: StripOptions,
): DropOutcome & { zone: StripZone } {
  const place = findDropPlace(position, groupOf);
  const outcome = resolveDrop(place, pull, newGroupColor);
  return { ...outcome, zone: zoneOf(place, pull, outcome, { newGroupColor, t }) };
}

function zoneOf(
  place: DropPlace,
  pull: Pull,
  { createWithId }: DropOutcome,
  { newGroupColor, t }: Pick<StripOptions, 'newGroupColor' | 't'>,
): StripZone {
  // Away from any group the zone depends on whether the outcome creates one, not on the pull
  // directly.
  if (place.at === 'free') {
    return createWithId ? { kind: 'create', groupColor: newGroupColor, label: t('Group together') } : NO_ZONE;
  }
  const { group, isMember } = place;
  // Between two members the drop joins even when pulled out. At a group's edge it takes a pull
  // inwards.
  if (place.at === 'between' || pull === 'in') {
    const label = isMember ? t('Stay in group') : t('Add to {group}', { group: group.groupLabel });
    return { kind: 'join', groupColor: group.groupColor, label };
  }
  // At an edge without a pull nothing is promised, which is how `stripGuide` tells an edge from a
  // forced join.
  if (pull !== 'out') return NO_ZONE;
  return { kind: 'leave', groupColor: null, label: isMember ? t('Leave group') : t('Keep separate') };
}

export function stripGuide(position: DragPosition, active: Pull, options: StripOptions): StripGuide {
  const zoneFor = (pull: Pull) => resolveStripDrop(position, pull, options).zone;
  // Tried without a pull first: if that already joins, pulling changes nothing, so one forced
  // label replaces the two choices.
  const still = zoneFor(null);
  if (still.kind === 'join') return { forced: still, down: null, up: null, active };
  return { forced: null, down: orNull(zoneFor('in')), up: orNull(zoneFor('out')), active };
}

const orNull = (zone: StripZone) => (zone.kind === 'none' ? null : zone);

/** Two guides that read the same need no new drawing. */
export const isSameGuide = (a: StripGuide | null, b: StripGuide | null) =>
  JSON.stringify(a) === JSON.stringify(b);
