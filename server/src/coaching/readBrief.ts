import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { STRAINS } from '@corvanta/shared/src/optim/strains.table';
import { USUAL_WISHES, type WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { readRequestWords } from '../generation/readRequestWords.ts';

/** What a coach's brief asks for. */
export interface ReadBrief {
  weeks: number;
  /** A week. */
  days: number;
  wishes: WorkoutWishes;
  /** By the names that the generator knows. */
  injuries: string[];
}

const LONGEST_PROGRAM = 26;
const USUAL_WEEKS = 6;
const USUAL_DAYS = 3;

const readNumber = (text: string, words: RegExp, usual: number, most: number) =>
  clamp(Number(words.exec(text)?.[1] ?? usual), 1, most);

/** This server knows words, not sentences. */
export function readBrief(brief: string, exercises: readonly Exercise[]): ReadBrief {
  const text = brief.toLowerCase();
  const minutes = /(\d+)\s*-?\s*min/.exec(text)?.[1];
  // Other numbers are hours of sleep.
  const { durationMinutes: _hours, ...wishes } = readRequestWords(brief, exercises).wishes;
  return {
    weeks: readNumber(text, /(\d+)[ -]weeks?\b/, USUAL_WEEKS, LONGEST_PROGRAM),
    days: readNumber(text, /(\d+)(?: training)? days? a week/, USUAL_DAYS, 7),
    wishes: {
      ...USUAL_WISHES,
      ...wishes,
      ...(minutes && { durationMinutes: clamp(Number(minutes), 10, 180) }),
    },
    injuries: readInjuries(text),
  };
}

const HURTS = /work around|injur|hurt|pain|\bsore\b|\bavoid\b|\bbad (?:knee|back|shoulder|hip)/;

/** Of the sentences that tell of something that hurts. "Back after a break" tells of none. */
function readInjuries(text: string): string[] {
  const told = text
    .split(/(?<=[.!?"])\s+/)
    .filter((sentence) => HURTS.test(sentence))
    .join(' ');
  return Object.keys(STRAINS).filter((injury) => {
    const part = injury.toLowerCase().replace(/ (?:pain|strain)$/, '');
    // "Back" means both of its halves.
    return told.includes(part) || (part.endsWith(' back') && /\bback\b/.test(told));
  });
}
