/*
 * Checks the rules for squads: packing, storing, choosing and dragging tiles, inviting, tapping
 * seats in a widget, layering and choosing chats, and banner colours. Tile tests write layouts as
 * short text, which one helper reads into tiles and another writes back, so that whole
 * arrangements compare as one string.
 */
import { expect, test } from 'vitest';
import { canInviteToSquad } from './canInviteToSquad.ts';
import { getSquadBannerColors } from './squadArt.ts';
import {
  clearUnderSquadChatLayer,
  EMPTY_SQUAD_CHAT_LAYERS,
  nextSquadChatLayers,
  resolveActiveChatSquadId,
} from './squadChat.ts';
import {
  defaultTiles,
  dropTargetIndex,
  gridMetrics,
  packTiles,
  parseTiles,
  reconcileTiles,
  type SquadTile,
  tileFrame,
  type TileSize,
  writeTiles,
} from './squadTiles.ts';
import { rollCallSeats, widgetTapRegion } from './squadWidget.ts';

/**
 * Reads 'A:small B' as a small tile A and an icon B; a missing size means icon. The size is cast,
 * not checked.
 */
const tilesOf = (text: string): SquadTile[] =>
  text.split(' ').map((one) => {
    const [id = '', size = 'icon'] = one.split(':');
    return { type: 'squad', id, size: size as TileSize };
  });
const textOf = (tiles: readonly SquadTile[] | null) =>
  tiles?.map(({ id, size }) => `${id}:${size}`).join(' ');

// Places are column,row. In the last case B may start only at an even column, so it goes to 2,0
// and leaves 1,0 and 0,1 for the icons C and D.
test.each([
  ['A:small B:small C:small D E', '0,0 2,0 0,2 2,2 3,2', 4],
  ['A B:medium C', '0,0 0,1 1,0', 3],
  ['A B:small C D', '0,0 2,0 1,0 0,1', 2],
])('%s lie at %s', (text, places, rows) => {
  const tiles = tilesOf(text);
  const packed = packTiles(tiles);
  expect(tiles.map(({ id }) => `${packed.cells[id]?.col},${packed.cells[id]?.row}`).join(' ')).toBe(places);
  expect(packed.rows).toBe(rows);
});

test('a stored arrangement is kept for the squads that are still there', () => {
  const stored = parseTiles(writeTiles(tilesOf('A:small B A:large C:medium')));
  // B is gone, the second A was dropped on reading, and D is named twice but added once. A and C
  // keep their stored order, not that of the ids.
  expect(textOf(reconcileTiles(stored ?? [], ['D', 'C', 'A', 'D']))).toBe('A:small C:medium D:icon');
  // X already has a tile, so it doesn't use up the stack's size: Y becomes medium, and Z after it
  // an icon.
  const stack = { type: 'stack', id: 's', size: 'medium', squadIds: ['X', '', 'Y', 'Z', 'Z'] };
  const odd = [{ type: 'squad', id: 'X', size: 'icon' }, stack, { type: 'squad', id: 'W', size: 'huge' }, 7];
  expect(textOf(parseTiles(JSON.stringify({ v: 1, tiles: odd })))).toBe('X:icon Y:medium Z:icon');
  for (const text of [null, '', '{}', '[]', 'no', '{"v":2,"tiles":[]}']) expect(parseTiles(text)).toBeNull();
});

test('the liveliest squads are widgets at first, the home team last of all', () => {
  const squad = (id: string, unread: number, gains: number, isHomeTeam = false) => ({
    id,
    unread,
    gains,
    activeToday: 0,
    isHomeTeam,
  });
  // The scores are 0, 4, 1 and 3. Only the best squad moves to the front; the other widgets keep
  // the given order, so C precedes D despite its lower score.
  const squads = [squad('A', 0, 0), squad('B', 1, 1), squad('C', 0, 1), squad('D', 1, 0)];
  expect(textOf(defaultTiles(squads))).toBe('B:small C:small D:small A:icon');
  const quiet = ['A', 'B', 'C'].map((id) => squad(id, 0, 0));
  // The home team scores -5 and falls behind squads without news, whose tie the stable sort leaves
  // in order.
  expect(textOf(defaultTiles([squad('H', 0, 0, true), ...quiet]))).toBe('A:small B:small C:small H:icon');
});

test('a dragged tile lands before or after the one below the finger', () => {
  // At this width a cell is 89.5 wide and 96 high, hence 96 as the content height below.
  const metrics = gridMetrics(390);
  const boxes = [0, 1, 2].map((col) => ({
    ...tileFrame({ size: 'icon' }, { col, row: 0 }, metrics),
    wide: false,
  }));
  const at = (column: number, y = 40) => dropTargetIndex(boxes, 0, 16 + column * metrics.cellWidth, y, 96);
  // Taking tile 0 out moves later places down by one: the left half of tile 2 gives 2 - 1 = 1, its
  // right half 2. The last point hits no tile, but 95 lies beyond 96 - 8, so it means the end.
  expect([at(2.2), at(2.8), at(1.2), at(1.2, -20), at(3.5, 95)]).toEqual([1, 2, 0, -1, 2]);
});

test.each([
  ['an admin of a private squad', { isPrivate: true, isSquadAdmin: true, isMember: true }, true],
  ['a member of a private squad', { isPrivate: true, isMember: true }, false],
  ['a member', { isMember: true }, true],
  ['a stranger', {}, false],
  ['the admin of a home team', { isHomeTeam: true, isSquadAdmin: true }, false],
])('%s invites: %s', (_who, standing, expected) => {
  expect(canInviteToSquad(standing)).toBe(expected);
});

test('members sit before the empty seats, and each seat is tapped for itself', () => {
  const rollCall = [{ userName: 'ada' }, { userName: 'mia' }];
  const snapshot = { rollCall, memberCount: 2 };
  expect(rollCallSeats(snapshot, 5, true)).toMatchObject({ invites: 2, more: 0 });
  // Nine members don't fit two seats, so the last seat goes to the count: one face, and 9 - 1 = 8
  // more.
  expect(rollCallSeats({ rollCall, memberCount: 9 }, 2, true)).toMatchObject({ invites: 0, more: 8 });
  const tap = (x: number, y: number) =>
    widgetTapRegion({
      size: 'medium',
      width: 340,
      height: 162,
      x,
      y,
      squad: { isAdmin: true },
      entry: { snapshot, failed: false },
      now: 0,
    });
  // Each x lies 10 into a seat 42 wide, after the inset of 14, and 80 is inside the roll call's
  // band from 64 to 108. Seven seats fit, yet at most two invite, so the fifth one means members.
  const seats = [0, 1, 2, 3, 4].map((seat) => tap(14 + 42 * seat + 10, 80));
  expect(seats).toEqual(['members', 'members', 'invite', 'invite', 'members']);
  expect([tap(100, 20), tap(100, 150)]).toEqual(['body', 'chat']);
});

test('the chat of a squad stays below the next one until that is ready', () => {
  const first = nextSquadChatLayers(EMPTY_SQUAD_CHAT_LAYERS, 'A');
  // C arrives before B is ready, so B becomes the lower layer and A is dropped.
  const third = nextSquadChatLayers(nextSquadChatLayers(first, 'B'), 'C');
  expect(third).toEqual({ shownId: 'C', underId: 'B' });
  // toBe asks for the very same object: a call that changes nothing must not produce new state.
  expect(nextSquadChatLayers(third, 'C')).toBe(third);
  expect(clearUnderSquadChatLayer(third, 'B')).toBe(third);
  expect(clearUnderSquadChatLayer(third, 'C')).toEqual({ shownId: 'C', underId: null });
});

test('the chat that is shown is the one asked for, picked, unread, or the first that is no home team', () => {
  const squads = [
    { creatorSquadId: 'H', isHomeTeam: true },
    { creatorSquadId: 'A' },
    { creatorSquadId: 'B' },
  ];
  const unreadBySquadId = new Map([['B', 2]]);
  // A squad that is asked for wins even when the list doesn't hold it, whereas a picked one must
  // be in the list, or the choice moves on to an unread one.
  expect(resolveActiveChatSquadId({ squads, openSquadId: 'new', pickedChatSquadId: 'A' })).toBe('new');
  expect(resolveActiveChatSquadId({ squads, pickedChatSquadId: 'A', unreadBySquadId })).toBe('A');
  expect(resolveActiveChatSquadId({ squads, pickedChatSquadId: 'left', unreadBySquadId })).toBe('B');
  expect(resolveActiveChatSquadId({ squads })).toBe('A');
  expect(resolveActiveChatSquadId({ squads: squads.slice(0, 1) })).toBe('H');
});

test('a squad keeps its colours', () => {
  // Pins both the hash and the order of the colour pairs.
  expect(getSquadBannerColors('squad')).toEqual(['#7F1D1D', '#7C2D12']);
  expect(getSquadBannerColors('')).toEqual(['#172554', '#312E81']);
});
