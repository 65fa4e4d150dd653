import type { WordsProfile } from './WordGame.ts';

export interface WordsRecord {
  games: number;
  wins: number;
  totalScore: number;
  bestGame: number;
  bestWord: string | null;
  bestWordScore: number;
}

/** Somebody's place among all who play against people. */
export interface WordsStanding extends WordsRecord {
  /** Equals share one. */
  rank: number;
  isYou: boolean;
  profile: WordsProfile;
}

export interface WordsLeaderboard {
  standings: WordsStanding[];
  /** All that the caller has ever finished, also against opponents whom the server plays. */
  own: WordsRecord & { streak: number };
}
