import { saysOnlyChange } from '../lines/saysOnlyChange.ts';
import {
  readDayHeader,
  readLength,
  readTimesAWeek,
  readWeekHeader,
  TIMES_A_WEEK,
  WEEKDAY_NAMES,
} from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS } from '../lines/planLines.ts';
import { GOES_ON } from './writeDeloads.ts';
import { readWorkOfEach } from '../lines/workOfEach.ts';

/** "Week 4: add 1 set to each exercise" */
const CHANGED =
  /^\W*(?:add|drop|remove|same|as|repeat|de-?load|igual|lo\s+mismo|suma|a[nñ]ade|sube|descarga)(?!\p{L})|^\+/iu;

/** "Train Tue/Thu/Sat" */
const TRAIN = /^(?:train|entrena)\s+(?:on\s+|los\s+)?/i;

/** "5x5", "at 70%" and "30 s" */
const asksForWork = (said: string): boolean => HAS_SETS.test(said) || /\d\s*%|^\d+\s*s/.test(said);

const ONLY = /^\W*(?:only|s[oó]lo|solamente)(?!\p{L})/iu;
/** "Thursdays only" and "every Monday" */
const ONCE =
  /^(?:on\s+)?\p{L}+days\s+only(?!\p{L})|(?<!\p{L})(?:every|each|cada|todos\s+los)\s+\p{L}+(?:days?|es|s[aá]bados?|domingos?)\W*$/iu;

/** "3 days: Mon, Wed, Fri" */
const DAYS_ALONE = /^\W*\d\s*(?:days|sessions|d[ií]as|sesiones)(?!\p{L})/iu;
/** "4 weeks" beside the days */
const LENGTH_ALONE = /(?:(?:for|durante)\s+)?\S+\s+(?:weeks|semanas)(?!\p{L})/iu;

/** Where weeks have no days of their own, "Mon, Wed, Fri" or "three times a week" is said once for all of them. */
export function repeatDaysInWeeks(lines: readonly string[]): readonly string[] {
  const clean = lines.map(cleanLine);
  const weeks = clean.map(readWeekHeader);
  const days = clean.map((line, index) =>
    weeks[index] ? undefined : readDayHeader(line.replace(TRAIN, '')),
  );
  const first = weeks.findIndex(Boolean);
  const said = clean.findIndex((line, index) => days[index] ?? (!weeks[index] && readTimesAWeek(line) > 1));
  const told = clean[said] ?? '';
  const { weekdays = [], rest = '' } = days[said] ?? {};
  /** Where the next week begins, or the plan ends. */
  const findEnd = (at: number) => {
    const next = weeks.findIndex((one, index) => one && index > at);
    return next < 0 ? lines.length : next;
  };
  const isOther = (index: number) => days[index] !== undefined && index !== said;
  // "Week 6: Mon 20 min, Sat 5k" has its own days.
  const ownDays = weeks.map((week, at) => {
    const below = [...lines.keys()].slice(at, findEnd(at)).filter(isOther);
    const isOwn = week && (readDayHeader(week.rest) ?? (below.length > 0 && !asksForWork(week.rest)));
    return isOwn ? below : undefined;
  });
  const isAlone = [...lines.keys()].filter(isOther).length === ownDays.flatMap((own) => own ?? []).length;
  const count = days[said] ? 0 : readTimesAWeek(told);
  // "Couch to 5k (Mon, Wed, Sat)" and "Your first 5k, 6 weeks, Mon / Wed / Sat"
  const isTitle = said < first && (/\)\W*$/.test(told) || readLength(rest) !== undefined);
  const besides = rest
    .replace(TIMES_A_WEEK, '')
    .replace(LENGTH_ALONE, '')
    .replace(DAYS_ALONE, '')
    .replace(ONLY, '');
  const isOnly =
    weekdays.length > 1 || ONCE.test(told) ? isTitle || !besides.replace(/[\s.,:]/g, '') : count > 1;
  const last = clean.findLastIndex((line) => HAS_SETS.test(line) && !readWorkOfEach(line));
  // A day above the last exercises begins a part of the plan.
  const isBetween = said > first && said < last;
  // Exercises that stand once below all weeks are no week's own.
  const hasOwn = weeks.every(
    (week, index) =>
      !week ||
      asksForWork(week.rest) ||
      CHANGED.test(week.rest) ||
      Boolean(clean[index + 1] && !weeks[index + 1]),
  );
  const areChanges = weeks.every((week) => !week || GOES_ON.test(week.rest) || saysOnlyChange(week.rest));
  if (areChanges || weeks.every((week, index) => !week || ownDays[index])) return lines;
  if (first < 0 || said < 0 || !isAlone || !isOnly || isBetween || !hasOwn) return lines;
  const heads =
    count > 0
      ? Array.from({ length: Math.min(count, WEEKDAY_NAMES.length) }, (_none, index) => `Day ${index + 1}`)
      : [weekdays.map((day) => WEEKDAY_NAMES[day - 1]).join(' & ')];
  const written: string[] = lines
    .slice(0, first)
    .flatMap((line, index) => (index !== said || count > 0 ? line : isTitle ? rest : []));
  for (const [index, week] of weeks.entries()) {
    if (!week) continue;
    const next = findEnd(index);
    const below = lines
      .slice(index + 1, next === lines.length ? Math.max(index, last) + 1 : next)
      .filter((line) => line.trim());
    const isChanged = CHANGED.test(week.rest) || saysOnlyChange(week.rest);
    // "Deload" may have exercises of its own.
    if (isChanged && !below.some((line) => HAS_SETS.test(cleanLine(line)))) {
      written.push(lines[index] ?? '');
      continue;
    }
    if (ownDays[index]) {
      written.push(lines[index] ?? '', ...below);
      continue;
    }
    const work = asksForWork(week.rest) ? week.rest.replace(/^(?=\d+\s*s\b)/, '1x') : '';
    const head = work ? `Week ${week.from}-${week.to ?? week.from}` : (lines[index] ?? '');
    // "Week 1: 20 min, 20 min, 25 min" are three runs.
    const parts = work.split(/\s*[,;]\s*/);
    const own = parts.length === heads.length && parts.every((part) => /^\d/.test(part)) ? parts : undefined;
    written.push(
      head,
      ...heads.flatMap((day, at) => [work ? `${day}: ${own?.[at] ?? work}` : day, ...below, '']),
    );
  }
  return [
    ...written,
    ...lines.slice(Math.max(last, weeks.findLastIndex(Boolean)) + 1).filter((line) => line !== lines[said]),
  ];
}
