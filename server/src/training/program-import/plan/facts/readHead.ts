/*
 * Builds the head of a day from a clause already cut into day and title marks, and tests titles
 * for rest, recovery and events. Weekdays, other day names and title go into separate fields of
 * the head, and isCalledSo compares such titles word by word.
 */
import { DAY_NAME, readWeekdays } from '../../values/readWeekdays.ts';
import { readWeeks } from '../../values/readWeeks.ts';
import type { Clause } from './cutHeads.ts';
import type { Head, PlanLine } from '../Fact.ts';
import { listTexts } from '../../marks/MarkedLine.ts';

/**
 * "Rest-pause" is a way of doing sets, so it makes no rest day.
 */
const REST =
  /^\W*(?:(?:complete|full|total|all)\s+)?(?:rest(?!\s*-?pause)|off|nothing|day\s+off|descans[oa]|libres?|nada)(?!\p{L})|\brest\s+day\b|d[ií]a\s+(?:de\s+descanso|libre)|\boff\W*$/iu;
const RECOVERY = /^\W*(?:(?:active\s+)?recovery|descanso\s+activo|recuperaci[oó]n)(?!\p{L})/iu;
export const isRestDay = (title: string): boolean => REST.test(title);
/**
 * These alternatives stand bare, so whoever builds a pattern from them must put them in a group.
 */
export const EVENTS =
  'race|big\\s+day|comp(?:etition|ete)?|meet|match|friendly|game|gala|regatta|tournament|carrera|competici[oó]n|partido|torneo|campeonato';
/** "Comp", "race day" and "the Bristol 10k race!", and not "race pace" or "comp group" */
const EVENT = new RegExp(
  String.raw`^(?!.*(?<!\p{L})(?:no|not|don['’]t|pre|before|after)(?!\p{L}))(?:\P{L}*[\p{L}\d.]+\s+){0,3}\W*(?:${EVENTS})(?:\s+day)?(?:\s+(?:v|vs|against|contra)(?!\p{L}).*)?\W*(?:\([^)]*\)\W*)?$`,
  'iu',
);
export const isEvent = (title: string): boolean => EVENT.test(title);
export const isRecovery = (title: string): boolean => RECOVERY.test(title);

/** The weekdays that a line names. */
export const listWeekdays = (line: Pick<PlanLine, 'marks'>): number[] =>
  listTexts(line, 'day').flatMap((text) => readWeekdays(text));

/**
 * "Days 1-3" has two numbers and is read as several days, while "Day 12" stays a mere name.
 */
const SEVERAL = /^\W*(?:days?|d[ií]as?)\W+\d+\D+\d/iu;

/** "Upper (heavy)" is called so. */
export const readKind = ({ titles, said }: Clause): string =>
  titles.length > 0 && said.marks.every(({ tag }) => tag === 'note')
    ? (/^\s*\(\p{L}+(?:\s+\p{L}+)?\)(?=\W*$)/u.exec(said.text)?.[0].trim() ?? '')
    : '';

const BY_NAME = new RegExp(String.raw`(?<!\p{L})${DAY_NAME}`, 'iu');

/** What the day of a clause is called by, and when it is. */
export function readHead(clause: Clause, id: number): Head {
  const { days } = clause;
  const weekdays = [...new Set(days.flatMap(({ text }) => readWeekdays(text)))].toSorted((a, b) => a - b);
  // Of "Monday" and "Day 1" only the second is kept as a name, since the first is already among
  // the weekdays.
  const names = days.flatMap(({ text }) => (readWeekdays(text).length === 0 ? text : []));
  const titles = clause.titles.map(({ text }) => text);
  const name = names.join(' ');
  const numbers = SEVERAL.test(name) ? readWeeks(name)?.(1) : undefined;
  return {
    id,
    weekdays,
    name,
    title: [titles.join(' & '), readKind(clause)].join(' ').trim(),
    ...(numbers && { numbers }),
    ...(days.some(({ text }) => BY_NAME.test(text)) && { areNamed: true }),
  };
}

const ANY =
  /^(?:workout|day|session|routine|training|rutina|d[ií]a|sesi[oó]n|entreno|entrenamiento|the|your|y|and)s?$/;
/**
 * Both sides lose a last "s" after two letters or more, so "legs" and "leg" meet as "leg", and
 * even "press" still equals itself as "pres".
 */
const toWords = (text: string) =>
  (text.toLowerCase().match(/[\p{L}\d]+/gu) ?? [])
    .filter((word) => !ANY.test(word))
    .map((word) => word.replace(/(?<=\p{L}{2})s$/u, ''));

/** "Workout A" is called "A", "leg day" is "legs", and "push" isn't "push B". */
export function isCalledSo(called: string, title: string): boolean {
  const [words, wanted] = [toWords(called), toWords(title)];
  // A title such as "Workout" leaves no words, and without the check of length it would match
  // everything. Further words in what is called do no harm: "push B" answers to "push".
  return wanted.length > 0 && wanted.every((word) => words.includes(word));
}
