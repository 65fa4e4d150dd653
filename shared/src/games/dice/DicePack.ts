import type { Phrase } from '../../localization/phrase.ts';

/** A move that a die can show. */
export interface DiceMove {
  id: string;
  /** Its demonstration is that of the catalogue's exercise. */
  exerciseCode: string;
  /** In the plural, as one says it after a count. */
  name: Phrase;
  /** A held position is always timed. */
  hold: boolean;
  cue: Phrase;
}

export type DiceAmount = { kind: 'seconds'; seconds: number } | { kind: 'reps'; reps: number };

/** Six digits after a number sign. */
export interface DicePackColors {
  main: string;
  pale: string;
  deep: string;
}

/** What two dice of six faces say: how much, and what. */
export interface DicePack {
  id: string;
  label: Phrase;
  icon: 'walk-outline' | 'body-outline' | 'barbell-outline' | 'heart-outline';
  colors: DicePackColors;
  difficulty: { bars: number; color: string };
  amounts: readonly DiceAmount[];
  moves: readonly DiceMove[];
}
