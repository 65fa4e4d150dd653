import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import { resolveStripDrop, stripGuide } from '../focus/filmStripDrop';
import { type EntryGroup, findDropPlace, membershipAfterDrop, type Pull } from './dropPlace';
import { IDLE_ZONE, readPull, resolveListDrop } from './listDrop';

const arms: EntryGroup = { groupId: 1, groupColor: 'red', groupLabel: 'Arms' };
const legs: EntryGroup = { groupId: 2, groupColor: 'blue', groupLabel: 'Legs' };
const groups: Record<string, EntryGroup> = { arm1: arms, arm2: arms, arm3: arms, leg1: legs, leg2: legs };
const groupOf = (key: string) => groups[key];

/** "a b [c]": c is dragged there. */
function positionOf(text: string) {
  const order = text.replaceAll(/[[\]]/g, '').split(' ');
  const draggedKey = /\[(.+)\]/.exec(text)?.[1] ?? '';
  return { draggedKey, index: order.indexOf(draggedKey), order };
}

const strip = { groupOf, newGroupColor: 'gold', t: inEnglish };
const list = { groupOf, newGroupColor: 'gold', isArmed: true, canCreate: true };

test.each<[string, Pull, string, string]>([
  ['arm1 [arm2] arm3', 'out', 'join', 'Stay in group'],
  ['arm1 [solo] arm2', 'out', 'join', 'Add to Arms'],
  ['arm1 [solo] other', 'in', 'join', 'Add to Arms'],
  ['arm1 [solo] other', 'out', 'leave', 'Keep separate'],
  ['arm1 [arm2] other', 'out', 'leave', 'Leave group'],
  ['arm1 [arm2] other', null, 'none', ''],
  ['solo [other] leg1', 'in', 'join', 'Add to Legs'],
  ['[solo] other', 'in', 'create', 'Group together'],
  ['[solo] other', 'out', 'none', ''],
  ['[solo]', 'in', 'none', ''],
])('dragging along the strip to "%s", pulled %s: %s', (text, pull, kind, label) => {
  expect(resolveStripDrop(positionOf(text), pull, strip).zone).toMatchObject({ kind, label });
});

test('the strip says what each pull would do, unless the drop joins anyway', () => {
  expect(stripGuide(positionOf('arm1 [solo] arm2'), 'out', strip)).toMatchObject({
    forced: { label: 'Add to Arms' },
    down: null,
    up: null,
  });
  expect(stripGuide(positionOf('arm1 [arm2] solo'), null, strip)).toMatchObject({
    forced: null,
    down: { label: 'Stay in group' },
    up: { label: 'Leave group' },
  });
});

test.each<[string, Pull, object]>([
  ['arm1 [solo] arm2', 'out', { kind: 'between', willJoin: true, isMember: false }],
  ['arm1 [arm2] solo', null, { kind: 'edge', willJoin: true, isMember: true }],
  ['arm1 [arm2] solo', 'out', { kind: 'edge', willJoin: false, isMember: true }],
  ['arm1 [leg1] leg2', null, { kind: 'edge', groupLabel: 'Arms', willJoin: true, isMember: false }],
  ['solo [other]', null, { kind: 'create', pairId: 'solo', willJoin: false }],
  ['[other] solo', 'in', { kind: 'create', pairId: 'solo', willJoin: true }],
])('dragging down the list to "%s", pulled %s', (text, pull, zone) => {
  expect(resolveListDrop(positionOf(text), { ...list, pull }).zone).toMatchObject(zone);
});

test('a new group is offered only to a row that rests', () => {
  const moving = { ...list, pull: 'in' as const, isArmed: false };
  const position = positionOf('solo [other]');
  expect(resolveListDrop(position, moving)).toMatchObject({ zone: IDLE_ZONE, createWithId: null });
  expect(resolveListDrop(position, { ...moving, isArmed: true }).createWithId).toBe('solo');
});

test.each<[string, Pull, number | null | undefined]>([
  ['arm1 [solo] arm2', null, 1],
  ['arm1 [arm3] arm2', null, undefined],
  ['arm1 [arm2] solo', null, undefined],
  ['arm1 [arm2] solo', 'out', null],
  ['arm1 [solo] other', 'in', 1],
  ['arm1 [solo] other', null, undefined],
  ['solo [arm2] other', null, null],
  ['leg1 [arm2] solo', null, null],
])('groups hold together: after "%s", pulled %s, the entry is in group %s', (text, pull, groupId) => {
  const position = positionOf(text);
  const place = findDropPlace(position, groupOf);
  const outcome = resolveListDrop(position, { ...list, pull });
  expect(membershipAfterDrop(place, outcome, groupOf(position.draggedKey))).toBe(groupId);
});

test('a pull holds until the finger is almost back', () => {
  const pulls = [20, 32, 20, 14, -20, -32, -15, 0].reduce<Pull[]>(
    (before, offset) => [...before, readPull(offset, before.at(-1) ?? null)],
    [],
  );
  expect(pulls).toEqual([null, 'in', 'in', null, null, 'out', 'out', null]);
});
