import type { WordsMessage } from './WordGame.ts';

/** What those who sit at a word game are told while they are connected. */
export type WordsEvent =
  | { type: 'words.game'; gameId: string }
  /** Without a game it was said to everybody. */
  | { type: 'words.message'; gameId: string | null; message: WordsMessage };
