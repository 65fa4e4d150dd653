import type { StoredGame, StoredPlayer } from './StoredGame.ts';

type Wanted = Pick<StoredGame, 'gameId' | 'maxPlayers'> & Partial<StoredGame>;

export const takeSeat = (player: Pick<StoredPlayer, 'userId' | 'difficulty'>): StoredPlayer => ({
  ...player,
  rack: [],
  score: 0,
  hasResigned: false,
});

/** A game that waits for players, with those who are there already. Without a wish nobody is hurried. */
export const createGame = (wanted: Wanted, userIds: readonly string[]): StoredGame => ({
  status: 'LOBBY',
  mode: 'UNTIMED',
  version: 1,
  players: userIds.map((userId) => takeSeat({ userId })),
  isOpen: false,
  invitedIds: [],
  board: [],
  bag: [],
  moves: [],
  currentSeat: 0,
  passes: 0,
  turnSeconds: null,
  givenSeconds: 0,
  turnEndsAt: null,
  wakesAt: null,
  winnerSeats: [],
  changedAt: 0,
  ...wanted,
});
