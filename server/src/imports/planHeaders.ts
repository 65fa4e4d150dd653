import { plain } from '@corvanta/shared/src/text/plain';
import type { ExerciseGroupType } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import type { Reading } from './Reading.ts';
import { readSets } from './readSets.ts';
import type { ProgramDayType } from '@corvanta/shared/src/workout/Workout';

const ORDINALS = new Map(
  [
    'first second third fourth fifth sixth',
    'primera segunda tercera cuarta quinta sexta',
    'primer segundo tercer cuarto quinto sexto',
  ].flatMap((words) => words.split(' ').map((word, index) => [word, index + 1] as const)),
);
const NUMBER_WORDS = new Map(
  [
    'one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen',
    'un dos tres cuatro cinco seis siete ocho nueve diez once doce trece catorce quince',
  ].flatMap((words) => words.split(' ').map((word, index) => [word, index + 1] as const)),
);
const NUMBER = String.raw`\d{1,2}|(?:${[...NUMBER_WORDS.keys()].join('|')})\b`;

const TENS = new Map(
  'twenty thirty forty fifty sixty seventy eighty ninety hundred'
    .split(' ')
    .map((word, index) => [word, 10 * (index + 2)] as const),
);
const TENS_OF_WEIGHT = new RegExp(
  String.raw`\b(?:an?\s+)?(${[...TENS.keys()].join('|')})(?:[\s-]+(${[...NUMBER_WORDS.keys()].slice(0, 9).join('|')}))?\s+(?=(?:kilos?|kgs?|pounds?|lbs?|sec|min|reps?)\w*)`,
  'gi',
);

export const toCount = (text: string | undefined): number => {
  const word = (text ?? '').toLowerCase();
  return Number(word) || (NUMBER_WORDS.get(word) ?? ORDINALS.get(word) ?? 0);
};

const WEEK = new RegExp(
  String.raw`^(?:(?:cycle|block|training)\s+)?(?:week|wk|w(?=\d)|semana|sem(?=\.?\s*\d))s?\.?\s*#?(${NUMBER})(?:\s*(?:-|to|&|and|\+|al?|y)\s*(${NUMBER})(?!\d|[.,]\d|\s*(?:%|x\s*\d|kgs?\b|lbs?\b|sets?\b|series\b|reps?\b|min|km\b)))?\b[\s:.)-]*(.*)$`,
  'i',
);
const NAMED_WEEK = new RegExp(
  String.raw`^(?:(\d)(?:st|nd|rd|th|[ªº])|(${[...ORDINALS.keys()].join('|')})|next|last|another|following|pr[oó]xima|siguiente|[uú]ltima)\s+(?:week|semana)\b[\s:.)-]*(.*)$`,
  'i',
);

export interface WeekHeader {
  /** Without a number it follows the one before. */
  from: number | undefined;
  to: number | undefined;
  rest: string;
}

/** "Phase 1 - Base (4 weeks)" */
const LONG_PHASE =
  /^((?:phase|block|month|fase|bloque|mes)\s*\d\b[^\d(]*?)\s*[(:,-]\s*(\d{1,2})\s*(?:weeks|semanas)\)?\s*:?$/i;

/** "Phase 2 (weeks 4-6)" and "Strength block: weeks 5-8" */
const PHASE =
  /^(\p{L}[^()\d:]{2,30}?\d?)\s*(?:[:,-]\s*|\(\s*)((?:weeks?|wks?|semanas?)\s*\d{1,2}(?:\s*(?:-|to|al?|&|and|y)\s*\d{1,2})?\)?)\s*:?$/iu;

/** "Week 3", "Weeks 1-4: base" or "Next week". */
export function readWeekHeader(line: string): WeekHeader | undefined {
  const [, title, length] = LONG_PHASE.exec(line) ?? [];
  if (title) return { from: undefined, to: Number(length) - 1, rest: title };
  const [, phase, behind = ''] = PHASE.exec(line) ?? [];
  if (phase) {
    const weeks = readWeekHeader(behind.replace(')', ''));
    return weeks && { ...weeks, rest: weeks.rest || phase };
  }
  const week = WEEK.exec(line);
  if (week) return { from: toCount(week[1]), to: toCount(week[2] ?? week[1]), rest: week[3] ?? '' };
  const named = NAMED_WEEK.exec(line);
  if (!named) return undefined;
  const number = toCount(named[1] ?? named[2]) || undefined;
  return { from: number, to: number, rest: named[3] ?? '' };
}

const SETS_IN_WORDS = new RegExp(String.raw`\b(${NUMBER})\s+(sets?\s+of|series?\s+de)\s+(${NUMBER})\b`, 'gi');

const COUNTED_IN_WORDS = new RegExp(
  String.raw`\b(${[...NUMBER_WORDS.keys()].join('|')})\s+(?=(?:sets?|series|reps?|rounds?|rondas?|times|veces)\b)`,
  'gi',
);

/** "A minute and a half" */
const AND_HALF = /\b(an?|one|un|\d)\s+(minutes?|minutos?)\s+(?:and\s+a\s+half|y\s+medio)\b/gi;
/** "Three 30-second planks" */
const COUNTED_TIMES = new RegExp(
  String.raw`\b(${NUMBER})\s+(\d+)[\s-]*(s|secs?|seconds?|segundos?|mins?|minutes?|minutos?)[\s-]+(\p{L}[\p{L}-]+)(?=\W*$)`,
  'giu',
);
const TIMED = String.raw`(\d+)[\s-]*(s|secs?|seconds?|segs?|segundos?|mins?|minutes?|minutos?)`;
/** "A one-minute plank three times" */
const TIMED_BEFORE = new RegExp(
  String.raw`\b(?:an?\s+|una?\s+)?${TIMED}\s+(\p{L}[\p{L}\s-]*?)\s+(\d+)\s+(?:times|veces)\b`,
  'giu',
);
/** "3 planks of 30 seconds" */
const TIMED_BEHIND = new RegExp(
  String.raw`\b(\d{1,2})\s+((?!(?:sets?|series?|reps?|rounds?|rondas?|vueltas?|min|sec|seg|x)\p{L}*\s)\p{L}[\p{L}\s-]*?)\s+(?:of|for|de)\s+${TIMED}\b`,
  'giu',
);
const TIME_IN_WORDS = new RegExp(
  String.raw`\b(${[...NUMBER_WORDS.keys()].join('|')})[\s-]+(?=(?:minute|second|minuto|segundo)s?\b)`,
  'gi',
);

const TIMES_BEHIND = new RegExp(
  String.raw`\b(\d+\s*(?:s|secs?|seconds?|mins?|minutes?)),?\s+(${NUMBER})\s+times\b`,
  'gi',
);

/** "Three sets of ten" as "3 sets of 10", and "30 seconds, three times" as "3x30 seconds". */
export const writeNumbers = (line: string): string =>
  line
    .replaceAll(
      SETS_IN_WORDS,
      (_text, sets: string, of: string, reps: string) => `${toCount(sets)} ${of} ${toCount(reps)}`,
    )
    .replaceAll(
      TENS_OF_WEIGHT,
      (_text, tens: string, ones?: string) => `${(TENS.get(tens.toLowerCase()) ?? 0) + toCount(ones)} `,
    )
    .replaceAll(COUNTED_IN_WORDS, (_text, count: string) => `${toCount(count)} `)
    .replaceAll(AND_HALF, (_text, count: string) => `${60 * (Number(count) || 1) + 30} s`)
    .replaceAll(
      /\b(\d):(\d\d)\s*(?:min(?:ute|uto)?s?|m)\b(?!\s*(?:\/|per))/gi,
      (_text, minutes: string, seconds: string) => `${60 * Number(minutes) + Number(seconds)} s`,
    )
    .replaceAll(
      COUNTED_TIMES,
      (_text, count: string, time: string, unit: string, name: string) =>
        `${name} ${toCount(count)}x${time} ${unit}`,
    )
    .replaceAll(TIME_IN_WORDS, (_text, count: string) => `${toCount(count)} `)
    .replaceAll(TIMED_BEFORE, '$3 $4x$1 $2')
    .replaceAll(TIMED_BEHIND, '$2 $1x$3 $4')
    .replaceAll(TIMES_BEHIND, (_text, time: string, sets: string) => `${toCount(sets)}x${time}`);

const PAUSE = String.raw`(\d+|an?|una?|${[...NUMBER_WORDS.keys()].join('|')})(?:\s*(?:-|to|a)\s*\d+)?\s*(s|segs?|segundos?|secs?|seconds?|m|mins?|minutes?|minutos?)`;
const PAUSE_FOR_ALL = new RegExp(
  String.raw`^(?=.*\b(?:rest|everything|between|after|tras|descansos?|descansa|entre)\b)(?:(?:rest|take|leave|have|descansos?|descansa|deja|toma)\s*:?\s*(?:for\s+|de\s+)?)?${PAUSE}\s+(?:of\s+|de\s+)?(?:(?:rest|descanso)\s+)?(?:(?:for|after)\s+(?:everything|all|every|each)(?!\s+(?:workout|session|day|week|run|leg|arm|side))|(?:between|entre|after|tras)\s+(?:(?:all|the|your|each|las|cada)\s+)?(?:sets?|series?|rounds?|rondas?|vueltas?|supersets?|(?:super|bi|tri)series?))\b`,
  'i',
);

/** "Take your time between sets, about 90 secs" */
const PAUSE_BEHIND = new RegExp(
  String.raw`^[^\d(]*\b(?:between|entre)\s+(?:(?:all|the|your|each|las|cada)\s+)?(?:sets?|series?|rounds?|rondas?|vueltas?)\b[^\d(]{0,20}?${PAUSE}\W*$`,
  'i',
);

const PAUSE_BEHIND_TITLE = new RegExp(
  String.raw`^\p{L}[^\d(]{2,40}?[-,(:]\s*${PAUSE}\s+(?:of\s+|de\s+)?(?:rest|descanso)\)?$`,
  'iu',
);

/** "Back and biceps - 60 to 90 secs rest" */
export function readPauseBehindTitle(line: string): number | undefined {
  const [, amount, unit = ''] = PAUSE_BEHIND_TITLE.exec(line) ?? [];
  return amount ? (toCount(amount) || Number(amount) || 1) * (/^m/i.test(unit) ? 60 : 1) : undefined;
}

/** The seconds of "Rest a minute between sets" and "2 min for everything". */
export function readPauseForAll(line: string): number | undefined {
  const [, amount, unit] = PAUSE_FOR_ALL.exec(line) ?? PAUSE_BEHIND.exec(line) ?? [];
  if (!unit) return undefined;
  return (toCount(amount) || Number(amount) || 1) * (/^m/i.test(unit) ? 60 : 1);
}

export interface Rest {
  seconds: number;
  /** The exercises that it is for. Without them it is for all others. */
  names: string | null;
}

/** "Rest 2-3 min on squats, 90s on the rest" and "Rest: 90 s" */
export function readRests(line: string): Rest[] | undefined {
  if (!/(?<!\p{L})(?:rest|descans[oae]s?)(?!\p{L})/iu.test(line) || /\dx\d/i.test(line)) return undefined;
  const rests = line.split(/\s*[,;]\s*|\s+(?:and|y)\s+(?=\d)/).map((part, index): Rest | undefined => {
    const read = readSets(index === 0 ? part : `rest ${part}`, PLAIN_READING, 1);
    const names = read.left
      .join(' ')
      .replace(/^\W*(?:(?:and|y)\s+(?:repeat|repite|repetir)\b|(?:on|for|after|in|en|para|tras)\s+)/i, '')
      .replace(/[\s.!]+$/, '');
    const isForOthers =
      /^(?:the\s+)?(?:rest|others?|everything(?:\s+else)?|all(?:\s+others?)?|throughout|always|siempre|el resto|lo dem[aá]s|los dem[aá]s|todo)?$/i.test(
        names,
      );
    return read.rest && read.sets.length === 0
      ? { seconds: read.rest, names: isForOthers ? null : names }
      : undefined;
  });
  return rests.every((rest) => rest !== undefined) ? rests : undefined;
}

const PLAIN_READING: Reading = {
  pick: (low) => low,
  swapsManySets: true,
  offersChoice: true,
  weightUnit: 'KG',
};

export interface TrainingMax {
  name: string;
  kg: number;
}

const FIRST_WEIGHTS =
  /^(?:(?:my|your|tus?|mis?)\s+)?(?:start(?:ing)?\s+(?:weights?|loads?)|(?:pesos?|cargas?)\s+(?:iniciales|inicial|de\s+inicio))\s*[:=-]\s*(?=\p{L})/iu;

/** "Starting weights: squat 60 kg, bench 45 kg" */
export const readFirstWeights = (line: string, reading: Reading) =>
  readWeightList(FIRST_WEIGHTS, line, reading);

const MAXES =
  /^(?:[^:]{1,20}\s-\s+)?(?:training\s+maxes|tms?|1\s?rms?)\s+(?=\p{L}+(?:\s+\p{L}+)?\s+\d)|^(?:(?:my|your|current|tus?|mis?)\s+)?(?:training\s+max(?:es)?|tms?|1\s?rms?|rms?|max(?:es|imos)?|m[aá]ximos)\s*(?:\([^)]*\))?\s*[:=-]\s*(?=\p{L})/iu;

/** "Training maxes: squat 140, bench 100" */
export const readMaxes = (line: string, reading: Reading) => readWeightList(MAXES, line, reading);

function readWeightList(heading: RegExp, line: string, { weightUnit }: Reading): TrainingMax[] {
  const [head] = heading.exec(line) ?? [];
  if (!head) return [];
  return [
    ...line
      .slice(head.length)
      .matchAll(/(\p{L}[\p{L}\s&-]*?)\s*[:=-]?\s*(\d{2,3}(?:[.,]\d+)?)\s*(kgs?|lbs?)?(?![\d%])/giu),
  ].map(([, name = '', value = '', unit]) => {
    const isInPounds = unit ? /^l/i.test(unit) : weightUnit === 'LB';
    const amount = Number(value.replace(',', '.'));
    return { name, kg: isInPounds ? Math.round(amount * KG_PER_LB * 10) / 10 : amount };
  });
}

const KG_PER_LB = 0.4536;

const WEEKS_OF_MONTH = 4;
const LENGTH = new RegExp(
  String.raw`\b(${NUMBER})(?:\s*(?:-|to|or|al?|o)\s*(${NUMBER}))?[\s-]*(?:weeks?|wks?|semanas?)\b`,
  'gi',
);

/** "for 6 weeks" or "a 4-6 week block". Of several the longest is meant. */
export function readLength(line: string): { low: number; high: number } | undefined {
  if (/\b(?:for|durante|over)\s+(?:the\s+next|a|one|un|el\s+pr[oó]ximo)\s+(?:month|mes)\b/i.test(line))
    return { low: WEEKS_OF_MONTH, high: WEEKS_OF_MONTH };
  return [...line.matchAll(LENGTH)]
    .map(([, low, high]) => ({ low: toCount(low), high: toCount(high ?? low) }))
    .toSorted((a, b) => b.high - a.high)[0];
}

const WEEKDAYS = [
  'mon',
  'tue',
  'wed',
  'thu',
  'fri',
  'sat',
  'sun',
  'lun',
  'mar',
  'mié',
  'jue',
  'vie',
  'sáb',
  'dom',
];
/** "Mar" and "dom" begin other words, too. */
const WEEKDAY = String.raw`(?:(?:mon|tues?|wed(?:nes)?|thu(?:rs?)?|fri|sat(?:ur)?|sun)(?:days?)?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?|(?:lun|mar|mi[eé]|jue|vie|s[aá]b|dom)(?=\s*[.:,/-]))`;
const AND = String.raw`\s*(?:\/|,|&|\+|and|y)\s*`;
const ON_WEEKDAYS = new RegExp(
  String.raw`^(${WEEKDAY}(?:\s*(?:\/|,|&|\+|and|y)\s*${WEEKDAY})*)(?![a-z]|\s+(?:notes?|message|update)\b)[\s:.)=-]*(.*)$`,
  'i',
);
const NUMBERED_DAY = new RegExp(
  String.raw`^((?:(?:day|workout|session|d[ií]a|sesi[oó]n|entreno|entrenamiento)\s*#?(?:${NUMBER}|[a-f])|d\d)\b)[\s:.)=-]*(.*)$`,
  'i',
);
const DAY_WORDS =
  /^(?:push|pull|legs?|lower|upper|full|body|chest|back|arms?|shoulders?|delts|biceps|triceps|core|abs|glutes?|hams?|hamstrings|quads|cardio|conditioning|gym|strength|power|hypertrophy|heavy|light|rest|off|active|recovery|day|workout|session|and|a|b|c|d|\d|empuj[ea]r?|tir[oó]n|tracci[oó]n|jal[oó]n|piernas?|torso|tren|superior|inferior|cuerpo|completo|pecho|espalda|brazos?|hombros?|b[ií]ceps|tr[ií]ceps|abdomen|gl[uú]teos?|femorales|cu[aá]driceps|gemelos|fuerza|potencia|hipertrofia|pesad[oa]|liger[oa]|descanso|libre|activo|recuperaci[oó]n|d[ií]a|entreno|sesi[oó]n|y|de)$/i;

/** "Mon" or "Day 2", and nothing more. */
export const isWeekday = (text: string) =>
  new RegExp(String.raw`^(?:${WEEKDAY}|d(?:ay|[ií]a)\s*\d)$`, 'i').test(text.trim());

/** "Ok so mondays we do legs:" */
const BEFORE_WEEKDAY = new RegExp(
  String.raw`^(?:(?:ok(?:ay)?|so|on|every|and|then|los|el|cada|entonces)[\s,]+)+(?=${WEEKDAY}(?![a-z]))`,
  'i',
);
const DAYS_OF_WEEK = 7;

/** "Lower body (Mon & Thu)" and "Full body, Mon/Wed/Fri" */
const IN_BRACKETS = new RegExp(
  String.raw`^(.{2,40}?)\s*(?:\(\s*(${WEEKDAY}(?:${AND}${WEEKDAY})*)\s*\)|[,:-]\s*(${WEEKDAY}(?:${AND}${WEEKDAY})+))[\s:.-]*$`,
  'i',
);

/** The days that a line begins, from 1 for Monday, or "Day 1" without a place in the week. */
export function readDayHeader(
  written: string,
): { weekdays: number[]; name: string; rest: string } | undefined {
  const line = written.replace(BEFORE_WEEKDAY, '');
  const [, title, within, behind] = IN_BRACKETS.exec(line) ?? [];
  const inBrackets = within ?? behind;
  const [, first, rest = title] = inBrackets ? [line, inBrackets, title] : (ON_WEEKDAYS.exec(line) ?? []);
  if (first) {
    const days = (first.toLowerCase().match(/\p{L}{3,}/gu) ?? []).map((day) => day.slice(0, 3));
    const places = days.map((day) => WEEKDAYS.findIndex((known) => plain(known) === plain(day)));
    return {
      weekdays: places.flatMap((place) => (place < 0 ? [] : (place % DAYS_OF_WEEK) + 1)),
      name: places.some((place) => place >= DAYS_OF_WEEK) && places.length === 1 ? first : '',
      rest: (rest ?? '')
        .replace(/^(?:[ap]m|morning|afternoon|evening|por la (?:ma[nñ]ana|tarde|noche))\b[\s:.)-]*/i, '')
        .replace(/^(?:we|i|you|it's|is|toca|hacemos)\s+(?:(?:do|train|go for)\s+)?/i, ''),
    };
  }
  const numbered = NUMBERED_DAY.exec(line);
  if (numbered) {
    const name = (numbered[1] ?? '').replace(/^d(?=\d)/i, 'Day ');
    return { weekdays: [], name, rest: numbered[2] ?? '' };
  }
  const [, day = '', same = ''] =
    /^(.{2,20}?)[\s(:=-]+((?:same as|repeat|like|igual que|repetir)\s.+?)\)?$/i.exec(line) ?? [];
  if (day && isDayTitle(day)) return { weekdays: [], name: day, rest: same };
  return isDayTitle(line) ? { weekdays: [], name: '', rest: line.replace(/\s*:$/, '') } : undefined;
}

/** "Bench day (TM 100 kg)" */
const MAX_BEHIND = /(?<=\p{L})\s*[(,-]\s*(?:tm|training max|1rm)\s*[:=]?\s*\d[\d.,]*\s*(?:kgs?|lbs?)?\)?$/iu;

/** "Push", "Upper body", "Legs & core" and "Squat day". */
export function isDayTitle(written: string): boolean {
  const line = written.replace(MAX_BEHIND, '');
  const words = /\p{L}/u.test(line) ? (line.match(/[\p{L}\d]+/gu) ?? []) : [];
  const isNamedDay =
    words.length > 1 && words.length <= 3 && /^day$/i.test(words.at(-1) ?? '') && !isWeekday(words[0] ?? '');
  if (/^d[ií]a de(?: (?:la|los))?\s+\p{L}+(?: y \p{L}+)?\s*:?$/iu.test(line)) return true;
  return isNamedDay || (words.length > 0 && words.length <= 6 && words.every((word) => DAY_WORDS.test(word)));
}

export function readDayType(title: string): ProgramDayType {
  if (/^(?:(?:active\s+)?recovery|descanso activo|recuperaci[oó]n)(?!\p{L})/iu.test(title))
    return 'ActiveRecovery';
  if (/^(?:rest|off|nothing|day off|descanso|libre)\b|\brest day\b|d[ií]a de descanso/i.test(title))
    return 'Rest';
  return 'Workout';
}

/** "Exercises:" before their names. */
export const EXERCISES = /^\W*(?:main\s+)?(?:exercises|lifts|movements|ejercicios)\s*:\s*(?=\S)/i;

/** "Every 90 sec for 8 sets", "E2MOM x 5" and "cada 2 min, 10 min" */
const EVERY =
  /^(?:e(\d)?mom|(?:every|cada)\s+(?:(\d{1,3})(?::(\d\d))?\s*(s|secs?|seconds?|segs?|segundos|m|mins?|minutes?|minutos?|"|'|(?<=:\d\d))|min(?:ute|uto)))(?![\p{L}\d])(?:\s+on\s+the\s+\w+)?(?:[\s,(]*(?:x|for|por|durante)?\s*(\d{1,2})\s*(x|sets|rounds|times|series|rondas|vueltas|veces|mins?|minutes?|minutos?|')?(?![\p{L}\d]|\s*x))?[\s)]*/iu;

/** What is done at fixed times, and how often. */
function readEvery(line: string) {
  const [name, minutes, amount, seconds, unit = '', count, counted = ''] = EVERY.exec(line) ?? [];
  if (!name || !count) return undefined;
  const isShort = !seconds && /^(?:s|")/i.test(unit);
  const every = amount
    ? Number(amount) * (isShort ? 1 : 60) + Number(seconds ?? 0)
    : 60 * Number(minutes ?? 1);
  const isTime = /^(?:m|')/i.test(counted) || (!counted && !minutes && !amount);
  return {
    name: name.trim(),
    isTime,
    rounds: Math.max(1, isTime ? Math.floor((Number(count) * 60) / every) : Number(count)),
  };
}

const GROUPS: readonly (readonly [RegExp, ExerciseGroupType])[] = [
  [/^(?:super\s?sets?|(?:super|bi|tri)\s?series?)\b(?:\s*#?(?:\d|[a-d])\b)?/i, 'SUPERSET'],
  [/^(?:[a-z]+\s+){1,2}super\s?set(?=\s*:)/i, 'SUPERSET'],
  [
    /^(?:\d{1,2}\s*(?:min(?:utes?|utos)?|')\s*(?:emom|amrap)|(?:circuito?|emom|amrap)\b(?:\s*(?:x\s*|for\s+)?\d{1,2}(?:\s*(?:min(?:utes?|utos)?|'))?(?![\dx]))?)|^(\d{1,2})(?:-\d+)?\s*(?:rounds?|rondas?|vueltas?|times\s+(?:through|round|over))\b/i,
    'CIRCUIT',
  ],
  [
    /(?<=^\D+)\d{1,2}(?:-\d+)?\s*(?:rounds|rondas|vueltas|(?:times|x)\s+(?:through|round|over))\b.*$/i,
    'CIRCUIT',
  ],
  [/(?<=^[\p{L}\s]+\s)circuito?\s*x\s*\d{1,2}\s*:?$/iu, 'CIRCUIT'],
  // "3 sets of:"
  [/^\d{1,2}\s*(?:sets|series)(?:\s+(?:of|de))?\s*:$/i, 'CIRCUIT'],
  // "KB complex, 16 kg, 5 rounds:"
  [/(?<=^\p{L}[^:]*[\s,(])\d{1,2}\s*(?:rounds|rondas|vueltas)\)?\s*:$/iu, 'CIRCUIT'],
  [/^(?:warm[\s-]?up|calentamiento)\b/i, 'WARMUP'],
  [/^(?:cool[\s-]?down|enfriamiento|vuelta a la calma)\b/i, 'COOLDOWN'],
  [/^(?:finisher|finalizador)\b/i, 'SECTION'],
];

export interface GroupHeader {
  type: ExerciseGroupType;
  name: string;
  rounds: number;
  /** For so many turns something is done at fixed times: all of them each time, or one after the other. */
  times?: number;
  rest: string;
}

/** "Superset:" or "3 rounds of". What stands behind it may be exercises. */
export function readGroupHeader(line: string): GroupHeader | undefined {
  const every = readEvery(line);
  if (every) {
    const rest = line.slice(every.name.length).replace(/^[\s:,)-]+/, '');
    return {
      type: 'CIRCUIT',
      name: every.name.replace(/[\s(,]+$/, ''),
      rounds: every.isTime ? 1 : every.rounds,
      ...(every.isTime && { times: every.rounds }),
      rest,
    };
  }
  for (const [pattern, type] of GROUPS) {
    const found = pattern.exec(line);
    if (!found) continue;
    const [, told, times] =
      /(\d{1,2})(?:-\d+)?\s*(?:rounds?|rondas?|vueltas?|(?:times|x)\s+(?:through|round|over)|(?:sets|series)(?=(?:\s+(?:of|de))?\s*:$))\b|\bcircuito?\s*x\s*(\d{1,2})\b/i.exec(
        line,
      ) ?? [];
    // "Warm-up: 500m row, 2 rounds of squats" is rowed once.
    const isLater = type === 'WARMUP' && !/^\D*\d+(?:-\d+)?\s*(?:rounds?|rondas?|vueltas?)/i.test(line);
    const rounds = isLater ? 1 : Number(told ?? times ?? 1);
    const [timed = ''] = /\s+for\s+(?:time|quality)(?=\s*:\s*\S)/i.exec(line) ?? [];
    const rest = line
      .replace(pattern, '')
      .replace(timed, '')
      .replace(
        /^[\s,(x]*(?:\d+\s*(?:rounds?|rondas?|vueltas?))?[\s,)]*(?:of|for|de)?(?!\p{L})[\s:)-]*/iu,
        '',
      );
    const minutes = /emom/i.test(found[0]) ? Number(/\d+/.exec(found[0])?.[0] ?? 0) : 0;
    return {
      type,
      name: found[0].replace(/,.*$/, '').replace(/(?:\s+(?:of|de))?[\s:]*$/i, '') + timed,
      rounds,
      ...(minutes && { times: minutes }),
      rest,
    };
  }
  return undefined;
}
