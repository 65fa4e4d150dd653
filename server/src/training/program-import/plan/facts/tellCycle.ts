import { plain } from '@corvanta/shared/src/text/plain';
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { inDigits } from '../../values/numbers.ts';
import { daysOnAndOff } from '../../values/readOften.ts';
import { ALL_DAYS, readWeekdays } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';
import { type Now, tell } from './Now.ts';
import { isCalledSo, isRestDay } from './readHead.ts';

const LEAST_NAMES = 3;
const REPEATS =
  /(?<!\p{L})(?:repeat|again|start\s+over|round|repit\p{L}*|repet\p{L}*|de\s+nuevo|otra\s+vez|(?:vuel\p{L}+|volver)\s+a\s+empezar|back\s+to)(?!\p{L})/iu;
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

/** The days that have no weekday, above and below, with those of rest. */
const listAll = ({ facts, next }: Now): readonly string[] =>
  [
    ...facts.flatMap(({ is, head }) =>
      is === 'day' && head?.weekdays.length === 0 ? head.title || head.name : [],
    ),
    ...next.flatMap((line) =>
      line.role === 'day' ? [...listTexts(line, 'title'), ...listTexts(line, 'day')].slice(0, 1) : [],
    ),
  ].filter(
    (day, index, all) => readWeekdays(day).length === 0 && (isRestDay(day) || all.indexOf(day) === index),
  );
const listDays = (now: Now): readonly string[] => listAll(now).filter((day) => !isRestDay(day));

/** "PPL rest PPL rest" and "PPLR" below "push", "pull" and "legs" */
function readLetters(now: Now, { text }: PlanLine): readonly boolean[] {
  const letters = listDays(now)
    .map(([first = '']) => first.toUpperCase())
    .join('');
  if (!/^[A-QS-Z]{2,}$/.test(letters)) return [];
  // "PPL, rest 2 min between sets" is no day of rest.
  const rest = String.raw`(?:rest|off|descanso)(?!\p{L}|\s+(?:\d|between|for|entre))`;
  const order = new RegExp(String.raw`(?<!\p{L})${letters}(?:${letters}|R|\W+|then|${rest})*(?!\p{L})`, 'u');
  const days = order.exec(text)?.[0].match(/rest|off|descanso|[A-Z]/g) ?? [];
  return days.map((day) => /^[A-QS-Z]$/.test(day));
}

/** "I do 2 on 1 off" below several days */
const readOnAndOff = (now: Now, line: PlanLine): readonly boolean[] =>
  listDays(now).length > 1 && line.role !== 'work' && !hasTag(line, 'exercise', 'day', 'rounds')
    ? daysOnAndOff(line.text)
    : [];

const DAYS_OFF =
  /(?:\b(\d) )?\b(?:rest days?|days? (?:of )?(?:rest|off)|dias? (?:de descanso|libres?))\b|\b(?:rest|descans\w+) (?:for )?(\d|an?|un) (?:days?|dias?)\b/;
const RESTS = /\b(?:rest|off|descans\w+)\b(?! (?:\d|for|as))/;
const A_WEEK = /^ (?:a|per|each|every|por|a la|cada) (?:week|semana)\b/;

/** "Push pull legs rest repeat", "rest a day, then start again" and "repeat, one rest day a week" */
function readRest(now: Now, line: PlanLine): readonly boolean[] {
  const days = listDays(now);
  const said = inDigits(plain(line.text).toLowerCase());
  const off = DAYS_OFF.exec(said);
  const isCycle =
    days.length > 1 &&
    (line.role === 'rule' || line.role === 'day') &&
    REPEATS.test(line.text) &&
    (off !== null || (RESTS.test(said) && days.every((day) => isCalledSo(line.text, day)))) &&
    !hasTag(line, 'rest', 'rounds', 'step', ...SETS);
  if (!isCycle) return [];
  const rests = Number(off?.[1] ?? off?.[2]) || 1;
  const isWeekly = off !== null && A_WEEK.test(said.slice(off.index + off[0].length));
  const all = listAll(now).map((day) => !isRestDay(day));
  const trained = isWeekly ? ALL_DAYS.slice(rests).map(() => true) : all.slice(0, all.lastIndexOf(true) + 1);
  return [...trained, ...Array.from({ length: rests }, () => false)];
}

/** What goes on over the end of a week. */
export function tellCycle(now: Now, line: PlanLine): boolean {
  const cycle = [readNames, readLetters, readOnAndOff, readRest]
    .map((read) => read(now, line))
    .find((days) => days.includes(false));
  if (cycle) tell(now, line, {}, { is: 'often', often: { isInTurn: true, cycle } });
  return cycle !== undefined;
}
