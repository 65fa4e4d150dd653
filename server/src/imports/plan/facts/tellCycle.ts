import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { daysOnAndOff } from '../../values/readOften.ts';
import type { PlanLine } from '../Fact.ts';
import { type Now, tell } from './Now.ts';
import { isCalledSo, isRestDay } from './readHead.ts';

const LEAST_NAMES = 3;
const REPEATS =
  /(?<!\p{L})(?:repeat|again|start\s+over|round|repit\p{L}*|repet\p{L}*|de\s+nuevo|otra\s+vez)(?!\p{L})/iu;
export const listNames = (line: PlanLine): readonly string[] =>
  listTexts(line, 'title').flatMap((title) => title.split(/\s*(?:[,/&+]|\s(?:and|then|y|luego)\s)\s*/iu));

/** "Push, pull, legs, rest, repeat" */
function readNames(now: Now, line: PlanLine): readonly boolean[] {
  const listed = listNames(line);
  const words = listed.flatMap((name) => name.split(/\s+/));
  // "Push pull legs rest, repeat"
  const areWords = words.every(
    (word) => isRestDay(word) || listDays(now).some((day) => isCalledSo(day, word)),
  );
  const names = areWords ? words : listed;
  const isCycle =
    line.role === 'rule' &&
    names.length >= LEAST_NAMES &&
    REPEATS.test(line.text) &&
    !hasTag(line, 'day', 'exercise', ...SETS);
  return isCycle ? names.map((name) => !isRestDay(name)) : [];
}

const listDays = ({ facts }: Now): readonly string[] => [
  ...new Set(facts.flatMap(({ is, head }) => (is === 'day' && head ? head.title || head.name : []))),
];

/** "PPL rest PPL rest" and "PPLR" below "push", "pull" and "legs" */
function readLetters(now: Now, { text }: PlanLine): readonly boolean[] {
  const letters = listDays(now)
    .map(([first = '']) => first.toUpperCase())
    .join('');
  if (!/^[A-QS-Z]{2,}$/.test(letters)) return [];
  // "PPL, rest 2 min between sets" is no day of rest.
  const rest = String.raw`(?:rest|off|descanso)(?!\p{L}|\s+(?:\d|between|for|entre))`;
  const order = new RegExp(String.raw`(?<!\p{L})${letters}(?:${letters}|R|\W+|${rest})*(?!\p{L})`, 'u');
  const days = order.exec(text)?.[0].match(/rest|off|descanso|[A-Z]/g) ?? [];
  return days.map((day) => /^[A-QS-Z]$/.test(day));
}

/** "I do 2 on 1 off" below several days */
const readOnAndOff = (now: Now, line: PlanLine): readonly boolean[] =>
  listDays(now).length > 1 && line.role !== 'work' && !hasTag(line, 'exercise', 'day', 'rounds')
    ? daysOnAndOff(line.text)
    : [];

/** What goes on over the end of a week. */
export function tellCycle(now: Now, line: PlanLine): boolean {
  const cycle = [readNames, readLetters, readOnAndOff]
    .map((read) => read(now, line))
    .find((days) => days.includes(false));
  if (cycle) tell(now, line, {}, { is: 'often', often: { isInTurn: true, cycle } });
  return cycle !== undefined;
}
