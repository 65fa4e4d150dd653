import type { CorvantaWordsBotDifficultyEnum } from '../../api/valueSets/corvantaWordsBotDifficultyEnum.generated.ts';
import type { CorvantaWordsGameStatusEnum } from '../../api/valueSets/corvantaWordsGameStatusEnum.generated.ts';
import type { CorvantaWordsModeEnum } from '../../api/valueSets/corvantaWordsModeEnum.generated.ts';
import type { CorvantaWordsMoveTypeEnum } from '../../api/valueSets/corvantaWordsMoveTypeEnum.generated.ts';
import type { Phrase } from '../../localization/phrase.ts';

/** Somebody as the word game shows them. */
export interface WordsProfile {
  /** Null for opponents whom the server plays, and for people who have deleted their account. */
  userId: string | null;
  displayName: string;
  userName: string | null;
  profilePhotoUrl: string | null;
}

export interface WordsPlayer {
  seat: number;
  isYou: boolean;
  /** The server plays them. */
  isBot: boolean;
  difficulty?: CorvantaWordsBotDifficultyEnum;
  score: number;
  tileCount: number;
  hasResigned: boolean;
  profile: WordsProfile;
}

export interface BoardTile {
  row: number;
  col: number;
  /** For a blank the letter that it stands for. */
  letter: string;
  points: number;
  isBlank: boolean;
  /** The move that laid it. */
  moveNumber: number;
}

/** A tile of a play that isn't on the board yet. */
export interface Placement {
  row: number;
  col: number;
  letter: string;
  isBlank: boolean;
}

export interface ScoredWord {
  word: string;
  score: number;
}

export interface WordsMove {
  moveNumber: number;
  type: CorvantaWordsMoveTypeEnum;
  seat: number;
  score: number;
  /** The longest of a play comes first. */
  words: ScoredWord[];
  isBingo: boolean;
  /** How many tiles an exchange replaced. */
  exchanged?: number;
  madeAt: string;
}

/** A game as the list has it. */
export interface WordsGameSummary {
  gameId: string;
  /** Each move makes a new one. */
  version: number;
  status: CorvantaWordsGameStatusEnum;
  mode: CorvantaWordsModeEnum;
  players: WordsPlayer[];
  maxPlayers: number;
  /** Whoever it waits for may begin it. */
  isHost: boolean;
  /** The caller has no seat yet, and may take one. */
  canJoin: boolean;
  currentSeat: number;
  isYourTurn: boolean;
  /** When the turn runs out; left out where nobody is hurried. */
  turnDeadline?: string;
  /** The whole length of this turn, with the time that others have given. */
  turnSeconds?: number;
  /** Whether the caller may still give the current player more time. */
  canGiveTime: boolean;
  winnerUserIds: string[];
  winnerSeats: number[];
  lastMove: WordsMove | null;
  changedAt: string;
  /** The clock that deadlines are measured with. */
  serverTime: string;
}

export interface WordsGame extends WordsGameSummary {
  board: BoardTile[];
  /** The caller's own letters. */
  rack: string[];
  bagCount: number;
  moves: WordsMove[];
}

/** Null for whoever has left a game that hadn't begun. */
export type WordsMoveAnswer = { game: WordsGame; move: WordsMove } | null;

/** What the server would say to a play. */
export interface WordsPreview {
  isValid: boolean;
  reason?: Phrase;
  score: number;
  words: ScoredWord[];
}

export interface WordsMessage {
  messageId: string;
  text: string;
  sentAt: string;
  isYours: boolean;
  profile: WordsProfile;
}

/** How long a turn may take, in seconds. */
export const TURN_LENGTHS = [120, 86_400, 259_200] as const;
export const MOST_PLAYERS = 4;
