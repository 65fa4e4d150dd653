import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { USUAL_WISHES, type WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { type EffortChange, readLessEffort } from '../generation/changeEffort.ts';
import { type OwnLoads, readOwnLoads } from '../generation/ownLoads.ts';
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
  /** For whoever is to lift less than usual. */
  effort: EffortChange | null;
  ownLoads: OwnLoads[];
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
/** "4x/week", "two short strength sessions a week". */
const A_WEEK = new RegExp(
  `\\b${COUNT}(?: ?[x×]|(?! (?:weeks?|months?|min\\w*|hours?)\\b)(?: \\d+[ -]?min\\w*)?(?:(?! (?:${NUMBER_WORDS.join('|')})\\b) [a-z-]+){0,3}? (?:days?|times|sessions?|workouts?))? ?(?:/|an? |per |each |every )(?:week|wk)\\b`,
);
const OFTEN: readonly (readonly [words: RegExp, count: string])[] = [
  [/\bonce (?=an? |per |each |every )/g, '1 times '],
  [/\btwice (?=an? |per |each |every )/g, '2 times '],
  [/\b(?:at|on) (?:the )?weekends\b|\bweekends only\b/g, '2 days a week'],
];
/** "Mon/Wed/Fri". Alone, a day tells of an appointment or of a bad night. */
const WEEKDAY =
  /\b(mon|tue|wed|thu|fri|sat|sun)(?:(?:s|rs?|nes|ur)?days?\b|(?:s|rs?)?\b(?:(?= ?(?:[/,&+-]|and\b))|(?<=(?:[/,&+-]|\band) ?\w+)))/g;
const MONDAY_TO_FRIDAY = /\bmon(?:days?)? ?(?:-|–|to|through) ?fri(?:days?)?\b/;
const NOT_THEN = /\b(?:no|not|never|except|off|rest)(?: on)? (?:mon|tue|wed|thu|fri|sat|sun)[a-z]*/g;

function countWeekdays(text: string): number | undefined {
  if (MONDAY_TO_FRIDAY.test(text)) return 5;
  const named = new Set([...text.replace(NOT_THEN, ' ').matchAll(WEEKDAY)].map(([, day]) => day));
  return named.size > 1 ? named.size : undefined;
}

/** A single week, and no program with one in it. */
const DELOAD_WEEK =
  /(?<!\b(?:with|including|incl|and|plus|then) (?:an? )?)\b(?:deload|recovery) week\b(?! (?:every|each|after|at|in)\b)/;
const WEEKS = new RegExp(`${COUNT}[ -]weeks?\\b`);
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
  const text = OFTEN.reduce(
    (said, [often, count]) => said.replace(often, count),
    toEnglishRequest(brief).toLowerCase(),
  );
  const minutes = /(\d+)\s*-?\s*min/.exec(text)?.[1];
  const words = readRequestWords(toEnglishRequest(rest), exercises);
  // Other numbers are hours of sleep.
  const { durationMinutes: _hours, ...wishes } = words.wishes;
  return {
    weeks: readCount(text, [WEEKS], DELOAD_WEEK.test(text) ? 1 : USUAL_WEEKS, LONGEST_PROGRAM),
    days: readCount(text, [A_WEEK, DAYS], countWeekdays(text) ?? USUAL_DAYS, 7),
    wishes: {
      ...USUAL_WISHES,
      ...wishes,
      ...(minutes && { durationMinutes: clamp(Number(minutes), 10, 180) }),
    },
    words,
    ownLoads: readOwnLoads(text),
    effort: readLessEffort(toEnglishRequest(rest)),
    ...sore,
  };
}
