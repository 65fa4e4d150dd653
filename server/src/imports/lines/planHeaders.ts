import { NUMBER, ORDINALS, toCount } from './numbersInWords.ts';
import { plain } from '@corvanta/shared/src/text/plain';
import type { ExerciseGroupType } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import type { ProgramDayType } from '@corvanta/shared/src/workout/Workout';

const WEEK = new RegExp(
  String.raw`^(?:(?:cycle|block|training)\s+)?(?:week|wk|w(?=\d)|semana|sem(?=\.?\s*\d))s?\.?\s*#?(${NUMBER})(?:\s*(?:-|to|&|and|\+|al?|y)\s*(${NUMBER})(?!\d|[.,]\d|\s*(?:%|x\s*\d|kgs?\b|lbs?\b|sets?\b|series\b|reps?\b|min|km\b)))?\b[\s:.)=-]*(.*)$`,
  'i',
);
const NAMED_WEEK = new RegExp(
  String.raw`^(?:(\d)(?:st|nd|rd|th|[ªº])|(${[...ORDINALS.keys()].join('|')})|next|(?:the\s+|la\s+)?(?:last|final|[uú]ltima)|another|following|pr[oó]xima|siguiente)\s+(?:week|semana)\b[\s:.,)-]*(?:(?:is|es|will\s+be)\s+(?:an?\s+|de\s+)?)?(.*)$`,
  'i',
);

export interface WeekHeader {
  /** Without a number it follows the one before. */
  from: number | undefined;
  to: number | undefined;
  rest: string;
}

/** "Phase 1 - Base (4 weeks)" and "Block 2 (3 weeks): power" */
const LONG_PHASE =
  /^((?:phase|block|month|fase|bloque|mes)\s*\d\b[^\d(]*?)\s*[(:,–-]\s*(\d{1,2})\s*(?:weeks|semanas)\)?(?:\s*[:–-]\s*(.*))?$/iu;

/** "Phase 2 (weeks 4-6)" and "Strength block: weeks 5-8" */
const PHASE =
  /^(\p{L}[^()\d:]{2,30}?\d?)\s*(?:[:,-]\s*|\(\s*)((?:weeks?|wks?|semanas?)\s*\d{1,2}(?:\s*(?:-|to|al?|&|and|y)\s*\d{1,2})?\)?)\s*(?::\s*|-\s+|$)([^\d]*)$/iu;

/** "Week 3", "Weeks 1-4: base" or "Next week". */
export function readWeekHeader(line: string): WeekHeader | undefined {
  const [, title, length, name] = LONG_PHASE.exec(line) ?? [];
  // "Phase 1 (2 weeks): squats 3x10" has its work there.
  const named = name && /\d/.test(name) ? name : [title, name].filter(Boolean).join(': ');
  if (title) return { from: undefined, to: Number(length) - 1, rest: named };
  const [, phase, behind = '', more] = PHASE.exec(line) ?? [];
  if (phase) {
    const weeks = readWeekHeader(behind.replace(')', ''));
    return weeks && { ...weeks, rest: weeks.rest || [phase, more].filter(Boolean).join(': ') };
  }
  const week = WEEK.exec(line);
  if (week) return { from: toCount(week[1]), to: toCount(week[2] ?? week[1]), rest: week[3] ?? '' };
  const told = NAMED_WEEK.exec(line);
  if (!told) return undefined;
  const number = toCount(told[1] ?? told[2]) || undefined;
  return { from: number, to: number, rest: told[3] ?? '' };
}

/** "Last week: deload" */
export const isLastWeek = (line: string): boolean =>
  /^(?:the\s+|la\s+)?(?:last|final|[uú]ltima)\s+(?:week|semana)\b/i.test(line);

export const TIMES_A_WEEK = new RegExp(
  String.raw`\b(${NUMBER})\s*(?:x|(?:[a-z]+[\s-]+){0,2}(?:days?|times|sessions|workouts|runs|rides|d[ií]as|veces|sesiones|entrenos|entrenamientos|carreras|salidas))\s*(?:an?|per|each|every|/|por|a\s+la)\s*(?:week|semana)`,
  'i',
);
/** How often a week "three times a week" is. */
export const readTimesAWeek = (line: string): number =>
  /\b(?:every|each)\s+(?:single\s+)?day\b|\bdaily\b|\b(?:todos\s+los|cada)\s+d[ií]as?\b/i.test(line)
    ? DAYS_OF_WEEK
    : /\b(?:twice|dos\s+veces)\s+(?:an?|per|each|por|a\s+la|cada)\s+(?:week|semana)\b/i.test(line)
      ? 2
      : toCount(TIMES_A_WEEK.exec(line)?.[1]);

const WEEKS_OF_MONTH = 4;
const LENGTH = new RegExp(
  String.raw`\b(?<!\b(?:every|each|last|past|cada|[uú]ltimas)\s)(${NUMBER})(?:\s*(?:-|to|or|al?|o)\s*(${NUMBER}))?[\s-]*(?:weeks?|wks?|semanas?)\b`,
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

export const WEEKDAY_NAMES = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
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
export const WEEKDAY = String.raw`(?:(?:mon|tues?|weds?|wednes|thu(?:rs?)?|fri|sat(?:ur)?|sun)(?:days?)?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?|(?:lun|mar|mi[eé]|jue|vie|s[aá]b|dom)(?=\s*(?:[.:,/)-]|$)|\s+y\s|\s+\d[\d.,]*\s*(?:km?|m|min|x)\b))`;
const AND = String.raw`(?:\s*(?:\/|,|&|\+|and|y)\s*|\s+)`;
const ON_WEEKDAYS = new RegExp(
  String.raw`^(${WEEKDAY}(?:${AND}${WEEKDAY})*)(?![a-z]|\s+(?:notes?|message|update)\b)[\s:.,)=-]*(.*)$`,
  'i',
);
const NUMBERED_DAY = new RegExp(
  String.raw`^((?:(?:day|workout|session|d[ií]a|sesi[oó]n|entreno|entrenamiento)\s*#?(?:${NUMBER}|[a-f])|d\d)\b(?!\/\d))[\s:.)=-]*(.*)$`,
  'i',
);
const DAY_WORDS =
  /^(?:push|pull|legs?|lower|upper|full|body|chest|back|arms?|shoulders?|delts|biceps|triceps|bis?|tris?|core|abs|glutes?|hams?|hamstrings|quads|cardio|conditioning|gym|home|casa|gimnasio|strength|power|hypertrophy|heavy|light|rest|off|active|recovery|day|workout|session|and|a|b|c|d|\d|empuj[ea]r?|tir[oó]n|tracci[oó]n|jal[oó]n|piernas?|torso|tren|superior|inferior|cuerpo|completo|pecho|espalda|brazos?|hombros?|b[ií]ceps|tr[ií]ceps|abdomen|gl[uú]teos?|femorales|cu[aá]driceps|gemelos|fuerza|potencia|hipertrofia|pesad[oa]|liger[oa]|descanso|libre|activo|recuperaci[oó]n|d[ií]a|entreno|sesi[oó]n|y|de)$/i;

/** "Mon" or "Day 2", and nothing more. */
export const isWeekday = (text: string) =>
  new RegExp(String.raw`^(?:${WEEKDAY}|d(?:ay|[ií]a)\s*\d)$`, 'i').test(text.trim());

/** "Ok so mondays we do legs:" */
const BEFORE_WEEKDAY = new RegExp(
  String.raw`^(?:(?:ok(?:ay)?|so|on|every|and|then|los|el|cada|entonces)[\s,]+)+(?=${WEEKDAY}(?![a-z]))`,
  'i',
);
const ODD_OR_EVEN =
  /^(?:(?:on|los)\s+)?(?:(odd|even)(?:[\s-]+numbered)?\s+days|d[ií]as\s+((?:im)?pares))(?!\p{L})\s*:?/iu;
const DAYS_OF_WEEK = 7;

/** "Lower body (Mon & Thu)" and "Full body, Mon/Wed/Fri" */
const IN_BRACKETS = new RegExp(
  String.raw`^(.{2,40}?)\s*(?:\(\s*(${WEEKDAY}(?:${AND}${WEEKDAY})*)\s*\)(?:\s*[,:-]\s+[^\d:]*)?|[,:-]\s*(${WEEKDAY}(?:${AND}${WEEKDAY})+))[\s:.-]*$`,
  'i',
);

/** "Thursday, 12 Dec 2024 at 18:04" */
const DATE =
  /^[\s,]*\d{1,2}(?:st|nd|rd|th)?\s+(?:of\s+|de\s+)?(?:jan|feb|mar|apr|may|jun|jul|aug|sep|oct|nov|dec|ene|abr|ago|dic)\p{L}*[\s.,]*(?:(?:de\s+)?\d{4})?(?:[\s,]*(?:at\s+|a\s+las\s+)?\d{1,2}:\d\d)?\W*$/iu;

/** "Squat every Monday and Thursday", and not "we meet every Monday and Thursday" */
const NAMED = /^(?!(?:we|i|you|see|call|rest|train|go|do|come|meet|nos)\s)\p{L}+(?:\s\p{L}+)?$/iu;

/** The days that a line begins, from 1 for Monday, or "Day 1" without a place in the week. */
export function readDayHeader(
  written: string,
): { weekdays: number[]; name: string; rest: string } | undefined {
  const line = written
    .replace(ODD_OR_EVEN, (_days, english = '', spanish = '') =>
      /^(?:odd|im)/i.test(english + spanish) ? 'Mon, Wed, Fri, Sun:' : 'Tue, Thu, Sat:',
    )
    .replace(BEFORE_WEEKDAY, '');
  // "Full body on Mon and Fri"
  const [, plainTitle = '', often = '', places = ''] =
    /^(.{2,25}?)\s+(on|los|every|cada)\s+(.+?)\.?$/i.exec(line) ?? [];
  const isTitle = isDayTitle(plainTitle) || (/^(?:every|cada)/i.test(often) && NAMED.test(plainTitle));
  const [, title, within, behind] = IN_BRACKETS.exec(isTitle ? `${plainTitle}: ${places}` : line) ?? [];
  // "Monday, Wednesday and Friday" are three days, and the first is no title.
  const inBrackets = isWeekday(title?.split(' ').at(-1) ?? '') ? undefined : (within ?? behind);
  const [, first, rest = title] = inBrackets ? [line, inBrackets, title] : (ON_WEEKDAYS.exec(line) ?? []);
  if (first) {
    const days = (first.toLowerCase().match(/\p{L}{3,}/gu) ?? []).map((day) => day.slice(0, 3));
    const places = days.map((day) => WEEKDAYS.findIndex((known) => plain(known) === plain(day)));
    const isDated = DATE.test(rest ?? '');
    const isSpanish = places.some((place) => place >= DAYS_OF_WEEK) && places.length === 1;
    return {
      weekdays: places.flatMap((place) => (place < 0 ? [] : (place % DAYS_OF_WEEK) + 1)),
      name: isDated ? line : isSpanish ? first : '',
      rest: (isDated ? '' : (rest ?? ''))
        .replace(/^(?:[ap]m|morning|afternoon|evening|por la (?:ma[nñ]ana|tarde|noche))\b[\s:.)-]*/i, '')
        .replace(/^(?:(?:we|i|you|it's|is|toca|hacemos)\s+(?:(?:do|train|go for)\s+)?|(?:do|haz)\s+)/i, ''),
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

/** "Always the same" and "same workout each time" behind several days */
export const ALL_ALIKE = String.raw`(?:(?:always|siempre)\s+)?(?:(?:the\s+)?same|lo\s+mismo|(?:el|la)\s+mism[oa])(?:\s+(?:workout|session|exercises|entreno|entrenamiento|sesi[oó]n|rutina))?(?:\s+(?:each|every|cada)\s+(?:time|day|vez|d[ií]a))?`;

/** "Mon A, Wed B, Fri A" */
export const isSchedule = (line: string): boolean =>
  !/\d/.test(line) &&
  line
    .split(/\s*,\s*/)
    .filter((part) => /\s[A-D]$/.test(part) && (readDayHeader(part)?.weekdays.length ?? 0) > 0).length > 1;

/** "Bench day (TM 100 kg)" */
const MAX_BEHIND = /(?<=\p{L})\s*[(,-]\s*(?:tm|training max|1rm)\s*[:=]?\s*\d[\d.,]*\s*(?:kgs?|lbs?)?\)?$/iu;

/** "Push", "Upper body", "Legs & core" and "Squat day". */
export function isDayTitle(written: string): boolean {
  const line = written.replace(MAX_BEHIND, '');
  // "5-3-1 heavy", "5' rest" and "Rest: 3', 2', 1'"
  if (/^\d+(?:-\d|\s*['"])/.test(line)) return false;
  if (/^(?:rest|descanso)\W+\d/i.test(line)) return false;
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
  /^(?:e(\d)?mom|(?:every|cada)\s+(?:(\d{1,3})(?::(\d\d))?\s*(s|secs?|seconds?|segs?|segundos|m|mins?|minutes?|minutos?|"|'|(?<=:\d\d))|min(?:ute|uto)))(?![\p{L}\d])(?:\s+on\s+the\s+\w+)?(?:[\s,(]*(?:x|for|por|durante)?\s*(\d{1,2})\s*(x|sets|rounds|times|series|rondas|vueltas|veces|mins?|minutes?|minutos?|')?(?!(?!x\d+\s*(?:rounds|rondas|vueltas))(?:[\p{L}\d]|\s*x)))?[\s)]*/iu;
/** "EMOM 20 (5 rounds)", "EMOM 12, 4 rounds" and "EMOM 16x4 rounds" */
const ROUNDS_BEHIND = /^[\s,(x-]*(\d{1,2})\s*(?:rounds|rondas|vueltas)(?!\p{L})[\s)]*/iu;

/** What is done at fixed times, and how often. */
function readEvery(line: string) {
  const [name, minutes, amount, seconds, unit = '', count, counted = ''] = EVERY.exec(line) ?? [];
  if (!name || !count) return undefined;
  const [behind = '', rounds] = ROUNDS_BEHIND.exec(line.slice(name.length)) ?? [];
  const isShort = !seconds && /^(?:s|")/i.test(unit);
  const every = amount
    ? Number(amount) * (isShort ? 1 : 60) + Number(seconds ?? 0)
    : 60 * Number(minutes ?? 1);
  const isTime = !rounds && (/^(?:m|')/i.test(counted) || (!counted && !minutes && !amount));
  return {
    name: name.trim(),
    length: name.length + behind.length,
    isTime,
    isLong: every > 60,
    rounds: Math.max(1, isTime ? Math.floor((Number(count) * 60) / every) : Number(rounds ?? count)),
  };
}

const GROUPS: readonly (readonly [RegExp, ExerciseGroupType])[] = [
  [
    /^(?:(?:super|tri|giant)[\s-]?sets?|(?:super|bi|tri)\s?series?|series?\s+gigantes?)\b(?:\s*#?(?:\d|[a-d])\b(?!\s*x))?/i,
    'SUPERSET',
  ],
  [/^(?:[a-z]+\s+){1,2}super\s?set(?=\s*:)/i, 'SUPERSET'],
  [
    /^(?:\d{1,2}\s*(?:min(?:utes?|utos)?|')\s*(?:emom|amrap)|(?:circuito?|emom|amrap)\b(?:\s*(?:x\s*|for\s+)?\d{1,2}(?:\s*(?:min(?:utes?|utos)?|'))?(?![\dx]))?)|^(\d{1,2})(?:-\d+)?\s*(?:rounds?|rondas?|vueltas?|times\s+(?:through|round|over))\b/i,
    'CIRCUIT',
  ],
  [
    /(?<=^(?!(?:so\s+)?that['’]s\s)\D+)\d{1,2}(?:-\d+)?\s*(?:rounds|rondas|vueltas|(?:times|x)\s+(?:through|round|over))\b.*$/i,
    'CIRCUIT',
  ],
  [/(?<=^[\p{L}\s]+\s)circuito?\s*x\s*\d{1,2}\s*:?$/iu, 'CIRCUIT'],
  // "3 sets each:" are done one after the other, and "3 sets of:" in turn.
  [/^\d{1,2}\s*(?:sets|series)\s+(?:of\s+each|each|cada\s+uno)\s*:$/i, 'SECTION'],
  [/^\d{1,2}\s*(?:sets|series)(?:\s+(?:of|de))?\s*:$/i, 'CIRCUIT'],
  // "KB complex, 16 kg, 5 rounds:"
  [/(?<=^\p{L}[^:]*[\s,(])\d{1,2}\s*(?:rounds|rondas|vueltas)\)?\s*:$/iu, 'CIRCUIT'],
  [/^(?:warm[\s-]?up|calentamiento)\b/i, 'WARMUP'],
  [/^(?:cool[\s-]?down|enfriamiento|vuelta a la calma)\b/i, 'COOLDOWN'],
  [/^(?:finisher|finalizador)\b/i, 'SECTION'],
];

/** "Conditioning: EMOM 12" */
const LABEL_OF_GROUP =
  /^(?:[^\d(]|\([^)]*\)){2,40}?\d?(?::|\s-|["”])\s*(?=\d{1,2}\s*(?:rounds|rondas|vueltas|min\w*\s+(?:emom|amrap))\b|emom|amrap|every\s+\d|e\dmom)/iu;

const IN_TURN = /^\W*altern(?:at(?:e|ing)|ando|a)\W*$/i;

export interface GroupHeader {
  type: ExerciseGroupType;
  name: string;
  rounds: number;
  /** For so many turns something is done at fixed times: all of them each time, or one after the other. */
  times?: number;
  /** There is time enough for all of them each time. */
  isLong?: boolean;
  /** "Alternating" */
  isInTurn?: boolean;
  rest: string;
}

interface LabelledGroup extends GroupHeader {
  title: string;
  /** Its name says more than the heading above. */
  isNamed: boolean;
}

export const isAround = (type: ExerciseGroupType): boolean => type === 'WARMUP' || type === 'COOLDOWN';

/** The same behind a label of its own, which is the title of what is done in turn, or makes a warm-up of it. */
export function readLabelledGroup(line: string, heading: string): LabelledGroup | undefined {
  const [label = ''] = LABEL_OF_GROUP.exec(line) ?? [];
  const header = readGroupHeader(line.slice(label.length));
  if (!header) return undefined;
  const title = label.replace(/[\s:-]+$/, '');
  const own = readGroupHeader(title);
  // Below "Conditioning" the sets tell of "3 rounds", and nothing but the name of "AMRAP 15 min".
  const isTimed = heading !== '' && /amrap|emom|^(?:every|cada)\s/i.test(header.name);
  const isNamed = isTimed || isAround(header.type) || (header.type === 'SUPERSET' && /\d/.test(header.name));
  if (own && isAround(own.type)) return { ...header, type: own.type, name: title, title: '', isNamed };
  // "Circuit: 5 rounds"
  return { ...header, title: (own && !own.rest ? '' : title) || (isTimed ? heading : ''), isNamed };
}

/** "Superset:" or "3 rounds of". What stands behind it may be exercises. */
export function readGroupHeader(line: string): GroupHeader | undefined {
  const every = readEvery(line);
  if (every) {
    const rest = line.slice(every.length).replace(/^(?:[\s:,)-]+|of\s)+/, '');
    return {
      type: 'CIRCUIT',
      name: every.name.replace(/[\s(,]+$/, ''),
      rounds: every.isTime ? 1 : every.rounds,
      ...(every.isTime && { times: every.rounds, isLong: every.isLong }),
      rest,
    };
  }
  for (const [pattern, type] of GROUPS) {
    const found = pattern.exec(line);
    if (!found) continue;
    const [, told, times] =
      /(\d{1,2})(?:-\d+)?\s*(?:rounds?|rondas?|vueltas?|(?:times|x)\s+(?:through|round|over)|(?:sets|series)(?=(?:\s+(?:of\s+each|each|of|de|cada\s+uno))?\s*\)?\s*:?$))\b|(?:\bcircuito?|^[a-z\s-]*(?:sets?|series?))\s*\(?x\s*(\d{1,2})\b/i.exec(
        line,
      ) ?? [];
    // "Warm-up: 500m row, 2 rounds of squats" is rowed once.
    const isLater = type === 'WARMUP' && !/^\D*\d+(?:-\d+)?\s*(?:rounds?|rondas?|vueltas?)/i.test(line);
    const rounds = isLater ? 1 : Number(told ?? times ?? 1);
    const [timed = ''] =
      /\s+for\s+(?:time|quality)(?=\s*(?::|of)\s*\S|(?<=rounds\s+for\s+\w+)\s*:?\s*$)/i.exec(line) ?? [];
    const rest = line
      .replace(pattern, '')
      .replace(timed, '')
      .replace(
        /^[\s,(x]*(?:\d+\s*(?:rounds?|rondas?|vueltas?|(?:sets|series)(?=\W*$)|(?=,)))?[\s,)]*(?:of|for|de)?(?!\p{L})[\s:)-]*/iu,
        '',
      );
    const minutes = /emom/i.test(found[0]) ? Number(/\d+/.exec(found[0])?.[0] ?? 0) : 0;
    return {
      type,
      name: found[0].replace(/,.*$/, '').replace(/(?:\s+(?:of|de))?[\s:]*$/i, '') + timed,
      rounds,
      ...(minutes && { times: minutes }),
      isInTurn: IN_TURN.test(rest),
      rest: rest.replace(IN_TURN, ''),
    };
  }
  return undefined;
}

/** What a Spanish plan has at least one of */
export const SPANISH_PLAN =
  /\b(?:series|semana|lunes|martes|mi[eé]rcoles|jueves|viernes|descanso|repeticiones|sentadillas?|ejercicio)\b/i;
