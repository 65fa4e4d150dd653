import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { Placement, WordsMove } from '@corvanta/shared/src/games/words/WordGame';
import {
  BLANK,
  RACK_SIZE,
  TILE_DISTRIBUTION,
  TILE_POINTS,
  tilePoints,
} from '@corvanta/shared/src/games/words/wordRules';
import { readPlay } from './readPlay.ts';
import { isBot, type StoredGame, type StoredPlayer } from './StoredGame.ts';
import { isWordIn, type WordTree } from './wordTree.ts';

/** So that an opponent's tiles don't lie there before one has seen one's own. */
const THINKING_MS = 1500;
const ROUNDS_OF_PASSES = 2;

type Action =
  | { type: 'PLAY'; placements: readonly Placement[]; lexicon: WordTree }
  | { type: 'EXCHANGE'; letters: readonly string[] }
  | { type: 'PASS' | 'TIMEOUT' | 'RESIGN' };

export function shuffle<Item>(items: readonly Item[], random = Math.random): Item[] {
  const shuffled = [...items];
  for (let last = shuffled.length - 1; last > 0; last -= 1) {
    const other = Math.floor(random() * (last + 1));
    [shuffled[last], shuffled[other]] = [shuffled[other] as Item, shuffled[last] as Item];
  }
  return shuffled;
}

/** Deals, and gives somebody the first turn. */
export function startGame(game: StoredGame, now: number) {
  game.bag = shuffle(
    [...TILE_DISTRIBUTION].flatMap(([letter, count]) => Array.from({ length: count }, () => letter)),
  );
  for (const player of game.players) draw(game, player);
  game.status = 'ACTIVE';
  game.version += 1;
  beginTurn(game, Math.floor(Math.random() * game.players.length), now);
}

/** What a play is worth and makes, for whoever sits at the seat, or why it can't be. */
export function judgePlay(
  game: StoredGame,
  seat: number,
  placements: readonly Placement[],
  lexicon: WordTree,
) {
  const used = placements.map(({ letter, isBlank }) => (isBlank ? BLANK : letter));
  if (!without(game.players[seat]?.rack ?? [], used)) {
    return { reason: phrase('These letters aren’t on your rack.') };
  }
  return readPlay(game.board, placements, (word) => isWordIn(lexicon, word));
}

/** Makes a move for the current player, or for anybody who resigns. Gives the reason where it isn't allowed. */
export function makeMove(game: StoredGame, seat: number, action: Action, now: number) {
  const player = game.players[seat];
  if (!player) throw new Error('Nobody sits there.');
  const move: WordsMove = {
    moveNumber: game.moves.length + 1,
    type: action.type,
    seat,
    score: 0,
    words: [],
    isBingo: false,
    madeAt: new Date(now).toISOString(),
  };
  switch (action.type) {
    case 'PLAY': {
      const { placements } = action;
      const play = judgePlay(game, seat, placements, action.lexicon);
      if ('reason' in play) return play;
      Object.assign(move, play);
      player.score += play.score;
      player.rack =
        without(
          player.rack,
          placements.map(({ letter, isBlank }) => (isBlank ? BLANK : letter)),
        ) ?? [];
      for (const { row, col, letter, isBlank } of placements) {
        const points = tilePoints(letter, isBlank);
        game.board.push({ row, col, letter, points, isBlank, moveNumber: move.moveNumber });
      }
      draw(game, player);
      break;
    }
    case 'EXCHANGE': {
      const rest = without(player.rack, action.letters);
      if (!rest || action.letters.length === 0) {
        return { reason: phrase('These letters aren’t on your rack.') };
      }
      if (game.bag.length < RACK_SIZE) {
        return { reason: phrase('With fewer than 7 tiles in the bag nobody exchanges.') };
      }
      player.rack = rest;
      draw(game, player);
      game.bag = shuffle([...game.bag, ...action.letters]);
      move.exchanged = action.letters.length;
      break;
    }
    case 'RESIGN':
      player.hasResigned = true;
      break;
    case 'PASS':
    case 'TIMEOUT':
      break;
  }
  game.passes = action.type === 'PASS' || action.type === 'TIMEOUT' ? game.passes + 1 : 0;
  game.moves.push(move);
  game.version += 1;
  const playing = game.players.filter(({ hasResigned }) => !hasResigned);
  const hasEmptied = action.type === 'PLAY' && player.rack.length === 0;
  // Opponents whom the server plays don't go on among themselves.
  const isAlone = playing.length < 2 || playing.every(isBot);
  if (hasEmptied || isAlone || game.passes >= playing.length * ROUNDS_OF_PASSES) finish(game, player);
  else if (seat === game.currentSeat) beginTurn(game, nextSeat(game), now);
  return { move };
}

function finish(game: StoredGame, last: StoredPlayer) {
  let leftOver = 0;
  for (const player of game.players) {
    const held = player.rack.reduce((sum, letter) => sum + (TILE_POINTS.get(letter) ?? 0), 0);
    player.score -= held;
    leftOver += held;
  }
  if (last.rack.length === 0) last.score += leftOver;
  const seats = game.players.flatMap(({ hasResigned }, seat) => (hasResigned ? [] : seat));
  const best = Math.max(...seats.map((seat) => game.players[seat]?.score ?? 0));
  game.winnerSeats = seats.filter((seat) => game.players[seat]?.score === best);
  game.status = 'FINISHED';
  game.turnEndsAt = null;
  game.wakesAt = null;
}

function beginTurn(game: StoredGame, seat: number, now: number) {
  game.currentSeat = seat;
  game.givenSeconds = 0;
  const player = game.players[seat];
  const isPlayed = player !== undefined && isBot(player);
  game.turnEndsAt = game.turnSeconds && !isPlayed ? now + game.turnSeconds * 1000 : null;
  game.wakesAt = isPlayed ? now + THINKING_MS : game.turnEndsAt;
}

function nextSeat({ players, currentSeat }: StoredGame) {
  const order = players.map((_player, step) => (currentSeat + 1 + step) % players.length);
  return order.find((seat) => players[seat]?.hasResigned === false) ?? currentSeat;
}

function draw(game: StoredGame, player: StoredPlayer) {
  while (player.rack.length < RACK_SIZE) {
    const tile = game.bag.pop();
    if (tile === undefined) return;
    player.rack.push(tile);
  }
}

/** A rack without some of its letters, or null if they aren't all there. */
function without(rack: readonly string[], letters: readonly string[]): string[] | null {
  const rest = [...rack];
  for (const letter of letters) {
    const place = rest.indexOf(letter);
    if (place < 0) return null;
    rest.splice(place, 1);
  }
  return rest;
}
