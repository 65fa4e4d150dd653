import type { ParseContext } from '../app-state/ParseContext.ts';
import { BEST_RATING } from '../../goals/nextGoalValue.ts';
import { type LocalParse, N, reading } from './LocalParse.ts';
import { nameWords } from './nameWords.ts';

const IRREGULAR: Readonly<Record<string, string>> = {
  took: 'take',
  taken: 'take',
  slept: 'sleep',
  drank: 'drink',
  drunk: 'drink',
  ate: 'eat',
  ran: 'run',
  did: 'do',
  done: 'do',
  wrote: 'write',
  written: 'write',
  went: 'go',
  had: 'have',
  got: 'get',
  meditation: 'meditate',
  journaling: 'journal',
  stretches: 'stretch',
  gratitude: 'grateful',
};

/** They never tell one goal from another. */
const GOAL_FILLER_WORDS = new Set(
  'min s h hour minute day daily week a x time per every your you check in off mark done do log today'.split(
    ' ',
  ),
);
/** They begin like a goal's word, and say something else: "ready" is not "read". */
const STRAY_WORDS = new Set(['ready']);
/** The stems of words that fit many goals, and alone name none: "stayed up late" is not "Push-ups". */
const WEAK_GOAL_WORDS = new Set(
  'tak hav do go get no mak eat drink up out to th on in at of for with by my and'.split(' '),
);
const LEAST_SCORE = 0.5;
const LEAST_SHARED_LETTERS = 4;

/** The part of a word that its forms share. */
export const stem = (word: string): string =>
  (Object.hasOwn(IRREGULAR, word) ? (IRREGULAR[word] ?? word) : word)
    .replace(/(?:ing|ed)$/, '')
    .replace(/e?s$/, '')
    .replace(/e$/, '');

/** The stems by which a goal is known. */
export const goalWords = (name: string): string[] =>
  nameWords(name)
    .filter((word) => !/^\d/.test(word) && !GOAL_FILLER_WORDS.has(word))
    .map(stem)
    .filter(Boolean);

type Goal = ParseContext['goals'][number];
export type GoalMatch = Goal & { score: number };

/** The goal that is meant, if one is. Water has a tool of its own. */
export function matchGoal(text: string, goals: readonly Goal[]): GoalMatch | null {
  const spoken = [
    ...new Set(
      nameWords(text)
        .filter((word) => !STRAY_WORDS.has(word))
        .map(stem),
    ),
  ];
  const isHeard = (word: string) =>
    spoken.some(
      (one) =>
        one === word ||
        (one.length >= LEAST_SHARED_LETTERS && (one.startsWith(word) || word.startsWith(one))),
    );
  let best: GoalMatch | null = null;
  for (const { name, type } of goals) {
    const words = /water/i.test(name) ? [] : goalWords(name);
    const heard = words.filter(isHeard);
    const score = heard.length / words.length;
    const isNamed = score === 1 || heard.some((word) => !WEAK_GOAL_WORDS.has(word));
    if (isNamed && score > (best?.score ?? 0)) best = { name, type, score };
  }
  return best && best.score >= LEAST_SCORE ? best : null;
}

const RATING = /\b(?:rate|rating|stars?|out of)\b/;
const STARS = new RegExp(String.raw`\b(?<value>${N}) (?:stars?\b|out of (?<most>\d+)\b)`);
const MOST_STARS = 5;
const NUMBER = new RegExp(String.raw`(?:^|\s)(${N})(?=\s|$)`);
const TIME = new RegExp(String.raw`\b${N} (?:h|min|s)\b`);
const isRated = (type: Goal['type'] | undefined) => type === 'STAR_RATING' || type === 'EMOJI_CHOICE';

const IS_DONE =
  /\b(?:mark(?:ed)?|check(?:ed)?|tick(?:ed)?|done|did|finished|completed?|log(?:ged)?)\b|^i \S+ed\b/;
const NOT_DONE = /^un ?(?:check|tick|mark)(?:ed)?\b|^mark .+ (?:not done|undone)$/;

/** A goal or habit that was worked on. */
export function parseGoal(text: string, { goals }: ParseContext): LocalParse[] {
  // How long somebody slept says nothing of how well.
  const isTime = TIME.test(text) && !RATING.test(text);
  const match = matchGoal(text, isTime ? goals.filter(({ type }) => !isRated(type)) : goals);
  if (!match) return [];
  const { name, type, score } = match;
  const isOpened = NOT_DONE.test(text);
  const value = isOpened ? 0 : readValue(text, type);
  const isSet = value !== undefined && (isOpened || RATING.test(text) || isRated(type));
  const args = { goal: name, ...(value !== undefined && { value }), ...(isSet && { mode: 'set' }) };
  const confidence = Math.min(0.94, 0.62 + 0.28 * score + (isOpened || IS_DONE.test(text) ? 0.06 : 0));
  return [reading('goals', 'log_goal', args, confidence)];
}

/** "4 stars" and "4 out of 5" are 8 of 10 halves. A number alone stays as it is. */
function readValue(text: string, type: Goal['type']): number | undefined {
  const { value, most = MOST_STARS } = STARS.exec(text)?.groups ?? {};
  if (type === 'STAR_RATING' && value && Number(most) > 0) {
    return Math.round((Number(value) * BEST_RATING) / Number(most));
  }
  const number = NUMBER.exec(text)?.[1];
  return number === undefined ? undefined : Number(number);
}
