import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import type { BoardTile, WordsGame, WordsMove, WordsPlayer } from '@corvanta/shared/src/games/words/WordGame';
import { expect, test } from 'vitest';
import { cellCenterToScreen, clampTranslate, placeBubble, screenToCell } from './board/boardGeometry';
import {
  beginDraft,
  chooseLetter,
  draftAnchor,
  findPlayed,
  followGame,
  layTile,
  onRack,
  toPlacements,
} from './game/draft';
import { unseenTiles } from './game/unseenTiles';
import { yourTurnTransitions } from './turns/turnAlerts';
import { turnRemaining } from './turns/turnRemaining';
import { describeMove, formatClock, statusLine } from './turns/wordTexts';

const player = (seat: number, displayName: string, score = 0): WordsPlayer => ({
  seat,
  score,
  isYou: seat === 0,
  isBot: false,
  tileCount: 7,
  hasResigned: false,
  profile: { userId: `user-${seat}`, displayName, userName: null, profilePhotoUrl: null },
});
const game = (more: Partial<WordsGame> = {}): WordsGame => ({
  gameId: 'one',
  version: 1,
  status: 'ACTIVE',
  mode: 'STANDARD',
  players: [player(0, 'Ada Lovelace', 287), player(1, 'Bea Day', 312)],
  maxPlayers: 2,
  isHost: true,
  canJoin: false,
  currentSeat: 0,
  isYourTurn: true,
  canGiveTime: false,
  winnerUserIds: [],
  winnerSeats: [],
  lastMove: null,
  changedAt: '',
  serverTime: '',
  board: [],
  rack: ['C', 'A', 'T', '?', 'T'],
  bagCount: 80,
  moves: [],
  ...more,
});
const tile = (row: number, col: number, letter: string, moveNumber = 1): BoardTile => ({
  row,
  col,
  letter,
  points: 1,
  isBlank: false,
  moveNumber,
});
const idOf = (draft: ReturnType<typeof beginDraft>, letter: string) =>
  onRack(draft).find((one) => one.letter === letter)?.id ?? '';

/** C on the star, and a blank that stands for nothing yet beside it. */
function laid() {
  const begun = beginDraft(game());
  const withC = layTile(begun, idOf(begun, 'C'), { row: 7, col: 7 }, []);
  return layTile(withC, idOf(withC, '?'), { row: 7, col: 8 }, []);
}

test('letters are laid, moved and given a meaning, and never on a tile that was played', () => {
  const draft = laid();
  expect(onRack(draft).map(({ letter }) => letter)).toEqual(['A', 'T', 'T']);
  expect(draftAnchor(draft)).toMatchObject({ row: 7, col: 8 });
  const named = chooseLetter(draft, draft.pending[1]?.id ?? '', 'O');
  const moved = layTile(named, named.pending[1]?.id ?? '', { row: 8, col: 7 }, []);
  expect(toPlacements(moved)).toEqual([
    { row: 7, col: 7, letter: 'C', isBlank: false },
    { row: 8, col: 7, letter: 'O', isBlank: true },
  ]);
  expect(layTile(moved, idOf(moved, 'A'), { row: 0, col: 0 }, [tile(0, 0, 'X')])).toBe(moved);
});

test('a draft follows the game: what is covered goes back to the rack, and all of it when the turn is over', () => {
  const draft = laid();
  const covered = followGame(draft, game({ version: 2, board: [tile(7, 8, 'E')] }));
  expect(covered.pending.map(({ letter }) => letter)).toEqual(['C']);
  const over = followGame(draft, game({ version: 2, isYourTurn: false, rack: ['T', 'A', 'E'] }));
  expect(over.pending).toEqual([]);
  expect(over.tiles.map(({ letter }) => letter)).toEqual(['A', 'T', 'E']);
});

test('tiles whose answer was lost count as played when one move has laid them all', () => {
  const placements = [
    { row: 7, col: 7, letter: 'A', isBlank: false },
    { row: 7, col: 8, letter: 'T', isBlank: false },
  ];
  const board = [tile(7, 7, 'A', 3), tile(7, 8, 'T', 3), tile(8, 8, 'O', 4)];
  expect(findPlayed(placements, game({ board }))).toBe(3);
  expect(findPlayed(placements, game({ board: [tile(7, 7, 'A', 1), tile(7, 8, 'T', 2)] }))).toBeUndefined();
  expect(findPlayed(placements, game())).toBeUndefined();
});

test('the letters that may still come leave out the board and the own rack, and blanks stay blanks', () => {
  const board = [{ ...tile(7, 7, 'Z'), isBlank: true }, tile(7, 8, 'A')];
  const unseen = new Map(unseenTiles(game({ board })).map(({ letter, count }) => [letter, count]));
  expect([unseen.get('?'), unseen.get('Z'), unseen.get('A')]).toEqual([0, 1, 7]);
});

test('a zoomed board leads from a cell to the screen and back', () => {
  const geometry = { x: 15, y: 200, size: 360 };
  const zoom = { scale: 2, tx: clampTranslate(500, 2, 360), ty: -40 };
  expect(zoom.tx).toBe(180);
  const { x, y } = cellCenterToScreen(5, 3, geometry, zoom);
  expect(screenToCell(x, y, geometry, zoom)).toEqual({ row: 5, col: 3 });
  expect(screenToCell(10, 300, geometry, zoom)).toBeNull();
  const bubble = { width: 60, height: 30 };
  const flat = { scale: 1, tx: 0, ty: 0 };
  expect(placeBubble({ row: 0, col: 14 }, bubble, 360, flat)).toEqual({ x: 272, y: 28 });
});

test('a new turn is announced once, and never for a game that is seen for the first time', () => {
  const waiting = game({ isYourTurn: false });
  const first = yourTurnTransitions(new Map(), [waiting, game({ gameId: 'new' })], new Set());
  expect(first.flipped).toEqual([]);
  const mine = game({ lastMove: { moveNumber: 4 } as WordsMove });
  expect(yourTurnTransitions(first.next, [mine], new Set()).flipped).toEqual([mine]);
  expect(yourTurnTransitions(first.next, [mine], new Set(['one:4'])).flipped).toEqual([]);
  // A game that is missing for once keeps what was known of it.
  expect(yourTurnTransitions(first.next, [], new Set()).next.get('one')?.isYourTurn).toBe(false);
});

test('the time that is left is never more than a turn', () => {
  const timed = game({ turnDeadline: new Date(100_000).toISOString(), turnSeconds: 60 });
  expect([0, 90_000, 200_000].map((now) => turnRemaining(timed, now))).toEqual([60_000, 10_000, 0]);
  expect(turnRemaining({ ...timed, mode: 'UNTIMED' }, 0)).toBeNull();
  expect([59_001, 3_900_000, 187_200_000].map(formatClock)).toEqual(['1:00', '1 h 5 min', '2 d 4 h']);
});

test.each<[string, Partial<WordsGame>]>([
  ['Waiting for players · 2 of 4', { status: 'LOBBY', maxPlayers: 4 }],
  ['Finished · 312 to 287', { status: 'FINISHED', winnerUserIds: ['user-1'] }],
  ['You won · 312 to 287', { status: 'FINISHED', winnerUserIds: ['user-0', 'user-1'] }],
  ['Your turn · 1:05 left', { turnDeadline: new Date(65_000).toISOString() }],
  ['Bea’s turn', { isYourTurn: false, currentSeat: 1 }],
])('%s', (line, more) => expect(inEnglish(statusLine(game(more), 0))).toBe(line));

test('a move is told to whoever made it, and to the others', () => {
  const words = [{ word: 'TRAIN', score: 12 }];
  const move: WordsMove = {
    moveNumber: 1,
    type: 'PLAY',
    seat: 1,
    score: 12,
    words,
    isBingo: false,
    madeAt: '',
  };
  const { players } = game();
  expect(inEnglish(describeMove(move, players, 'user-0'))).toBe('Bea played TRAIN for 12');
  expect(inEnglish(describeMove(move, players, 'user-1'))).toBe('TRAIN brings you 12 points');
});
