import type { ExerciseGroupType } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import type { ProgramDayType } from '@corvanta/shared/src/workout/Workout';

const NUMBER_WORDS =
  'one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen'.split(' ');
const ORDINALS = ['first', 'second', 'third', 'fourth', 'fifth', 'sixth'];
const NUMBER = String.raw`\d{1,2}|${NUMBER_WORDS.join('|')}`;

export const toCount = (text: string | undefined): number => {
  const word = (text ?? '').toLowerCase();
  return Number(word) || NUMBER_WORDS.indexOf(word) + 1 || ORDINALS.indexOf(word) + 1;
};

const WEEK = new RegExp(
  String.raw`^(?:week|wk|w(?=\d))s?\s*#?(${NUMBER})(?:\s*(?:-|to|&|and|\+)\s*(${NUMBER}))?\b[\s:.)-]*(.*)$`,
  'i',
);
const NAMED_WEEK = new RegExp(
  String.raw`^(?:(\d)(?:st|nd|rd|th)|(${ORDINALS.join('|')})|next|last|another|following)\s+week\b[\s:.)-]*(.*)$`,
  'i',
);

export interface WeekHeader {
  /** Without a number it follows the one before. */
  from: number | undefined;
  to: number | undefined;
  rest: string;
}

/** "Week 3", "Weeks 1-4: base" or "Next week". */
export function readWeekHeader(line: string): WeekHeader | undefined {
  const week = WEEK.exec(line);
  if (week) return { from: toCount(week[1]), to: toCount(week[2] ?? week[1]), rest: week[3] ?? '' };
  const named = NAMED_WEEK.exec(line);
  if (!named) return undefined;
  const number = toCount(named[1] ?? named[2]) || undefined;
  return { from: number, to: number, rest: named[3] ?? '' };
}

const SETS_IN_WORDS = new RegExp(String.raw`\b(${NUMBER})\s+sets?\s+of\s+(${NUMBER})\b`, 'gi');

const TIMES_BEHIND = new RegExp(
  String.raw`\b(\d+\s*(?:s|secs?|seconds?|mins?|minutes?)),?\s+(${NUMBER})\s+times\b`,
  'gi',
);

/** "Three sets of ten" as "3 sets of 10", and "30 seconds, three times" as "3x30 seconds". */
export const writeNumbers = (line: string): string =>
  line
    .replaceAll(
      SETS_IN_WORDS,
      (_text, sets: string, reps: string) => `${toCount(sets)} sets of ${toCount(reps)}`,
    )
    .replaceAll(TIMES_BEHIND, (_text, time: string, sets: string) => `${toCount(sets)}x${time}`);

const PAUSE = String.raw`(\d+|an?|${NUMBER_WORDS.join('|')})(?:\s*-\s*\d+)?\s*(s|secs?|seconds?|m|mins?|minutes?)`;
const PAUSE_FOR_ALL = new RegExp(
  String.raw`^(?=.*\b(?:rest|everything|between)\b)(?:rest\s*:?\s*(?:for\s+)?)?${PAUSE}\s+(?:of\s+)?(?:rest\s+)?(?:(?:for|after)\s+(?:everything|all|every|each)(?!\s+(?:workout|session|day|week|run|leg|arm|side))|between\s+(?:(?:all|the|your)\s+)?sets)\b`,
  'i',
);

/** The seconds of "Rest a minute between sets" and "2 min for everything". */
export function readPauseForAll(line: string): number | undefined {
  const [, amount, unit] = PAUSE_FOR_ALL.exec(line) ?? [];
  if (!unit) return undefined;
  return (toCount(amount) || Number(amount) || 1) * (/^m/i.test(unit) ? 60 : 1);
}

const LENGTH = new RegExp(
  String.raw`\b(${NUMBER})(?:\s*(?:-|to|or)\s*(${NUMBER}))?[\s-]*(?:weeks?|wks?)\b`,
  'gi',
);

/** "for 6 weeks" or "a 4-6 week block". Of several the longest is meant. */
export function readLength(line: string): { low: number; high: number } | undefined {
  return [...line.matchAll(LENGTH)]
    .map(([, low, high]) => ({ low: toCount(low), high: toCount(high ?? low) }))
    .toSorted((a, b) => b.high - a.high)[0];
}

const WEEKDAYS = ['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'];
const WEEKDAY = String.raw`(?:mon|tues?|wed(?:nes)?|thu(?:rs?)?|fri|sat(?:ur)?|sun)(?:days?)?`;
const ON_WEEKDAYS = new RegExp(
  String.raw`^(${WEEKDAY}(?:\s*(?:\/|,|&|\+|and)\s*${WEEKDAY})*)(?![a-z]|\s+(?:notes?|message|update)\b)[\s:.)=-]*(.*)$`,
  'i',
);
const NUMBERED_DAY = new RegExp(
  String.raw`^((?:(?:day|workout|session)\s*#?(?:${NUMBER}|[a-f])|d\d)\b)[\s:.)=-]*(.*)$`,
  'i',
);
const DAY_WORDS =
  /^(?:push|pull|legs?|lower|upper|full|body|chest|back|arms?|shoulders?|delts|biceps|triceps|core|abs|glutes?|hams?|hamstrings|quads|cardio|conditioning|gym|strength|power|hypertrophy|heavy|light|rest|off|active|recovery|day|workout|session|and|a|b|c|d|\d)$/i;

/** "Mon" or "Day 2", and nothing more. */
export const isWeekday = (text: string) =>
  new RegExp(String.raw`^(?:${WEEKDAY}|day\s*\d)$`, 'i').test(text.trim());

const IN_BRACKETS = new RegExp(
  String.raw`^(.{2,40}?)\s*\((${WEEKDAY}(?:\s*(?:\/|,|&|\+|and)\s*${WEEKDAY})*)\)[\s:.-]*$`,
  'i',
);

/** The days that a line begins, from 1 for Monday, or "Day 1" without a place in the week. */
export function readDayHeader(line: string): { weekdays: number[]; name: string; rest: string } | undefined {
  const [, title, inBrackets] = IN_BRACKETS.exec(line) ?? [];
  const [, first, rest = title] = inBrackets ? [line, inBrackets] : (ON_WEEKDAYS.exec(line) ?? []);
  if (first) {
    const days = first.toLowerCase().match(/[a-z]{3,}/g) ?? [];
    return {
      weekdays: days.map((day) => WEEKDAYS.indexOf(day.slice(0, 3)) + 1).filter(Boolean),
      name: '',
      rest: (rest ?? '').replace(/^(?:[ap]m|morning|afternoon|evening)\b[\s:.)-]*/i, ''),
    };
  }
  const numbered = NUMBERED_DAY.exec(line);
  if (numbered) {
    const name = (numbered[1] ?? '').replace(/^d(?=\d)/i, 'Day ');
    return { weekdays: [], name, rest: numbered[2] ?? '' };
  }
  const [, day = '', same = ''] = /^(.{2,20}?)[\s(:=-]+((?:same as|repeat|like)\s.+?)\)?$/i.exec(line) ?? [];
  if (day && isDayTitle(day)) return { weekdays: [], name: day, rest: same };
  return isDayTitle(line) ? { weekdays: [], name: '', rest: line.replace(/\s*:$/, '') } : undefined;
}

/** "Push", "Upper body", "Legs & core" and "Squat day". */
export function isDayTitle(line: string): boolean {
  const words = line.match(/[\p{L}\d]+/gu) ?? [];
  const isNamedDay =
    words.length > 1 && words.length <= 3 && /^day$/i.test(words.at(-1) ?? '') && !isWeekday(words[0] ?? '');
  return isNamedDay || (words.length > 0 && words.length <= 6 && words.every((word) => DAY_WORDS.test(word)));
}

export function readDayType(title: string): ProgramDayType {
  if (/^(?:rest|off|nothing|day off)\b|\brest day\b/i.test(title)) return 'Rest';
  if (/^(?:active\s+)?recovery\b/i.test(title)) return 'ActiveRecovery';
  return 'Workout';
}

/** "Exercises:" before their names. */
export const EXERCISES = /^\W*(?:main\s+)?(?:exercises|lifts|movements)\s*:\s*(?=\S)/i;

const GROUPS: readonly (readonly [RegExp, ExerciseGroupType])[] = [
  [/^super\s?sets?\b/i, 'SUPERSET'],
  [/^(?:circuit|emom|amrap)\b|^(\d{1,2})(?:-\d+)?\s*rounds?\b/i, 'CIRCUIT'],
  [/(?<=^\D+)\d{1,2}(?:-\d+)?\s*rounds\b.*$/i, 'CIRCUIT'],
  [/^warm[\s-]?up\b/i, 'WARMUP'],
  [/^cool[\s-]?down\b/i, 'COOLDOWN'],
  [/^finisher\b/i, 'SECTION'],
];

/** "Superset:" or "3 rounds of". What stands behind it may be exercises. */
export function readGroupHeader(line: string) {
  for (const [pattern, type] of GROUPS) {
    const found = pattern.exec(line);
    if (!found) continue;
    const rounds = Number(/(\d{1,2})(?:-\d+)?\s*rounds?\b/i.exec(line)?.[1] ?? 1);
    const rest = line
      .replace(pattern, '')
      .replace(/^[\s,(x]*(?:\d+\s*rounds?)?[\s,)]*(?:of|for)?[\s:)-]*/i, '');
    return { type, name: found[0], rounds, rest };
  }
  return undefined;
}
