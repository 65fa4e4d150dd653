import { cutLine, hasTag, joinLines, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import { listWeekdays, readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';
import { sayRest } from './joinSessions.ts';
import { MOVES } from './writeOutChoices.ts';
import { toWords, type Word, writeWords } from './writeWords.ts';

const LABEL = /(?<!\p{L})((?:we?e?k|w|semana|sem)\.?\s*\d{1,2})\s*[:=–-]?\s+/giu;
/** "20 min steady", "2h30" and "8 x 40m" */
const AMOUNT =
  /^(?:(\d{1,2})\s*[x×]\s*)?(\d{1,2}\s*h\s*\d{0,2}|\d+(?:[.,]\d+)?\s*(?:km?|mi(?:les?|n\p{L}*)?|m|h(?:ours?|rs?|oras?)|s(?:ec\p{L}*)?|['’"])|\d{3,4})(?![\p{L}\d])\s*(.*)$/iu;

/** "Wk1 20 min steady, wk2 25 min" with a line for each week. */
function partWeeks(line: PlanLine): PlanLine[] {
  const labels = [...line.text.matchAll(LABEL)];
  if (labels.length < 2 || labels[0]?.index !== 0 || line.role === 'talk') return [line];
  const parts = labels.map(({ 0: all, 1: week = '', index }, at): PlanLine | undefined => {
    const said = line.text.slice(index + all.length, labels[at + 1]?.index).replace(/[\s,.;/]+$/, '');
    const [, sets, way, more = ''] = AMOUNT.exec(said) ?? [];
    if (!way || /\d/.test(more)) return undefined;
    const words: Word[] = sets ? [['sets', sets], ' x '] : [];
    words.push([/^\d+(?:[.,]\d+)?\s*(?:k|m|mi|miles?|km|)$/i.test(way) ? 'distance' : 'time', way]);
    if (more) words.push(' ', ['note', more]);
    const head: Mark = { tag: 'week', text: week, start: 0, end: week.length };
    return {
      ...writeWords({ ...line, text: week }, [head], words),
      role: 'week',
      isApart: at === 0 && line.isApart,
    };
  });
  return parts.every((part) => part !== undefined) ? parts : [line];
}

const NONE =
  /^(\W*(?:we?e?k|w|semana|sem|s)\.?\s*\d{1,2})\s*[:=–-]?\s*(?:none|nothing|rest|off|nada|ningun[oa]|descanso)(?=\s*(?:[,;.:(–-]|$|(?:and|but|y|pero)\s))/iu;

/** "Wk 6 none, race Saturday" leaves out what the other weeks do on this day. */
function partNone(line: PlanLine): PlanLine[] {
  const [said = '', week = ''] = NONE.exec(line.text) ?? [];
  const head = line.marks.find(({ tag }) => tag === 'week');
  if (!week || !head) return [line];
  const more = cutLine(line, said.length);
  const off = writeWords({ ...line, text: week }, [head], [['title', 'Rest']]);
  const days = toWords(onlyTags({ ...more, text: '' }, 'day'));
  const further = writeWords(
    { ...line, text: week },
    [head],
    [...days, ' ', ...toWords(withoutTags(more, 'day'))],
  );
  return more.marks.length > 0 ? [off, { ...further, role: 'week', isApart: false }] : [off];
}

const plainWords = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/[^\p{L}\d]+/gu, ' ')
    .replaceAll(/s(?= |$)/g, '')
    .trim();

const isOfWeek = (line: PlanLine | undefined) =>
  line?.role === 'week' && hasTag(line, 'time', 'distance') && !hasTag(line, 'day');

/** "Intervals" above its weeks is what "Tuesday - intervals" speaks of. */
function placeSections(lines: readonly PlanLine[]): PlanLine[] {
  const schedule = lines.flatMap((line) => {
    const day = line.marks.find(({ tag, text }) => tag === 'day' && readWeekdays(text).length > 0);
    const name = plainWords(line.text.slice(day?.end));
    return day && name && line.role === 'day' && !/\d/.test(line.text) ? { line, day, name } : [];
  });
  const told = new Set<PlanLine>();
  const placed = lines.map((line, index) => {
    if (!isOfWeek(lines[index + 1]) || hasTag(line, 'day', 'week') || /\d/.test(line.text)) return line;
    const name = plainWords(line.text);
    // "Series de los jueves"
    const named = listWeekdays(line.text).join();
    const own = schedule.filter((one) =>
      named ? readWeekdays(one.day.text).join() === named : one.name === name,
    );
    if (own.length === 0) return line;
    for (const one of own) told.add(one.line);
    const days = own.map(({ day }) => day.text).join(' & ');
    const title = line.text.trim().replace(/\W+$/u, '');
    return {
      ...writeWords(
        { ...line, text: days },
        [{ tag: 'day', text: days, start: 0, end: days.length }],
        [['title', title]],
      ),
      role: 'day' as const,
    };
  });
  return placed.filter((line) => !told.has(line));
}

const WEEKDAY = String.raw`(?:(?:los|on)\s+)?(?:(?:mon|tues?|wed(?:nes)?|thu(?:rs)?|fri|sat(?:ur)?|sun)(?:days?)?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?)(?!\p{L})`;
/** "Sunday: long run 10, 12, 14 km" */
const LISTED = new RegExp(String.raw`^\W*(${WEEKDAY})\s*[:=–-]?\s*(\D*?)\s*[:(–-]?\s*(\d.+)$`, 'iu');
/** "Sun - 50k, build to 80k (50, 60, 70, 80)" */
const IN_BRACKETS = new RegExp(
  String.raw`^\W*(${WEEKDAY})\s*[:=–-]?\s*(\D*)\d[^()]*\((\d+(?:\s*,\s*\d+)+\s*(?:km?|miles?|min)?)\)\W*$`,
  'iu',
);
const RACE =
  /^(?:(?:y|and)\s+)?(?:(?:el|the)\s+)?(?:[uú]ltim[oa]\s+|last\s+(?:one\s+)?)?(?:(?:la|el|the|your)\s+)?(?:carrera|race)\W*$/iu;
/** Of "10 miles this week, then 11, then drop back to 9" the numbers are a list. */
const IN_WEEK =
  /\s+(?:(?:in|for|the|la)\s+)*(?:this|first|next|esta|primera|pr[oó]xima)\s+(?:week|semana)(?!\p{L})/giu;
const THEN_TO =
  /\s*,?\s*(?:(?:and|then|y|luego|drop|go|come|cut|baja|vuelve)\s+)+(?:back\s+)?(?:down\s+)?(?:(?:to|al?)\s+)?(?=\d)/giu;
/** So many weeks are told, whether or not another line counts them. */
const OF_WEEKS =
  /\s(?:this\s+week|first\s+week|esta\s+semana|primera\s+semana|back\s+(?:down\s+)?to\s+\d|(?:baja|vuelve)\s+a\s+\d)/iu;
const LEAST_LISTED = 3;
const raceIn = (text: string) => (/carrera/i.test(text) ? 'carrera' : 'race');

/** "Sundays: 8k, 10k, 12k, 8k" in a plan of four weeks tells each of them. */
function partListed(line: PlanLine, length: number): PlanLine[] {
  const [, day = '', how = '', said = ''] =
    (['day', 'rule'].includes(line.role) && (IN_BRACKETS.exec(line.text) ?? LISTED.exec(line.text))) || [];
  const [, rest = ''] = /(\([^()]*\d[^()]*\))\W*$/.exec(said) ?? [];
  const items = said
    .replace(rest, '')
    .replaceAll(IN_WEEK, '')
    .replaceAll(THEN_TO, ', ')
    .split(/\s*[,;]\s*|\s+(?:and|y|then|luego)\s+(?=\d|el|the|last)/iu)
    .map((item) => item.trim().replace(/\.$/, ''));
  const [, unit = ''] =
    /\d\s*(km?|miles?|min\p{L}*|m)$/iu.exec(items.findLast((item) => /\d/.test(item)) ?? '') ??
    /\d\s*(km?|miles?|min\p{L}*)(?!\p{L})/iu.exec(line.text) ??
    [];
  const name = MOVES.exec(how)?.[0];
  const isWay = (item: string) =>
    /^(?:\d{1,2}\s*[x×]\s*\d+\s*\p{L}*|\d+(?:[.,]\d+)?\s*(?:km?|miles?|min\p{L}*|m)?)$/iu.test(item);
  const isList =
    items.length >= LEAST_LISTED &&
    items.length === (length || (OF_WEEKS.test(said) ? items.length : 0)) &&
    items.every((item, at) => isWay(item) || (at === items.length - 1 && RACE.test(item))) &&
    (unit !== '' || items.every((item) => /[x×]/.test(item) || RACE.test(item)));
  if (!isList) return [line];
  return items.map((item, at): PlanLine => {
    const text = `Week ${at + 1}`;
    const [, sets, way = item] = /^(\d+)\s*[x×]\s*(.+)$/i.exec(item) ?? [];
    const amount = /\p{L}/u.test(way) || sets ? way : `${way} ${unit}`;
    const words: Word[] = RACE.test(item)
      ? [['exercise', raceIn(item)], ' ', ['note', raceIn(item)]]
      : [
          ...(name ? ([['exercise', name], ' '] as const) : []),
          ...(sets ? ([['sets', sets], ' x '] as const) : []),
          [/min/i.test(amount) ? 'time' : 'distance', amount],
        ];
    const manner: Word[] = how.trim() ? [' ', ['note', how.replaceAll(/^\W+|\W+$/gu, '')]] : [];
    const pause: Word[] = rest && sets ? [' ', ['rest', rest.replaceAll(/[()]/g, '')]] : [];
    const week: Mark = { tag: 'week', text, start: 0, end: text.length };
    return {
      ...writeWords({ ...line, text }, [week], [['day', day], ' ', ...words, ...manner, ...pause]),
      role: 'week',
      isAlone: true,
      isApart: line.isApart && at === 0,
    };
  });
}

const beginsList = (line: PlanLine | undefined) => line?.isFurther === true && /^\W*\d/.test(line.text);

/** "Sundays: long run. 10 miles this week, then 11, then 12" lists them in a sentence of their own. */
const partAllListed = (lines: readonly PlanLine[], length: number): PlanLine[] =>
  lines.flatMap((line, index) => {
    const partWith = (head: PlanLine | undefined, list: PlanLine | undefined) =>
      head && list && beginsList(list) && !/\d/.test(head.text)
        ? partListed({ ...head, text: `${head.text.replace(/\W+$/u, '')} ${list.text}` }, length)
        : [];
    const listed = partWith(line, lines[index + 1]);
    if (listed.length > 1) return listed;
    return partWith(lines[index - 1], line).length > 1 ? [] : partListed(line, length);
  });

/** "Week 1: 6x400 / 9 km" below "Thursday: intervals" and "Sunday: long run" tells what is run on them. */
function placeItems(lines: readonly PlanLine[]): readonly PlanLine[] {
  const weeks = lines.filter(isOfWeek);
  const open = lines.flatMap((line) => {
    const [day, ...others] = line.marks.filter(({ tag }) => tag === 'day');
    const isOpen = line.role === 'day' && OPEN.test(line.text.slice(day?.end)) && !/\d/.test(line.text);
    return day && others.length === 0 && isOpen ? day : [];
  });
  const [first] = weeks;
  if (!first?.isApart || weeks.length < 2 || open.length === 0) return lines;
  const items = new Map(
    weeks.map((line) => {
      const start = line.marks.find(({ tag }) => tag === 'week')?.end ?? 0;
      const ends = [...line.text.slice(start).matchAll(/\s*(?:\/|;|\s\+\s)\s*/g)].map(
        ({ index }) => start + index,
      );
      return [line, [start, ...ends].map((from, at) => cutLine(line, from, ends[at]))];
    }),
  );
  if ([...items.values()].some((parts) => parts.length !== open.length)) return lines;
  return lines.flatMap((line) => {
    const [week] = line.marks;
    const parts = items.get(line);
    if (!parts || !week) return [line];
    return parts.map((part, at): PlanLine => {
      const words = part.marks.map((mark) =>
        mark.tag === 'title' ? { ...mark, tag: 'exercise' as const } : mark,
      );
      const day = open[at]?.text ?? '';
      const own = writeWords(
        { ...line, text: week.text },
        [week],
        [['day', day], ' ', ...toWords({ ...part, marks: words })],
      );
      return { ...own, isAlone: true, isApart: line.isApart && at === 0 };
    });
  });
}
const OPEN =
  /(?<!\p{L})(?:intervals?|speed|track|tempo|long|fartlek|hills|series|tiradas?|larg[oa]|cuestas|calidad|fondo)(?!\p{L})/iu;

/** "15 min warm up", "3 min jog between" and "cool down to finish" beside the weeks of a day */
const isOfEach = (line: PlanLine): boolean =>
  !line.isApart &&
  !isOfWeek(line) &&
  !hasTag(line, 'sets', 'reps', 'load', 'step', 'week', 'day', 'often') &&
  // "Wk 1 2h, wk 2 2h30. All zone 2."
  (line.isFurther === true || AROUND.test(line.text) || BETWEEN.test(line.text));
const AROUND =
  /warm|cool|calent|vuelta\s+a\s+la\s+calma|soltar|(?<!\p{L})(?:the\s+|el\s+)?(?:rest|resto)\s+(?:of|easy|suave)/iu;
const BETWEEN = /(?<!\p{L})(?:between|recover\p{L}*|entre|recup\p{L}*)(?!\p{L})/iu;

/** "Warm up properly, 10 min" is no exercise of its own. */
const toAround = (line: PlanLine): PlanLine =>
  sayRest({
    ...line,
    marks: line.marks.map((mark) =>
      mark.tag === 'exercise' && AROUND.test(mark.text) ? { ...mark, tag: 'kind' } : mark,
    ),
  });

const toRecovery = (line: PlanLine): PlanLine =>
  BETWEEN.test(line.text) && hasTag(line, 'rest', 'time')
    ? { ...line, marks: line.marks.map((mark) => (mark.tag === 'time' ? { ...mark, tag: 'rest' } : mark)) }
    : toAround(line);

/** Says in each week of a day what is done in all of them. */
function joinSection([head, ...lines]: readonly PlanLine[]): PlanLine[] {
  const first = lines.findIndex(isOfWeek);
  const around = lines.filter(isOfEach);
  // "Week 7" below the last run of week 6 begins a week, and is no part of that day.
  const [number] = listTexts(lines[first] ?? { marks: [] }, 'week').flatMap(listNumbers);
  if (
    !head ||
    number !== 1 ||
    hasTag(head, 'sets') ||
    lines.some((line) => !isOfWeek(line) && !around.includes(line))
  )
    return head ? [head, ...lines] : [];
  // "Tuesday (turbo, 1 hr)" tells on what and how long in all.
  const isOfRun = listTexts(head, 'exercise').every((name) => MOVES.test(name));
  const lead = isOfRun ? onlyTags(head, 'exercise', 'time') : { ...head, marks: [] };
  const [before, behind] = [lines.slice(0, first).filter(isOfEach), lines.slice(first).filter(isOfEach)];
  if (around.length === 0 && !hasTag(lead, 'time')) return [head, ...lines];
  return [
    { ...head, marks: head.marks.filter((mark) => !lead.marks.includes(mark)) },
    ...lines.filter(isOfWeek).map((line) => {
      const end = line.marks.find(({ tag }) => tag === 'week')?.end ?? 0;
      const parts = [
        ...(lead.marks.length > 0 ? [lead] : []),
        ...before.map(toAround),
        cutLine(line, end),
        ...behind.map(toRecovery),
      ];
      return parts.reduce<PlanLine>((all, part) => joinLines(all, part), cutLine(line, 0, end));
    }),
  ];
}

/** "Wk 4: just spin easy, 45 min" asks for no change. */
const withoutJust = (line: PlanLine): PlanLine =>
  isOfWeek(line)
    ? {
        ...line,
        marks: line.marks.filter(({ tag, text }) => tag !== 'step' || !/^(?:just|only|s[oó]lo)$/i.test(text)),
      }
    : line;

export const countWeeks = (lines: readonly PlanLine[]): number =>
  Math.max(
    0,
    ...lines.flatMap((line) => [
      ...listTexts(line, 'week').flatMap(listNumbers),
      ...listTexts(line, 'often').flatMap((often) =>
        /weeks|semanas/i.test(often) ? listNumbers(often) : [],
      ),
      ...[...(/(?<!\d)(\d{1,2})\s+(?:weeks|semanas)(?!\p{L})/iu.exec(line.text) ?? [])].slice(1).map(Number),
    ]),
  );

/** Days that tell their own weeks, each with all that is done in it. */
export function writeOutSections(written: readonly PlanLine[]): PlanLine[] {
  const length = countWeeks(written);
  const parted = written.flatMap(partWeeks).flatMap(partNone);
  const placed = placeSections(partAllListed(parted, length));
  const lines = placeItems(placed).map(withoutJust);
  const starts = lines.flatMap((line, index) =>
    line.role === 'day' && hasTag(line, 'day') && !hasTag(line, 'week') ? index : [],
  );
  const sections = starts.map((start, at) => {
    const next = starts[at + 1] ?? lines.length;
    const end = lines.findIndex((line, index) => index > start && (index >= next || line.isApart));
    return { start, end: end < 0 ? next : end };
  });
  return lines.flatMap((line, index) => {
    const own = sections.find(({ start, end }) => index >= start && index < end);
    if (!own) return [line];
    return index === own.start ? joinSection(lines.slice(own.start, own.end)) : [];
  });
}
