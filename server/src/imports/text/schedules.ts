import {
  ALL_ALIKE,
  isDayTitle,
  isSchedule,
  readDayHeader,
  readGroupHeader,
  readLength,
  readTimesAWeek,
  readWeekHeader,
  TIMES_A_WEEK,
  WEEKDAY,
  WEEKDAY_NAMES,
} from '../lines/planHeaders.ts';
import { arrangeWeeks } from './arrangeWeeks.ts';
import { countWeeksUp } from './countWeeksUp.ts';
import { readStepsOfMany } from '../lines/stepsOfMany.ts';
import { readPauseForAll } from '../lines/rests.ts';
import { toCount } from '../lines/numbersInWords.ts';
import { cleanLine, HAS_SETS, isSentence } from '../lines/planLines.ts';
import { STEP_EACH_TIME } from '../sets/stepPatterns.ts';
import { saysOnlySetsOfRun } from './runs.ts';
import { partSessions } from './partSessions.ts';
import { listWeekdays, placeDays } from './placeDays.ts';
import { repeatDaysInWeeks } from './repeatDaysInWeeks.ts';
import { partLiftsAndDays, putDaysFirst, putLiftsOnDays } from './putDaysFirst.ts';
import { putWeeksFirst } from './putWeeksFirst.ts';
import { READ_AHEAD } from './whatFollows.ts';
import { readSchedule, toName } from '../lines/plannedDays.ts';
import { isChangedWeek, isEasierWeek } from './writeDeloads.ts';

interface Section {
  name: string;
  title: string;
  lines: string[];
}

/** "A) 5x500 m" and "B) 20 min steady" are sessions of their own where the plan has as many a week. */
function nameLetteredSessions(lines: readonly string[]): readonly string[] {
  // "Mon A, Wed B" below "A) squat 5x5" and "B) deadlift 1x5"
  if (lines.some((line) => isSchedule(cleanLine(line))))
    return lines.map((line) => line.replace(/^(\s*[A-F])\)\s+(?=\p{L})/u, '$1: '));
  const letters = lines.map((line) => /^\s*([A-F])\s*[).:]\s+(\d.*)$/.exec(line));
  const sessions = letters.filter((session) => session !== null);
  const often = Math.max(...lines.map((line) => toCount(TIMES_A_WEEK.exec(line)?.[1])));
  const areRuns = sessions.every(([, , work = '']) => saysOnlySetsOfRun(cleanLine(work)));
  if (sessions.length < 2 || sessions.length !== often || !areRuns) return lines;
  return lines.flatMap((line, index) => {
    const [, letter, work = ''] = letters[index] ?? [];
    return letter ? [`Day ${letter}`, work] : line;
  });
}

/** "W1D1 5x5" */
const WEEK_AND_DAY = /^\W*w(?:k|eek)?\s*(\d{1,2})\s*[-.,/]?\s*d(?:ay)?\s*(\d)\b\W*/i;

/** Writes "Mon A, Wed B" and the workouts A and B below it as a Monday and a Wednesday. */
export function arrangeSchedule(written: readonly string[]): readonly string[] {
  const lines = repeatDaysInWeeks(
    arrangeWeeks(
      nameDaysAhead(
        putWeeksFirst(
          putDaysFirst(
            putLiftsOnDays(
              countWeeksUp(nameLetteredSessions(placeDays(written).flatMap(partLiftsAndDays))),
            ).map((line) => line.replace(WEEK_AND_DAY, 'Week $1, Day $2: ')),
          ),
        )
          .flatMap(partFixedTimes)
          .flatMap(partTitles)
          .flatMap(partRests)
          .map(putDaysOfWeekFirst)
          .flatMap(partDays)
          .flatMap(partSessions)
          .flatMap(partRounds),
      ),
    ),
  );
  const clean = lines.map(cleanLine);
  const turns = readTurns(clean);
  const titles = clean.map((line, index) => readTitle(line, clean[index + 1]));
  const known = new Set(titles.map(({ title }) => toName(title)));
  // "See you on Friday" plans nothing.
  const planned = turns
    ? []
    : clean.map(readSchedule).map((days) => (days?.every(({ name }) => known.has(name)) ? days : undefined));
  const names = new Set(turns?.names ?? planned.flatMap((days) => (days ?? []).map(({ name }) => name)));
  const isAlike = !turns || turns.heads.length % turns.names.length === 0;
  const sections: Section[] = [];
  const others: string[] = [];
  const about: string[] = [];
  const behindTurns: string[] = [];
  let isBehindTurns = false;
  for (const [index, line] of clean.entries()) {
    const { title = '', behind = '' } = titles[index] ?? {};
    const written = lines[index] ?? '';
    if (planned[index] && (sections.length === 0 || (planned[index]?.length ?? 0) > 1)) continue;
    // It gets its place among weeks that differ.
    if (!isAlike && isChangedWeek(line)) continue;
    const isTitle = names.has(toName(title));
    // "Push/pull/legs, 6 days a week" is the plan's title, too.
    const isTold = turns?.told.has(index) && (sections.length > 0 || IN_TURNS.test(line));
    isBehindTurns = !isTitle && (isBehindTurns || (sections.length > 0 && Boolean(isTold)));
    if (isTold) about.push(readStepsOfMany(line).length > 0 ? written : READ_AHEAD + written);
    else if (isBehindTurns) behindTurns.push(written);
    else if (isTitle) sections.push({ name: toName(title), title, lines: behind ? [behind] : [] });
    else (sections.at(-1)?.lines ?? others).push(written);
  }
  const isWhole = [...names].every((name) => sections.filter((one) => one.name === name).length === 1);
  // "Tuesday: 6x400 m" among "Wednesday: strength A" has its work there.
  const fixed = others.flatMap((line) => {
    const { weekdays: [weekday] = [] } = readDayHeader(cleanLine(line)) ?? {};
    return weekday && HAS_SETS.test(cleanLine(line)) ? { weekday, line } : [];
  });
  // "Intervals: wk1 4x400 m, wk2 6x400 m" is put in its place later.
  const isByWeek = sections.some(({ lines: held }) => held.some((line) => WEEK_WITHIN.test(line)));
  const unfixed = others.filter((line) => !fixed.some((one) => one.line === line));
  const isPlain =
    !(isByWeek && fixed.length > 0) &&
    !unfixed.map(cleanLine).some((line) => HAS_SETS.test(line) && !isSentence(line)) &&
    clean.every((line) => !readWeekHeader(line) || isChangedWeek(line));
  if (names.size === 0 || !isWhole || !isPlain) return lines;
  const kinds = takeKinds(sections.at(-1)?.lines ?? []);
  const behind = takeWordsBehind(sections.at(-1)?.lines ?? []);
  const writeDay = (head: string, name: string, manner = '') => {
    const section = sections.find((one) => one.name === name);
    const sets = kinds.find(({ kind }) => manner.toLowerCase().startsWith(kind))?.sets;
    return [
      `${head}: ${section?.title}${manner && ` (${manner})`}`,
      ...(sets ? [`All exercises ${sets}`] : []),
      ...(section?.lines ?? []),
      '',
    ];
  };
  if (turns) {
    const { heads } = turns;
    let turn = 0;
    // "A/B/A one week, B/A/B the next" are two.
    const length = Math.max(2, clean.map(readLength).find(Boolean)?.low ?? 2);
    const weeks = Array.from({ length: isAlike ? 1 : Math.min(length, MOST_WEEKS) }, (_none, index) => {
      // An easier week is done like the one before it.
      const easier = clean.find((line) => isEasierWeek(line) && readWeekHeader(line)?.from === index + 1);
      if (!isAlike && easier) return [easier];
      const days = heads.flatMap((head) => writeDay(head, turns.names[turn++ % turns.names.length] ?? ''));
      return isAlike ? days : [`Week ${index + 1}`, ...days];
    });
    return [...others, ...weeks.flat(), ...behind, ...about, ...behindTurns];
  }
  const days = planned
    .flatMap((one) => one ?? [])
    .map(({ weekday, name, manner }) => ({
      weekday,
      lines: writeDay(WEEKDAY_NAMES[weekday - 1] ?? '', name, manner),
    }));
  const all = [...days, ...fixed.map(({ weekday, line }) => ({ weekday, lines: [line, ''] }))];
  return [
    ...unfixed,
    ...all.toSorted((one, other) => one.weekday - other.weekday).flatMap((one) => one.lines),
    ...behind,
  ];
}

const MOST_WEEKS = 26;
const WEEK_WITHIN = /\b(?:w(?:ee)?k|w|semana|sem)\s*\d/i;

/** "Push: bench 5x5" is a title and its first exercise, and "Day 1: squat & push" above "Squat 3x5" only a title. */
function readTitle(line: string, next = ''): { title: string; behind: string } {
  const [, title = '', behind = ''] = /^([^:]{1,25}?)\s*(?::\s*(.*))?$/.exec(line) ?? [];
  const isWhole = readDayHeader(line)?.name && !HAS_SETS.test(line) && HAS_SETS.test(next);
  return isWhole ? { title: line, behind: '' } : { title, behind };
}

/** "Alternate", "take turns" and "A/B/A one week, B/A/B the next" */
const IN_TURNS =
  /\b(?:then\s+(?:swap|switch)|alternat|altern[aeo]|rotat|rota|take\s+turns|in\s+turns?|al\s+rev[eé]s|(?:the\s+)?other\s+way\s+(?:a?round)|vice\s+versa)|\b(?:a\W{0,3}b\W{0,3}a|b\W{0,3}a\W{0,3}b)\b/i;
/** "Do each day twice a week" */
const EACH_TWICE =
  /\b(?:repeat|run|do|repetir|repite|haz)\s+(?:it|this|everything|todo|(?:the|el|la)\s+\p{L}+)\s+(?:twice|two\s+times|2\s*(?:x|times|veces)|dos\s+veces)(?!\p{L})|\b(?:each|every|both|all|cada|ambos)\s+(?:\p{L}+\s+)?(?:one|days?|workouts?|sessions?|d[ií]as?|entrenos?|sesi[oó]n(?:es)?)\s+(?:twice|two\s+times|2\s*x|dos\s+veces)(?!\p{L})/iu;
interface Turns {
  /** The days of a week. */
  heads: readonly string[];
  /** The workouts in their order. */
  names: readonly string[];
  /** The lines that say so. */
  told: ReadonlySet<number>;
}

/** Finds the workouts that take turns, and on which days. */
function readTurns(lines: readonly string[]): Turns | undefined {
  const isPlain = (line: string) => !HAS_SETS.test(line.replace(TIMES_A_WEEK, ''));
  const countDays = (line: string) => (isPlain(line) ? toCount(TIMES_A_WEEK.exec(line)?.[1]) : 0);
  const isTold = lines.some((line) => IN_TURNS.test(line) && isPlain(line));
  const told = lines.findIndex((line) =>
    isTold ? IN_TURNS.test(line) && isPlain(line) : countDays(line) > 1 || EACH_TWICE.test(line),
  );
  if (told < 0) return undefined;
  const titles = lines.flatMap((line, index) => {
    const [, title = '', behind = ''] = /^([^:]{1,25}?)\s*(?::\s*(.*))?$/.exec(line) ?? [];
    const isTitle = index !== told && readDayHeader(title)?.weekdays.length === 0 && !HAS_SETS.test(title);
    return isTitle && (!behind || HAS_SETS.test(behind)) ? toName(title) : [];
  });
  const names = [...new Set(titles)];
  if (names.length < 2 || names.length > MOST_IN_TURNS || names.length < titles.length) return undefined;
  // "Upper/lower, 4 days a week" has each of them twice.
  const areTwice = EACH_TWICE.test(lines[told] ?? '');
  const often = areTwice ? 2 : countDays(lines[told] ?? '') / names.length;
  if (!isTold && (often < 2 || !Number.isInteger(often))) return undefined;
  // The days may stand beside it, or in a line of their own.
  for (const at of [told, ...lines.keys()]) {
    const line = lines[at] ?? '';
    if (!isPlain(line)) continue;
    const weekdays = listWeekdays(line);
    const count = areTwice ? 2 * names.length : toCount(TIMES_A_WEEK.exec(line)?.[1]);
    const heads =
      weekdays.length > 1
        ? weekdays.map((day) => WEEKDAY_NAMES[day - 1] ?? '')
        : Array.from({ length: count }, (_none, index) => `Day ${index + 1}`);
    if (heads.length > 1) return { heads, names, told: new Set([told, at]) };
  }
  const isWeekOfThree = /\ba\W{0,3}b\W{0,3}a\b/i.test(lines[told] ?? '');
  return isWeekOfThree ? { heads: ['Day 1', 'Day 2', 'Day 3'], names, told: new Set([told]) } : undefined;
}

const MOST_IN_TURNS = 4;

const KIND =
  /(heavy|light|medium|hard|easy|pesad|liger|suave)\p{L}*\s+(?:days?|d[ií]as?)?\s*[:=]?\s*(\d{1,2}\s*x\s*\d[\d\s%@.-]*)/giu;

/** "Heavy days 4x5, light days 3x12" */
function takeKinds(lines: string[]): { kind: string; sets: string }[] {
  const at = lines.findIndex(
    (line) => line.search(KIND) >= 0 && !line.replaceAll(KIND, '').replaceAll(/\b(?:and|y)\b|[\s,.;]/g, ''),
  );
  const said = at < 0 ? '' : lines.splice(at, 1).join('');
  return [...said.matchAll(KIND)].map(([, kind = '', sets = '']) => ({
    kind: kind.toLowerCase(),
    sets: sets.trim(),
  }));
}

/** What stands apart below the last workout, and asks for no sets, is said of all. */
function takeWordsBehind(lines: string[]): string[] {
  const end = lines
    .map(cleanLine)
    .findLastIndex((line) => HAS_SETS.test(line) && !isChangedWeek(line) && !isSentence(line));
  const isOfAll = (line: string) =>
    !line || isChangedWeek(line) || readStepsOfMany(line).length > 0 || readPauseForAll(line);
  const blank = lines.findIndex((line, index) => index > end && isOfAll(cleanLine(line)));
  return blank < 0 ? [] : lines.splice(blank);
}

/** "Push (Mon, Thu): bench 4x8, dips 3x10" */
const TITLED = new RegExp(String.raw`^([^:(]{3,25}\(\s*${WEEKDAY}[^()\d]*\))\s*:\s*(\S.*)$`, 'i');
/** "Squat (Mon): wk1 4x4, wk2 4x3" */
const TITLED_WEEKS = new RegExp(
  String.raw`^\s*([^:(]{3,25}?)\s*\(\s*(${WEEKDAY}[^()\d]*)\)\s*:?\s*(?=(?:weeks?|wk|w|semana|sem)\s*\d)`,
  'i',
);
const partTitles = (written: string): string[] => {
  const line = written.replace(TITLED_WEEKS, '$2: $1 ');
  return TITLED.exec(line.trim())?.slice(1) ?? [line];
};

/** "Mon: 10 min EMOM: 10 swings" */
function partFixedTimes(line: string): string[] {
  const [, head = '', work = ''] =
    /^([^:]{2,20}):\s*((?:\d{1,2}\s*min\p{L}*\s+)?(?:emom|amrap)\b.*)$/iu.exec(line) ?? [];
  return work && readDayHeader(cleanLine(head)) ? [head, work] : [line];
}

/** "Full body A (rest 90 s)" */
function partRests(line: string): string[] {
  const [, title = '', rest, behind = rest] =
    /^(.{3,30}?)\s*\(\s*(?:(?:rest|descanso)\s*:?\s*(\d+\s*\p{L}+)|(\d+\s*\p{L}+)\s+(?:rest|descanso))\s*\)\W*$/iu.exec(
      line,
    ) ?? [];
  return behind && isDayTitle(cleanLine(title)) ? [title, `Rest ${behind} between sets`] : [line];
}

const ONE_DAY = String.raw`(?:${WEEKDAY}|(?:day|d[ií]a)\s\d)`;
const NEXT_DAY = new RegExp(String.raw`\s*[,;|]\s*(?=${ONE_DAY}(?:\s*:)?\s+(?:\d|\p{L}))`, 'giu');

/** "Week 8 = race week: Mon 20 min" */
const NAMED_WEEK = new RegExp(
  String.raw`^(\W*(?:week|wk|semana)\s*\d{1,2}\W+\p{L}[^:\d]*):\s+(${WEEKDAY}(?!\p{L}).*)$`,
  'iu',
);

const DAYS_BEHIND = new RegExp(
  String.raw`^(\D*\d.*?)\s+(?:(?:on|el|los)\s+)?(${WEEKDAY}(?:\s*(?:,|&|\/|\s(?:and|y)\s)\s*${WEEKDAY}){0,6})[\s.!]*$`,
  'iu',
);
/** Between "15 min Tue, Thu" and "5k on Sunday" */
const NEXT_WORK = new RegExp(
  String.raw`(?<=${WEEKDAY})(?:\s*[,;]\s*(?:(?:and|y)\s+)?|\s+(?:and|y)\s+)(?=[^,;]{0,60}\d)`,
  'iu',
);

/** Writes "Week 6: run 15 min Tue and Thu, 5k on Sunday" as "Week 6: Tue & Thu: run 15 min, Sunday: 5k". */
function putDaysOfWeekFirst(line: string): string {
  const [, head = '', work = ''] = /^(\W*(?:week|wk|semana)\s*\d{1,2}\s*[:–-])\s+(.*)$/iu.exec(line) ?? [];
  const parts = work.split(NEXT_WORK).map((part) => DAYS_BEHIND.exec(part));
  return parts.length > 1 && parts.every(Boolean)
    ? `${head} ${parts.map((part) => `${part?.[2]?.replaceAll(/\s*,\s*/g, ' & ')}: ${part?.[1]}`).join(', ')}`
    : line;
}

/** "Week 1 - Mon: 4x8, Thu: 6x4" */
const partDays = (written: string): string[] =>
  (NAMED_WEEK.exec(written)?.slice(1) ?? [written]).flatMap(partAtDays);
const partAtDays = (line: string): string[] =>
  new RegExp(String.raw`^(?:[^,;|]*\s)?${ONE_DAY}(?:\s*:)?\s[^,;|]*\d`, 'i').test(line)
    ? line.split(NEXT_DAY)
    : [line];

/** "Week 1: 3 rounds - 10 squats, 8 push-ups" is a week and its circuit, and so is "8 x (1 min run, 90 s walk)". */
function partRounds(line: string): string[] {
  const [, head = '', rounds = '', list = '', behind = ''] =
    /^(.*?)\b(\d{1,2})\s*(?:x\s*\(|(?:rounds?|rondas?|vueltas?)\s*(?:[:(-]|of\b|de\b)\s*)([^()]*(?:[,+]|\s(?:and|y)\s+\d)[^()]*)\)?(.*)$/i.exec(
      line,
    ) ?? [];
  const isHeader = Boolean(readWeekHeader(cleanLine(head)) ?? readDayHeader(cleanLine(head)));
  const isAlone = !head.trim() && /x\s*\(/i.test(line);
  if (!list || /\dx\d/i.test(list) || !(isHeader || isAlone)) return [line];
  return [head, `${rounds} rounds: ${list}`, behind.replace(/^[\s,.;]+/, '')].filter((part) => part.trim());
}

/** "Do it Tue and Fri" and "you train Monday and Friday, always the same:" */
const ON_DAYS = new RegExp(
  String.raw`^(?:(?:you|we)\s+)?(?:do|repeat|train|run|haz|hazlo|hace(?:s|mos)|repite|entrena(?:s|mos)?)\s+(?:(?:it|this|esto|the\s+same|lo\s+mismo)\s+)?(?:(?:on|every|los|cada)\s+)?(.+?)(?:[\s,(-]+${ALL_ALIKE})?[\s.:)]*$`,
  'i',
);

/** "Do this twice a week, Mon and Thu" */
const OFTEN_ON = new RegExp(
  String.raw`(?<=^(?:do|repeat|train|run|haz|hazlo|repite|entrena)\s.{0,12}?)(?:twice|dos\s+veces|\d\s*(?:x|times|veces|days|d[ií]as))\s+(?:an?|per|each|por|a\s+la)\s+(?:week|semana)[\s,:(]+(?=(?:(?:on|los)\s+)?${WEEKDAY})`,
  'iu',
);

/** "Plank 30 s" */
const HELD = /^\p{L}[\p{L}\s-]*\s\d+\s*(?:s|secs?|seconds?|seg|segundos)(?!\p{L})/iu;

/** "Do it Tue and Fri" below a workout */
function nameDaysAhead(lines: readonly string[]): readonly string[] {
  const clean = lines.map((line) => cleanLine(line).replace(OFTEN_ON, ''));
  const days = clean.map((line) => {
    const { weekdays = [], rest = '' } = readDayHeader(ON_DAYS.exec(line)?.[1] ?? '') ?? {};
    return rest ? [] : weekdays;
  });
  const at = days.findIndex((weekdays) => weekdays.length > 0);
  const isWork = (line: string) => {
    const plain = line.replace(STEP_EACH_TIME, '');
    return (
      (HAS_SETS.test(plain) || HELD.test(plain)) &&
      !readPauseForAll(plain) &&
      !/\b(?:weeks?|semanas?)\b/i.test(plain)
    );
  };
  let start = clean.findIndex(isWork);
  const isTitled = (line: string) =>
    isDayTitle(/^(?!(?:rest|descanso)\W+\d)([^:\d]{3,20}?\d?)(?:\s*:|\s-)\s*\S/i.exec(line)?.[1] ?? '');
  const isHeader = (line: string) =>
    readWeekHeader(line)
      ? !isChangedWeek(line)
      : (Boolean(readDayHeader(line)) && readTimesAWeek(line) < 2) || isTitled(line);
  // "A: squat 3x5, bench 3x5", "B: …" and "alternate them"
  const areInTurns =
    clean.some((line) => IN_TURNS.test(line)) &&
    clean.filter((line) => /^[a-f]\s*:\s/i.test(line)).length > 1;
  if (start < 0 || areInTurns || clean.some(isHeader)) return lines;
  while (start > 0 && clean[start - 1]?.endsWith(':') && readGroupHeader(clean[start - 1] ?? '')) start -= 1;
  if (at < 0) {
    // Without a length it is one workout, however often it is done.
    if (!clean.some((line) => (readLength(line)?.high ?? 0) > 1)) return lines;
    const end = clean.findLastIndex(isWork) + 1;
    const told = clean.find(
      (line) => !HAS_SETS.test(line.replace(TIMES_A_WEEK, '')) && readTimesAWeek(line) > 1,
    );
    if (told === undefined) return lines;
    const often = Math.min(readTimesAWeek(told), WEEKDAY_NAMES.length);
    // "3 days a week (Mon/Wed/Fri)"
    const weekdays = listWeekdays(told);
    const week = Array.from({ length: often }, (_none, index) => [
      weekdays.length === often ? (WEEKDAY_NAMES[(weekdays[index] ?? 1) - 1] ?? '') : `Day ${index + 1}`,
      ...lines.slice(start, end),
      '',
    ]);
    return [...lines.slice(0, start), ...week.flat(), ...lines.slice(end)];
  }
  const head = days[at]?.map((weekday) => WEEKDAY_NAMES[weekday - 1]).join(' & ') ?? '';
  return [
    ...lines.slice(0, start),
    head,
    ...lines.slice(start).filter((_line, index) => start + index !== at),
  ];
}
