/*
 * Drives the partner store through its public methods, and checks cell key parsing and colour
 * assignment beside it. The store is made anew before each test with a clock that stands at 5, so
 * no partners or listeners carry over. The store tests join partners first, then feed in typing,
 * focus or logged values, and look at snapshots and listener calls.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { parseCellKey } from './cellKey.ts';
import { guestColorForId } from './guestColors.ts';
import { createPartnerPresenceStore, type PartnerPresenceStore } from './PartnerPresenceStore.ts';
import { assignPlayerColors } from './players.ts';
import type { SessionPartner } from './SessionPartner.ts';

const CELL = 'LATERAL.RAISE:2:WEIGHT';
const partner = (id: string, more: Partial<SessionPartner> = {}): SessionPartner => ({
  id,
  name: id,
  color: '#000000',
  avatarUri: null,
  gender: null,
  status: 'active',
  joinedAt: 1,
  ...more,
});

let store: PartnerPresenceStore;
beforeEach(() => {
  store = createPartnerPresenceStore(() => 5);
});

// The last two parts are the set number and the measurement, and the rest is the exercise code,
// which may thus contain colons. A set number that isn't numeric, or a missing or empty code,
// gives null.
test.each([
  ['LATERAL.RAISE:2:WEIGHT', { exerciseCode: 'LATERAL.RAISE', setNumber: 2, measurementCode: 'WEIGHT' }],
  ['A:B:2:REPS', { exerciseCode: 'A:B', setNumber: 2, measurementCode: 'REPS' }],
  ['ROW:x:REPS', null],
  ['2:REPS', null],
  [':2:REPS', null],
])('%s is read from the right', (key, parts) => {
  expect(parseCellKey(key)).toEqual(parts);
});

test('colours and sides follow who came first, on every phone alike', () => {
  store.setSelfPlayer({ id: 'me', joinedAt: 2 });
  for (const [id, joinedAt] of [
    ['late', null],
    ['b', 3],
    ['a', 3],
  ] as const) {
    store.join(partner(id, { joinedAt }));
  }
  // Colours go by joining time, then by id, with an unknown time last: me, a, b, late. The partner
  // list itself keeps the order of the join calls.
  expect(store.getSelfColor()).toBe('#EAB308');
  expect(store.getPartners().map(({ id, color }) => [id, color])).toEqual([
    ['late', '#22C55E'],
    ['b', '#EF4444'],
    ['a', '#3B82F6'],
  ]);
  expect(store.getPartnerSides()).toEqual({ a: 'left', b: 'right', late: 'left' });
  // Here b stays in the list with the status "left", whereas late is removed, so b still has a
  // side and late has none.
  store.join(partner('b', { joinedAt: 3, status: 'left' }));
  store.leave('late');
  expect(store.getPartnerSides()).toEqual({ a: 'both', b: 'both' });

  const eight = Array.from({ length: 8 }, (_, at) => ({ id: String(at), joinedAt: at }));
  // The eighth player gets the same colour as the first one above.
  expect(assignPlayerColors(eight).get('7')).toBe('#EAB308');
  expect([guestColorForId('abc'), guestColorForId('')]).toEqual(['#22C55E', '#22C55E']);
});

test('a key press tells the listeners of one cell, and what is known already tells nobody', () => {
  store.join(partner('a'));
  store.join(partner('b'));
  const [cell, other, everybody] = [vi.fn<() => void>(), vi.fn<() => void>(), vi.fn<() => void>()];
  store.subscribeCell(CELL, cell);
  store.subscribeCell('ROW:1:REPS', other);
  store.subscribeGlobal(everybody);
  store.setLiveTyping(CELL, 'a', '8', 'WEIGHT');
  store.setLiveTyping(CELL, 'a', '8', 'WEIGHT');
  store.join(partner('a'));
  store.leave('nobody');
  // The single call comes from the first key press. The repeated press, the unchanged partner and
  // the unknown id all return early, and the first joins came before anybody subscribed.
  expect([cell, other, everybody].map((listener) => listener.mock.calls.length)).toEqual([1, 0, 0]);
});

test('who types last stands for the cell, and everybody has an entry of their own', () => {
  store.join(partner('a'));
  store.join(partner('b', { joinedAt: 2 }));
  store.logValue(CELL, { partnerId: 'b', value: 80, measurementCode: 'WEIGHT' });
  store.setFocus('a', CELL);
  store.setLiveTyping(CELL, 'a', '6', 'WEIGHT');
  expect(store.getCellState(CELL)).toMatchObject({
    partnerId: 'a',
    liveText: '6',
    committedValue: null,
    focused: true,
    entries: [
      { partnerId: 'a', liveText: '6', committedValue: null },
      { partnerId: 'b', liveText: null, committedValue: 80, focused: false },
    ],
  });
  // Somebody who never joined still fills the cell, in the fallback colour.
  store.logValue('ROW:1:REPS', { partnerId: 'stranger', value: 8, measurementCode: 'REPS' });
  expect(store.getCellState('ROW:1:REPS')?.color).toBe('#3B82F6');

  const heard = vi.fn<() => void>();
  store.subscribeCell(CELL, heard);
  store.leave('b');
  expect(store.getContribution(CELL)).toBeNull();
  // Leaving has already called this listener, so the count is cleared to measure the reset alone.
  heard.mockClear();
  store.reset();
  expect([store.getCellState(CELL), heard.mock.calls.length, store.hasContributions()]).toEqual([
    null,
    1,
    false,
  ]);
});
