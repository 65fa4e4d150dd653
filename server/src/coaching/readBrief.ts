import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { USUAL_WISHES, type WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { readRequestWords, type RequestWords } from '../generation/readRequestWords.ts';
import { readSore, type Sore } from '../generation/readSore.ts';
import { toEnglishRequest } from '../generation/toEnglishRequest.ts';

/** What a coach's brief asks for. */
export interface ReadBrief extends Omit<Sore, 'rest'> {
  weeks: number;
  /** A week. */
  days: number;
  wishes: WorkoutWishes;
  words: RequestWords;
}

const LONGEST_PROGRAM = 26;
const USUAL_WEEKS = 6;
const USUAL_DAYS = 3;

const NUMBER_WORDS = [
  'one',
  'two',
  'three',
  'four',
  'five',
  'six',
  'seven',
  'eight',
  'nine',
  'ten',
  'eleven',
  'twelve',
];
const COUNT = `(\\d+|${NUMBER_WORDS.join('|')})`;
/** "4x/week", "four sessions a week". */
const A_WEEK = new RegExp(
  `\\b${COUNT}(?: ?[x×]| (?:training )?(?:days?|times|sessions?|workouts?))? ?(?:/|an? |per |each |every )(?:week|wk)\\b`,
);
/** "4 days", but not "ill for 4 days" or "4 days ago". */
const DAYS = new RegExp(
  `(?<!\\b(?:for|last|past|after|every|in|ill|sick|off|away)(?: the)?(?: last| past)? )\\b${COUNT} (?:training )?days?\\b(?! (?:ago|off|of (?:rest|illness|fever)|later|before|apart|without|ill|sick))`,
);

const toNumber = (word: string | undefined) =>
  word === undefined ? undefined : NUMBER_WORDS.indexOf(word) + 1 || Number(word);

const readCount = (text: string, [...patterns]: readonly RegExp[], usual: number, most: number) =>
  clamp(toNumber(patterns.map((words) => words.exec(text)?.[1]).find(Boolean)) ?? usual, 1, most);

/** This server knows words, not sentences. */
export function readBrief(brief: string, exercises: readonly Exercise[]): ReadBrief {
  const { rest, ...sore } = readSore(brief);
  const text = toEnglishRequest(brief).toLowerCase();
  const minutes = /(\d+)\s*-?\s*min/.exec(text)?.[1];
  const words = readRequestWords(toEnglishRequest(rest), exercises);
  // Other numbers are hours of sleep.
  const { durationMinutes: _hours, ...wishes } = words.wishes;
  return {
    weeks: readCount(text, [new RegExp(`${COUNT}[ -]weeks?\\b`)], USUAL_WEEKS, LONGEST_PROGRAM),
    days: readCount(text, [A_WEEK, DAYS], USUAL_DAYS, 7),
    wishes: {
      ...USUAL_WISHES,
      ...wishes,
      ...(minutes && { durationMinutes: clamp(Number(minutes), 10, 180) }),
    },
    words,
    ...sore,
  };
}
