import type { Mark, Tag } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import { OTHERS } from '../createCheck.ts';
import { listWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

const LEAST_WEEKS = 3;
const BETWEEN =
  /[\s,;/]+(?:(?:and|then|drop|cut|back|down|to|y|luego|despu[eé]s|baja|vuelve|vuelta|al?|the|el|last|[uú]ltim[oa]|la)\s+)*/iu;
/** "10 miles this week, then 11" */
const IN_WEEK = /\s+(?:this|(?:in\s+)?the\s+first|esta|la\s+primera)\s+(?:week|semana)(?!\p{L})/iu;
/** So many weeks are told, whether or not another line counts them. */
const OF_WEEKS = new RegExp(
  String.raw`${IN_WEEK.source}|\sback\s+(?:down\s+)?to\s+\d|(?:baja|vuelve)\s+a\s+\d`,
  'iu',
);
/** "16k" and "6x400", and not the "200, 400, 200 m" of one session */
const ITEM = /^(?:(\d{1,2})\s*[x×]\s*(\d{3,4}m?|\d+(?:km?|miles?))|(\d+(?:[.,]\d+)?)\s*(km?|miles?|min)?)$/iu;
const RACE = /^(?:race|carrera)$/i;

/** "Sunday: 16k, then 18k, 20k and back to 14k" and "Thursdays: 6x400, 8x400, 5x800" are a line for each week, if there are as many. */
function partLine(line: PlanLine, length = 0): PlanLine[] {
  const [, head = '', list = ''] = /^(\D*[\s:(])(\d.*?)[^\p{L}\d]*$/u.exec(line.text) ?? [];
  const items = list
    .replace(IN_WEEK, '')
    .replaceAll(/(?<=\d)\s+(?=\p{L})/gu, '')
    .split(BETWEEN);
  const ways = items.map((item) => ITEM.exec(item));
  const unit = ways.findLast((way) => way?.[4])?.[4] ?? '';
  const isOfWeeks =
    items.length >= LEAST_WEEKS &&
    (items.length === length || (length < 2 && OF_WEEKS.test(list))) &&
    listWeekdays(head).length === 1 &&
    ways.every((way, at) => (way ? (way[1] ?? unit) : at === items.length - 1 && RACE.test(items[at] ?? '')));
  if (!isOfWeeks) return partCounts(line, length);
  const own = line.marks.filter(({ tag, end }) => end <= head.length && ['day', 'exercise'].includes(tag));
  return items.map((item, index) => {
    const [, sets, each, way] = ways[index] ?? [];
    const said: Pick<Mark, 'tag' | 'text'>[] = sets
      ? [
          { tag: 'sets', text: sets },
          { tag: 'distance', text: each ?? '' },
        ]
      : way
        ? [{ tag: unit === 'min' ? 'time' : 'distance', text: `${way} ${unit}` }]
        : [{ tag: 'exercise', text: item }];
    return { ...toWeek(line, index, [...own, ...said]), isAlone: true };
  });
}

/** "Sundays: long run. 10 miles this week, then 11, then 12" lists them in a sentence of its own. */
const partJoined = (head: PlanLine | undefined, list: PlanLine | undefined, length: number | undefined) =>
  head && list?.isFurther && /^\W*\d/.test(list.text) && !/\d/.test(head.text)
    ? partLine({ ...head, text: `${head.text.replace(/\W+$/u, '')}: ${list.text}` }, length)
    : [];

export const partByWeek = (lines: readonly PlanLine[], length: number | undefined): PlanLine[] =>
  lines.flatMap((line, index) => {
    const listed = partJoined(line, lines[index + 1], length);
    if (listed.length > 1) return listed;
    return partJoined(lines[index - 1], line, length).length > 1 ? [] : partLine(line, length);
  });

/** A line that says this of one week. */
function toWeek(line: PlanLine, index: number, said: readonly Pick<Mark, 'tag' | 'text'>[]): PlanLine {
  let text = '';
  const marks = [{ tag: 'week' as const, text: `Week ${index + 1}` }, ...said].map((one): Mark => {
    const start = text.length;
    text += `${one.text} `;
    return { tag: one.tag, text: one.text, start, end: start + one.text.length };
  });
  return { ...line, role: 'week', text: text.trim(), marks, isApart: line.isApart && index === 0 };
}

const COUNTS =
  /(?<!\p{L})(rpe|rir|reps?|sets?|repeticiones|series)(?!\p{L})(?:[\s:]+\p{L}+){0,6}[\s:]+(\d{1,2}(?:[.,]5)?(?:\s*(?:,|\/|-|–|→|>|(?:,\s*)?(?:(?:and|then|y|luego)\s+)+)\s*\d{1,2}(?:[.,]5)?){2,})(?!\d|\s*(?:%|kg|lb|x|sec|min|s(?!\p{L})))/iu;
const TAG_OF: readonly (readonly [word: RegExp, tag: Tag])[] = [
  [/^r(?:pe|ir)/i, 'effort'],
  [/^re/i, 'reps'],
  [/^s/i, 'sets'],
];

/** "RPE goes 7, 8, 9 then 6" and "reps on squats: 10, 8, 6, 5" in a plan of four weeks */
function partCounts(line: PlanLine, length: number): PlanLine[] {
  const found = ['rule', 'talk', 'week'].includes(line.role) ? COUNTS.exec(line.text) : null;
  const [, unit = '', list = ''] = found ?? [];
  const counts = listNumbers(list.replaceAll(/[–-]/g, ','));
  const tag = TAG_OF.find(([word]) => word.test(unit))?.[1];
  const hasWeek = line.marks.some(({ tag: own, text }) => own === 'week' && /\d/.test(text));
  // "Reps go 12, 10, 8, 6" may be said of the sets, and "8, 6 then 5" is not.
  const isOfSets = tag === 'reps' && !/we?e?k|seman|then|luego|despu/i.test(line.text);
  if (!found || !tag || hasWeek || isOfSets || counts.length !== length) return [line];
  const own = line.marks.filter(
    (mark) => mark.tag === 'exercise' || (mark.tag === 'of' && !OTHERS.test(mark.text)),
  );
  const before = line.text.slice(0, found.index).trim();
  const weeks = counts.map((count, index) =>
    toWeek(line, index, [...own, { tag, text: tag === 'effort' ? `${unit} ${count}` : `${count} ${unit}` }]),
  );
  // "Run it for 4 weeks, RIR 3, 2, 1 and then 4"
  const lead = line.marks.filter(({ end, tag: said }) => end <= found.index && said === 'often');
  return lead.length > 0 ? [{ ...line, text: before, marks: lead }, ...weeks] : weeks;
}
