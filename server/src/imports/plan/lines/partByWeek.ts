import { hasTag } from '../../marks/MarkedLine.ts';
import type { Mark, Tag } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import { OTHERS } from '../createCheck.ts';
import type { PlanLine } from '../Told.ts';

const IN_TURN = /(?<!\p{L})(?:then|back\s+to|luego|despu[eé]s|vuelta\s+a)(?!\p{L})/iu;
const LEAST_WEEKS = 3;

/** "Sunday: 16k, then 18k, 20k and back to 14k" in a plan of four weeks is a line for each of them. */
export function partByWeek(line: PlanLine, length: number | undefined): PlanLine[] {
  const days = line.marks.filter(({ tag }) => tag === 'day');
  const ways = line.marks.filter(({ tag }) => tag === 'distance' || tag === 'time');
  const isOfWeeks =
    days.length === 1 &&
    ways.length === length &&
    length >= LEAST_WEEKS &&
    IN_TURN.test(line.text) &&
    line.marks.filter(({ tag }) => tag === 'exercise').length < 2 &&
    !hasTag(line, 'sets', 'reps', 'rest', 'note', 'kind');
  if (!isOfWeeks) return partCounts(line, length);
  const own = line.marks.filter(({ tag }) => tag === 'day' || tag === 'exercise');
  return ways.map((way, index) => toWeek(line, index, [...own, way]));
}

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
function partCounts(line: PlanLine, length: number | undefined): PlanLine[] {
  const found = ['rule', 'talk', 'week'].includes(line.role) ? COUNTS.exec(line.text) : null;
  const [, unit = '', list = ''] = found ?? [];
  const counts = listNumbers(list.replaceAll(/[–-]/g, ','));
  const tag = TAG_OF.find(([word]) => word.test(unit))?.[1];
  const hasWeek = line.marks.some(({ tag: own, text }) => own === 'week' && /\d/.test(text));
  if (!found || !tag || hasWeek || counts.length !== length) return [line];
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
