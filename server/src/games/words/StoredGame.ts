import type { CorvantaWordsBotDifficultyEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsBotDifficultyEnum.generated';
import type { CorvantaWordsGameStatusEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsGameStatusEnum.generated';
import type { CorvantaWordsModeEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsModeEnum.generated';
import type { BoardTile, WordsMove } from '@corvanta/shared/src/games/words/WordGame';

export interface StoredPlayer {
  /** Null for opponents whom the server plays, and once somebody has deleted their account. */
  userId: string | null;
  /** Set for opponents whom the server plays. */
  difficulty?: CorvantaWordsBotDifficultyEnum;
  rack: string[];
  score: number;
  hasResigned: boolean;
}

/** A whole game, with all that players must not see of each other. Seats are places in `players`. */
export interface StoredGame {
  gameId: string;
  status: CorvantaWordsGameStatusEnum;
  mode: CorvantaWordsModeEnum;
  version: number;
  players: StoredPlayer[];
  maxPlayers: number;
  /** Whoever likes may take a seat. */
  isOpen: boolean;
  invitedIds: string[];
  board: BoardTile[];
  /** In the order in which tiles are drawn, from the end. */
  bag: string[];
  moves: WordsMove[];
  currentSeat: number;
  /** How many turns in a row have brought nothing because of a pass or a timeout. */
  passes: number;
  turnSeconds: number | null;
  givenSeconds: number;
  turnEndsAt: number | null;
  /** When the server must look at it: an opponent moves, or a turn runs out. */
  wakesAt: number | null;
  winnerSeats: number[];
  changedAt: number;
}

export const isBot = ({ difficulty }: StoredPlayer) => difficulty !== undefined;

export const seatOf = (game: StoredGame, userId: string) =>
  game.players.findIndex((player) => player.userId === userId);
