import type { WordsMessage } from './WordGame.ts';

/** What those who sit at a word game are told while they are connected. */
export type WordsEvent =
  | { type: 'wordGame'; gameId: string }
  /** Without a game it was said to everybody. */
  | { type: 'wordMessage'; gameId: string | null; message: WordsMessage };
