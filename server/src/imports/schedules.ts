import {
  isDayTitle,
  readDayHeader,
  readLength,
  readWeekHeader,
  WEEKDAY,
  WEEKDAY_NAMES,
} from './planHeaders.ts';
import { readStepsOfMany } from './changeWeights.ts';
import { readPauseForAll } from './rests.ts';
import { NUMBER, toCount } from './numbersInWords.ts';
import { cleanLine, HAS_SETS } from './planLines.ts';

interface Section {
  name: string;
  title: string;
  lines: string[];
}

const REST = /^(?:rest|off|descanso|libre)$/i;
const toName = (title: string): string =>
  title
    .toLowerCase()
    .replace(/^(?:workout|day|session|d[ií]a|sesi[oó]n|entreno|entrenamiento|rutina)\s+/, '')
    .trim();

/** Writes "Mon A, Wed B" and the workouts A and B below it as a Monday and a Wednesday. */
export function arrangeSchedule(written: readonly string[]): readonly string[] {
  const lines = nameDaysAhead(
    written.flatMap(partTitles).flatMap(partRests).flatMap(partDays).flatMap(partRounds),
  );
  const clean = lines.map(cleanLine);
  const turns = clean.map(readTurns);
  const planned = turns.some(Boolean) ? [] : clean.map(readSchedule);
  const names = new Set(
    turns.some(Boolean) ? ['a', 'b'] : planned.flatMap((days) => (days ?? []).map(({ name }) => name)),
  );
  const sections: Section[] = [];
  const others: string[] = [];
  const about: string[] = [];
  for (const [index, line] of clean.entries()) {
    const [, title = '', behind = ''] = /^([^:]{1,25}?)\s*(?::\s*(.*))?$/.exec(line) ?? [];
    const written = lines[index] ?? '';
    if (planned[index] && sections.length === 0) continue;
    if (turns[index]) about.push(written);
    else if (names.has(toName(title)))
      sections.push({ name: toName(title), title, lines: behind ? [behind] : [] });
    else (sections.at(-1)?.lines ?? others).push(written);
  }
  const isWhole = [...names].every((name) => sections.filter((one) => one.name === name).length === 1);
  const isPlain = !others.some((line) => HAS_SETS.test(cleanLine(line))) && !clean.some(readWeekHeader);
  if (names.size === 0 || !isWhole || !isPlain) return lines;
  const behind = takeWordsBehind(sections.at(-1)?.lines ?? []);
  const writeDay = (head: string, name: string) => {
    const section = sections.find((one) => one.name === name);
    return [`${head}: ${section?.title}`, ...(section?.lines ?? []), ''];
  };
  const heads = turns.find(Boolean);
  if (heads) {
    const length = clean.map(readLength).find(Boolean)?.low ?? 2;
    const weeks = Array.from({ length: Math.min(length, MOST_WEEKS) }, (_none, week) => [
      `Week ${week + 1}`,
      ...heads.flatMap((head, index) => writeDay(head, (week * heads.length + index) % 2 === 0 ? 'a' : 'b')),
    ]);
    return [...others, ...about, ...weeks.flat(), ...behind];
  }
  const days = planned.flatMap((one) => one ?? []).toSorted((one, other) => one.weekday - other.weekday);
  return [
    ...others,
    ...days.flatMap(({ weekday, name }) => writeDay(WEEKDAY_NAMES[weekday - 1] ?? '', name)),
    ...behind,
  ];
}

const MOST_WEEKS = 26;

const TIMES_A_WEEK = new RegExp(
  String.raw`\b(${NUMBER})\s*(?:x|days?|times|sessions|workouts|d[ií]as|veces|sesiones)\s*(?:an?|per|each|every|/|por|a\s+la)\s*(?:week|semana)`,
  'i',
);

/** The days of "Alternate A and B on Mon/Wed/Fri" or "Alternate A and B, 3 days per week". */
function readTurns(line: string): string[] | undefined {
  if (!/\b(?:alternat|altern[ae])/i.test(line) || !/\ba\b.{1,12}\bb\b|\bworkouts\b|\bentrenos\b/i.test(line))
    return undefined;
  const [, count] = TIMES_A_WEEK.exec(line) ?? [];
  if (count) return Array.from({ length: toCount(count) }, (_none, index) => `Day ${index + 1}`);
  const [, written = ''] = /(?:\b(?:on|every|los)|[,:(-])\s+([^,:()]*)[):.]*$/i.exec(line) ?? [];
  const { weekdays = [], rest = '' } = readDayHeader(written) ?? {};
  return weekdays.length > 1 && !rest ? weekdays.map((day) => WEEKDAY_NAMES[day - 1] ?? '') : undefined;
}

/** "Mon & Fri: upper, Wed: lower" */
function readSchedule(line: string): { weekday: number; name: string }[] | undefined {
  if (/\d/.test(line)) return undefined;
  const days = line.split(/\s*[,;]\s*/).map((part) => {
    const { weekdays = [], rest = '' } = readDayHeader(part) ?? {};
    const name = toName(rest.replace(/[\s.]+$/, ''));
    return weekdays.length > 0 && name ? weekdays.map((weekday) => ({ weekday, name })) : undefined;
  });
  return days.every((day) => day !== undefined)
    ? days.flat().filter(({ name }) => !REST.test(name))
    : undefined;
}

/** What stands apart below the last workout, and asks for no sets, is said of all. */
function takeWordsBehind(lines: string[]): string[] {
  const end = lines.findLastIndex((line) => HAS_SETS.test(cleanLine(line)));
  const blank = lines.findIndex(
    (line, index) =>
      index > end && (!line.trim() || readStepsOfMany(cleanLine(line)).length > 0 || readPauseForAll(line)),
  );
  return blank < 0 ? [] : lines.splice(blank);
}

/** "Push (Mon, Thu): bench 4x8, dips 3x10" */
const TITLED = new RegExp(String.raw`^([^:(]{3,25}\(\s*${WEEKDAY}[^()\d]*\))\s*:\s*(\S.*)$`, 'i');
const partTitles = (line: string): string[] => TITLED.exec(line.trim())?.slice(1) ?? [line];

/** "Full body A (rest 90 s)" */
function partRests(line: string): string[] {
  const [, title = '', rest, behind = rest] =
    /^(.{3,30}?)\s*\(\s*(?:(?:rest|descanso)\s*:?\s*(\d+\s*\p{L}+)|(\d+\s*\p{L}+)\s+(?:rest|descanso))\s*\)\W*$/iu.exec(
      line,
    ) ?? [];
  return behind && isDayTitle(cleanLine(title)) ? [title, `Rest ${behind} between sets`] : [line];
}

const NEXT_DAY = new RegExp(String.raw`\s*[,;|]\s*(?=${WEEKDAY}(?:\s*:)?\s+(?:\d|\p{L}))`, 'giu');

/** "Week 1 - Mon: 4x8, Thu: 6x4" */
const partDays = (line: string): string[] =>
  new RegExp(String.raw`^(?:[^,;|]*\s)?${WEEKDAY}(?:\s*:)?\s[^,;|]*\d`, 'i').test(line)
    ? line.split(NEXT_DAY)
    : [line];

/** "Week 1: 3 rounds - 10 squats, 8 push-ups" is a week and its circuit, and so is "8 x (1 min run, 90 s walk)". */
function partRounds(line: string): string[] {
  const [, head = '', rounds = '', list = '', behind = ''] =
    /^(.*?)\b(\d{1,2})\s*(?:x\s*\(|(?:rounds?|rondas?|vueltas?)\s*(?:[:(-]|of\b|de\b)\s*)([^()]*[,+][^()]*)\)?(.*)$/i.exec(
      line,
    ) ?? [];
  const isHeader = Boolean(readWeekHeader(cleanLine(head)) ?? readDayHeader(cleanLine(head)));
  const isAlone = !head.trim() && /x\s*\(/i.test(line);
  if (!list || /\dx\d/i.test(list) || !(isHeader || isAlone)) return [line];
  return [head, `${rounds} rounds: ${list}`, behind.replace(/^[\s,.;]+/, '')].filter((part) => part.trim());
}

const ON_DAYS =
  /^(?:do|repeat|train|run|haz|hazlo|repite|entrena)\s+(?:(?:it|this|esto)\s+)?(?:(?:on|every|los|cada)\s+)?(.+?)[\s.]*$/i;

/** "Do it Tue and Fri" below a workout */
function nameDaysAhead(lines: readonly string[]): readonly string[] {
  const clean = lines.map(cleanLine);
  const days = clean.map((line) => {
    const { weekdays = [], rest = '' } = readDayHeader(ON_DAYS.exec(line)?.[1] ?? '') ?? {};
    return rest ? [] : weekdays;
  });
  const at = days.findIndex((weekdays) => weekdays.length > 0);
  const start = clean.findIndex((line) => HAS_SETS.test(line) && !/\b(?:weeks?|semanas?)\b/i.test(line));
  if (at < 0 || start < 0 || clean.some((line) => readWeekHeader(line) ?? readDayHeader(line))) return lines;
  const head = days[at]?.map((weekday) => WEEKDAY_NAMES[weekday - 1]).join(' & ') ?? '';
  return [
    ...lines.slice(0, start),
    head,
    ...lines.slice(start).filter((_line, index) => start + index !== at),
  ];
}
