import { EASIER_FIRST } from '../lines/changeWeights.ts';
import {
  EXERCISES,
  isDayTitle,
  readDayHeader,
  readWeekHeader,
  type WeekHeader,
} from '../lines/planHeaders.ts';
import { toCount } from '../lines/numbersInWords.ts';
import { cleanLine, HAS_SETS, isRule, readUsualSets, readWeekLoad } from '../lines/planLines.ts';
import { readSetsOfWeek } from './readSetsOfWeek.ts';
import { saysOnlySets } from '../sets/readSets.ts';

/** "W2" within a line, before the sets of that week. */
const WEEK_MARK =
  /(?<=[\s,;:(|])(?:weeks?|wk|w|semanas?|sem|s)\s*(\d{1,2})\s*[:=-]?\s+(?=(?:de-?load|descarga)?[\s:,-]*\d)/gi;

const ANY_WEEK_MARK = new RegExp(
  String.raw`${WEEK_MARK.source}|(?<=[,;|]\s*)(?:weeks?|wk|semanas?|sem)\s*(\d{1,2})\s*[:=-]?\s+(?=\p{L})`,
  'giu',
);

/** "Main lift sets:" above the weeks */
const OF_MAIN_LIFTS =
  /^\W*(?:(?:main|big)\s+lifts?|(?:ejercicios?\s+)?(?:principal|b[aá]sico)(?:es|s)?)(?:\s+(?:sets|reps|scheme|progression))?\s*:\s*$/iu;
/** "W4 3x3 @ 60% (deload)" */
const EASIER_BEHIND =
  /^(\W*(?:week|wk|w|semana|sem)\s*\d{1,2}[\s:=–—-]+)(\d.*?)[\s,-]*\(?(de-?load|descarga)\)?\W*$/iu;

/** Writes "Bench press: W1 4x6, W2 4x5" as two weeks, each with all other exercises. */
export function partWeeksBehindLifts(asked: readonly string[]): readonly string[] {
  const plain = asked
    .filter((line) => !OF_MAIN_LIFTS.test(line))
    .map((line) => line.replace(EASIER_BEHIND, '$1$3 $2'));
  const written = partRanges(partSetsOfAll(shareBelowWeeks(plain).map(writeWave)));
  const lines = joinWeeksOfDays(
    partWeeksOfAll(
      joinWeeksBelowLifts(written.map((line, index) => writeOverWeeks(line, written.slice(0, index)))),
    ),
  );
  const byLine = lines.map(readWeeks);
  const last = Math.max(0, ...byLine.flatMap((weeks) => [...(weeks?.keys() ?? [])]));
  const headers = lines.map((line) => readWeekHeader(line.trim()));
  // "Week 5: test your max" comes after all of them.
  if (last === 0 || headers.some((week) => week && (week.from ?? 0) <= last)) return lines;
  const start = lines.findIndex((line, index) => byLine[index] || readDayHeader(line.trim()));
  // What stands apart below the exercises is said once.
  const end = lines.findLastIndex((line, index) => byLine[index] || (!headers[index] && isWork(line))) + 1;
  const toWeek = (week: number) =>
    lines.slice(start, end).map((line, index) => {
      const weeks = byLine[start + index];
      return weeks ? (weeks.get(week) ?? '') : line;
    });
  const weeks = Array.from({ length: last }, (_none, index) => [
    nameWeek(index + 1, lines),
    ...toWeek(index + 1),
  ]);
  const later = lines.filter((_line, index) => headers[index]);
  const behind = lines.slice(end).filter((_line, index) => !headers[end + index]);
  return [...lines.slice(0, start), ...weeks.flat(), ...later, ...behind];
}

/** Below "Week 1: 5x5 @ 70%" and "Week 2: …" for one lift, other exercises come in all of them. */
function shareBelowWeeks(lines: readonly string[]): readonly string[] {
  const weeks = lines.map((line) => readWeekHeader(line.trim()));
  const first = weeks.findIndex(Boolean);
  const last = weeks.findLastIndex(Boolean);
  const held = lines.slice(first, last + 1).filter((line) => line.trim());
  const areSets = held.every((line) => /\d/.test(readWeekHeader(line.trim())?.rest ?? ''));
  const isOfOne = held.some((line) => saysOnlySets(readWeekHeader(line.trim())?.rest ?? 'none'));
  const end = lines.findLastIndex(isWork);
  // "Pull-ups every week 4x8"
  const shared = lines
    .slice(last + 1, end + 1)
    .map((line) => line.replace(/\s+(?:(?:every|each)\s+week|cada\s+semana)(?=\W+\d)/i, ''));
  const isPlain = shared.some((line) => line.trim()) && !shared.some((line) => readDayHeader(line.trim()));
  if (held.length < 2 || held.length > MOST_WEEKS || !areSets || !isOfOne || !isPlain) return lines;
  return [
    ...lines.slice(0, first),
    ...held.flatMap((line) => [line, ...shared.filter((one) => one.trim())]),
    ...lines.slice(end + 1),
  ];
}

const MOST_IN_RANGE = 6;

/** "RPE 7 → 7.5 → 8" apart from the exercises */
const ONLY_EFFORTS = /^\W*(rpe|rir)\s*(\d(?:[.,]\d)?(?:\s*(?:→|->|,|\/|then)\s*\d(?:[.,]\d)?)+)\W*$/iu;

/** Below "Weeks 1-3", "Squat 4x6 RPE 7/8/9" is another effort in each of them. */
function partRanges(lines: readonly string[]): readonly string[] {
  const weeks = lines.map((line) => readWeekHeader(line.trim()));
  let last = 0;
  return lines.flatMap((line, index) => {
    const start = weeks.findLastIndex((week, at) => week && at <= index);
    const { from, to = 0, rest = '' } = weeks[start] ?? {};
    const count = to - (from ?? 0) + 1;
    const first = from ?? last + 1;
    if (index === start) last = first + count - 1;
    if (start < 0 || count < 2 || count > MOST_IN_RANGE) return line;
    const next = weeks.findIndex((week, at) => week && at > start);
    const block = lines.slice(start + 1, next < 0 ? lines.length : next);
    const [, measure, efforts = ''] = block.map((one) => ONLY_EFFORTS.exec(one)).find(Boolean) ?? [];
    const each = efforts.split(/[^\d.,]+|,\s+/);
    const isByWeek = measure !== undefined && each.length === count;
    if (!isByWeek && !block.some((one) => pickOfWeek(one, count, 0) !== one)) return line;
    if (index > start) return [];
    const held = isByWeek ? block.filter((one) => !ONLY_EFFORTS.test(one)) : block;
    return Array.from({ length: count }, (_none, week) => [
      `Week ${first + week}${rest && `: ${rest}`}${isByWeek ? ` (${measure} ${each[week]})` : ''}`,
      ...held.map((one) => pickOfWeek(one, count, week)),
    ]).flat();
  });
}

/** "Squat 4x6 RPE 8" of "Squat 4x6 RPE 7/8/9", unless there are as many sets. */
function pickOfWeek(line: string, weeks: number, week: number): string {
  const [, sets] = /(\d+)\s*[x×]\s*\d/i.exec(line) ?? [];
  if (!sets || Number(sets) === weeks) return line;
  return line.replace(
    /((?:rpe|rir|@|\bat|\bal|\bcon)\s*)(\d+(?:[.,]\d+)?(?:\s*(?:%|kgs?|lbs?))?(?:\s*\/\s*\d+(?:[.,]\d+)?(?:\s*(?:%|kgs?|lbs?))?)+)/i,
    (all, lead: string, list: string) => {
      const values = list.split(/\s*\/\s*/);
      const unit = /[%a-z]+$/i.exec(list)?.[0] ?? '';
      const value = values[week] ?? '';
      return values.length === weeks ? `${lead}${/\d$/.test(value) ? value + unit : value}` : all;
    },
  );
}

const VALUES = String.raw`\d+(?:[.,]\d+)?\s*(?:%|kgs?|lbs?)?`;
const SCHEME = String.raw`\d{1,2}\s*x\s*\d{1,2}(?:-\d{1,2})?(?:\s*(?:@|at|al?)\s*(?:rpe\s*)?${VALUES}(?![\d.,%]|\s*\/|,\s*\d+(?!\s*x|\d)))?`;
const NEXT = String.raw`\s*(?:\/|,|;|->|→|>|,?\s*then|,?\s*luego)\s*`;
const WEEK = '(?:weeks?|wks?|semanas?)';
const OVER_WEEKS = new RegExp(
  String.raw`[\s,(-]*(?:(?:over|across|in|for|on|en|durante)\s+(?:(?:the|next|las|pr[oó]ximas)\s+)*(\d|two|three|four|five|six|dos|tres|cuatro|cinco|seis)\s+${WEEK}|${WEEK}\s*1\s*(?:-|–|to|al?)\s*(\d)|${WEEK}\s+(?:by|to|a)\s+${WEEK}|(?:by|per|each|every|por|cada)\s+${WEEK})\)?`,
  'i',
);
const SCHEMES = new RegExp(`${SCHEME}(?:${NEXT}${SCHEME})*`, 'i');
const LOADS = new RegExp(
  String.raw`(?:(?:@|at|al?|with|con)\s*)?(rpe\s*)?(${VALUES}(?:(?:\s*\/\s*|,\s+)${VALUES})+)`,
  'i',
);

/** Writes "Squat 5x5 / 5x4 / 5x3 over three weeks at 75/80/85%" as "Squat W1 5x5 @ 75% W2 5x4 @ 80% W3 5x3 @ 85%". */
function writeOverWeeks(line: string, above: readonly string[]): string {
  const [over, told, last] = OVER_WEEKS.exec(line) ?? [];
  const [written] = SCHEMES.exec(line.replaceAll('×', 'x')) ?? [];
  if (!over || !written || /\b(?:add|increase|sube|suma|a[nñ]ade)\b|\+/i.test(line)) return line;
  const rest = line.replaceAll('×', 'x').replace(over, ' ');
  const at = rest.indexOf(written);
  if (at < 0) return line;
  const schemes = [...written.matchAll(new RegExp(SCHEME, 'gi'))].map(([scheme]) => scheme);
  const behind = rest.slice(at + written.length);
  const [loads = '', effort = '', list = ''] = LOADS.exec(behind) ?? [];
  const values = list.split(/\s*[/,]\s*(?=\d)/).filter(Boolean);
  const unit = /%|kgs?|lbs?/i.exec(list)?.[0] ?? '';
  const count = Math.max(schemes.length, values.length);
  const weeks = toCount(told ?? last) || count;
  const fits = [schemes, values].every(({ length }) => length < 2 || length === count);
  if (count < 2 || weeks !== count || !fits) return line;
  const name = rest.slice(0, at).trim();
  const title = above.findLast((one) => !one.trim() || DAY.test(one)) ?? '';
  const [lift, max] = name ? [name, ''] : findLiftOfDay(title);
  if (!lift) return line;
  const remark = [behind.replace(loads, '').trim(), max].filter(Boolean).join(' ');
  return [
    lift,
    ...Array.from({ length: count }, (_none, index) => {
      const value = values[index];
      const load = value && ` @ ${effort}${/\d$/.test(value) ? value + unit : value}`;
      return `W${index + 1} ${schemes[index] ?? schemes[0]}${load ?? ''}${remark && ` ${remark}`}`;
    }),
  ]
    .join(' ')
    .trim();
}

const DAY = /\bday\b|\bd[ií]a\b/i;

/** Below "Bench day (TM 100 kg)", sets alone are those of the bench press. */
export function findLiftOfDay(title: string): [name: string, max: string] {
  const [max = ''] = /\(?\b(?:tm|training max|1rm)\b[^)]*\)?/i.exec(title) ?? [];
  const name = (readDayHeader(title)?.rest || title)
    .replace(max, '')
    .replaceAll(/\bday\b(?:\s*\d+)?|\bd[ií]a\b(?:\s*\d+|\s+de)?|[^\p{L}\s]/giu, '');
  // "Push day" names none.
  return isDayTitle(name) ? ['', ''] : [name.trim(), max && `(${max.replaceAll(/[()]/g, '')})`];
}

/** "W4 deload 3x5" says more of the week than of the lift. */
function nameWeek(week: number, lines: readonly string[]): string {
  const isEasier = lines.some((line) =>
    [...line.matchAll(WEEK_MARK)].some(
      (mark) => Number(mark[1]) === week && EASIER_FIRST.test(line.slice(mark.index + mark[0].length)),
    ),
  );
  return `Week ${week}${isEasier ? ' deload' : ''}`;
}

const MOST_WEEKS = 52;

const WAVE =
  /((?:\d{1,2}\+?\s*\/\s*)+\d{1,2}\+?)\s*(?:reps?\s*)?(?:@|at|al)\s*((?:\d{2,3}\s*%?\s*\/\s*)+\d{2,3})\s*%/i;

/** "5/3/1+ @ 75/85/95%" are three sets. */
const writeWave = (line: string): string =>
  line.replace(WAVE, (all, reps: string, loads: string) => {
    const [counts, shares] = [reps, loads].map((list) => list.split(/\s*\/\s*/));
    if (!counts || counts.length !== shares?.length) return all;
    return counts.map((count, index) => `${count} @ ${shares[index]?.replace(/\D/g, '')}%`).join(', ');
  });

const ONLY_SETS =
  /^(\d{1,2})\s*(?:sets?|series?)(?:\s+(?:each|of\s+(?:each|everything)|cada\s+uno|de\s+todo))?\W*$/i;
const ONLY_REPS = /(?<=\p{L}\s*[:-]?\s+)x\s*(?=\d)/giu;

/** "Weeks 1-2: 3 sets" above days with "Squat x8" */
function partSetsOfAll(lines: readonly string[]): readonly string[] {
  const weeks = lines.map((line) => readWeekHeader(line.trim()));
  const said = weeks.filter((week) => week !== undefined);
  const others = lines.filter((_line, index) => !weeks[index]);
  const isMeant =
    said.every(({ rest }) => ONLY_SETS.test(rest)) && others.some((line) => line.search(ONLY_REPS) > 0);
  if (said.length === 0 || said.length > MOST_WEEKS || !isMeant) return lines;
  return said.flatMap(({ from, to, rest }) => [
    `Week ${from}-${to}`,
    ...others.map((line) => line.replaceAll(ONLY_REPS, `${ONLY_SETS.exec(rest)?.[1]}x`)),
  ]);
}

/** "Weeks 1-2: 3x12 @ 60%" beside days, or a list, that only name their exercises is meant for all of them. */
function partWeeksOfAll(lines: readonly string[]): readonly string[] {
  const weeks = lines.map((line) => {
    const week = readWeekHeader(line.trim());
    if (!week) return undefined;
    const titled = TITLED.exec(week.rest);
    const title = titled?.groups?.['bracketed'] ?? titled?.groups?.['plain'];
    const said = readSetsOfWeek(week.rest.slice(titled?.[0].length), lines);
    return { ...week, ...said, title: title ?? said.title };
  });
  const setsOf = ({ rest }: WeekHeader) =>
    rest.replace(EASIER_FIRST, '').replace(OF_ALL, '').replace(OF_ALL_BEHIND, '');
  const isOfAll = (week: WeekHeader) =>
    readUsualSets(week.rest)?.isNote ||
    (/\d%?\s*(?:x|@|sets?\s+of|series?\s+de)\s*\d/i.test(week.rest) && saysOnlySets(setsOf(week)));
  // "Week 1: RIR 3" and "Week 2: RIR 2" apart from the days
  const areEfforts = standTogether(lines, weeks) && weeks.some((week) => week && readWeekLoad(week.rest));
  const isPlan = (line: string) =>
    (areEfforts && isWork(line)) ||
    Boolean(readDayHeader(line.trim())) ||
    EXERCISES.test(line) ||
    /^\s*[-•*]\s+\p{L}[^\d:]*$/u.test(line);
  const start = lines.findIndex((line, index) => weeks[index] || isPlan(line));
  const others = lines.filter((_line, index) => index >= start && !weeks[index]);
  const count = weeks.filter(Boolean).length;
  const isEffort = (week: WeekHeader) =>
    areEfforts && Boolean(readWeekLoad(week.rest) || (EASIER_FIRST.test(week.rest) && !isOfAll(week)));
  // "Week 4: test your maxes"
  const isWords = ({ rest }: WeekHeader) =>
    !/\d/.test(rest) && rest !== '' && weeks.filter((week) => week && isOfAll(week)).length > 1;
  if (
    count === 0 ||
    count > MOST_WEEKS ||
    // Weeks that begin again belong to one of the days.
    new Set(weeks.flatMap((week) => week?.from ?? [])).size < weeks.filter((week) => week?.from).length ||
    !weeks.every((week) => !week || isOfAll(week) || isEffort(week) || isWords(week)) ||
    !others.some(isPlan) ||
    // "Week 4: deload, 3x5 at 80%" is said of the weeks before it.
    !weeks.some((week) => week && (isOfAll(week) || isEffort(week)) && !EASIER_FIRST.test(week.rest))
  )
    return lines;
  // What stands behind the exercises is said once, and not in each week.
  const end = areEfforts ? others.findLastIndex(isWork) + 1 : others.length;
  const held = others.slice(
    others.findIndex((line) => line.trim()),
    end,
  );
  const byWeek = weeks.flatMap((week) => {
    if (!week) return [];
    const { from, to = from, rest, title, tellOwn } = week;
    // An easier week is as hard as the exercises say, and not as the week before it.
    if (isEffort(week) && !rest.replace(EASIER_FIRST, '')) return [`Week ${from}-${to} deload`, ...held];
    if (isWords(week) || (isEffort(week) && !readWeekLoad(rest))) return [`Week ${from}-${to}: ${rest}`];
    if (isEffort(week)) return [`Week ${from}-${to} (${rest.replaceAll(NO_EFFORT, '')})`, ...held];
    return [
      `Week ${from}-${to}${EASIER_FIRST.test(rest) ? ' deload' : ` ${title}`}`.trim(),
      readUsualSets(rest)?.isNote ? rest : `All exercises ${setsOf(week)}`,
      ...held.map(tellOwn),
    ];
  });
  return [...lines.slice(0, start), ...byWeek, ...(end < others.length ? ['', ...others.slice(end)] : [])];
}

/** "(hypertrophy): 4x10 @ 65%" and "Strength - 5x5" */
const TITLED =
  /^(?:\((?<bracketed>\p{L}[^()\d]*)\)|(?<plain>(?:(?:hypertrophy|strength|power|peak(?:ing)?|volume|intensity|intensification|accumulation|base|build|endurance|technique|hipertrofia|fuerza|potencia|pico|volumen|intensidad|acumulaci[oó]n|adaptaci[oó]n|resistencia|t[eé]cnica)(?:\s+(?:phase|block|fase))?)))\s*[:=-]?\s*(?=\d+\s*(?:x|sets|series)\s*(?:of\s+|de\s+)?\d)/iu;

/** "At RIR 3." is an effort and what stands around it. */
const NO_EFFORT = /^\W*(?:(?:all|everything|todo)\s+)?(?:at\s+|al?\s+)?|[().]+$/giu;

const isWork = (line: string): boolean => HAS_SETS.test(cleanLine(line)) && !isRule(line);

/** Whether several weeks stand in a row, above all exercises or below them. */
function standTogether(lines: readonly string[], weeks: readonly (WeekHeader | undefined)[]): boolean {
  const [first, last] = [weeks.findIndex(Boolean), weeks.findLastIndex(Boolean)];
  return (
    last > first &&
    lines.slice(first, last).every((line, index) => !line.trim() || weeks[first + index]) &&
    !(lines.slice(0, first).some(isWork) && lines.slice(last + 1).some(isWork))
  );
}

/** Below "Squat:" each week may have a line of its own, as "Week 1 - 5x5 @ 70%". */
function joinWeeksBelowLifts(lines: readonly string[]): readonly string[] {
  const joined: string[] = [];
  for (const line of lines) {
    const [, week, work = ''] =
      /^\W*(?:week|wk|w|semana|sem)\s*(\d{1,2})[\s:=–—-]+((?:(?:de-?load|descarga)[\s:,-]*)?\d.*)$/i.exec(
        line,
      ) ?? [];
    const above = joined.at(-1)?.trim() ?? '';
    const isOfWeek = week && saysOnlySets(work.replace(EASIER_FIRST, ''));
    const isDayOfLift = isOfWeek && DAY.test(above) && readDayHeader(above);
    const [lift, max] = isDayOfLift ? findLiftOfDay(above) : [];
    if (lift) joined.push(`${lift} ${max}`.trim());
    const name = lift ? `${lift} ${max}`.trim() : above;
    const isBelowLift = LIFT_ALONE.test(name) && !readDayHeader(name) && !readWeekHeader(name);
    if (isOfWeek && isBelowLift) {
      joined.splice(-1, 1, `${name.replace(/\s*:$/, '')} W${week} ${work.trim()}`);
    } else joined.push(line);
  }
  // "Week 5: test" can't stand behind a lift, and so none of them can.
  return joined.some((line) => readWeekHeader(line.trim())) ? lines : joined;
}

/** "Sun: long run" and further down "Long run: W1 10k, W2 12k" are one. */
function joinWeeksOfDays(lines: readonly string[]): readonly string[] {
  const joined = [...lines];
  for (const line of lines.filter(readWeeks)) {
    const start = line.search(WEEK_MARK);
    const name = line
      .slice(0, start)
      .replaceAll(/[^\p{L}\s]/gu, '')
      .trim()
      .toLowerCase();
    const isOfDay = (one: string) =>
      !/\d/.test(one) &&
      readDayHeader(one.trim()) &&
      one
        .toLowerCase()
        .replace(/[\s.:]+$/, '')
        .endsWith(` ${name}`);
    const at = joined.findIndex(isOfDay);
    if (at < 0) continue;
    joined.splice(at, 1, `${joined[at]?.replace(/[\s.:]+$/, '')} ${line.slice(start)}`);
    joined.splice(joined.indexOf(line), 1);
  }
  return joined;
}

/** "Squat", "Squat (TM 140 kg)" and either with its first weeks. */
const LIFT_ALONE = /^\p{L}[^\d]*(?:\((?:tm|training max|1rm)\s*\d[^)]*\))?\s*:?(?:\sW\d.*)?$/iu;

const OF_ALL_BEHIND =
  /\s+(?:of|for|on|de)\s+(?:everything|all(?:\s+(?:lifts?|exercises?))?|each(?:\s+exercise)?|todo)\W*$/i;
const OF_ALL =
  /^(?:(?:all|every|each)\s+(?:lifts?|exercises?)|everything|todo|todos los ejercicios)[\s:,-]*/i;

/** The line as it is in each week. Undefined for one that names no weeks behind an exercise. */
function readWeeks(line: string): Map<number, string> | undefined {
  const counted = [...line.matchAll(WEEK_MARK)];
  const name = line.slice(0, counted[0]?.index).trim();
  if (counted.length < 2 || !/\p{L}{3}/u.test(name)) return undefined;
  // "Wk 1 10k, wk 2 12k, wk 3 race"
  const marks = [...line.matchAll(ANY_WEEK_MARK)];
  return new Map(
    marks.map((mark, index) => {
      const work = line.slice(mark.index + mark[0].length, marks[index + 1]?.index).replace(EASIER_FIRST, '');
      return [Number(mark[1] ?? mark[2]), `${name} ${work.replace(/[\s,;|]+$/, '')}`];
    }),
  );
}
