import { cutLine } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { writeLine } from './partByWeek.ts';
import { inWeek } from './partHeads.ts';
import type { PlanLine } from './Told.ts';

const BETWEEN = /^[\s,/→>–-]*(?:(?:then|and|luego|y)\s+)?$/iu;
const PARTS = /\s*(?:[,/→>]|(?<!\p{L})(?:then|and|luego|y)(?!\p{L}))+\s*/iu;
const IN_RESERVE = /(?<!\p{L})(?:rir|reserve|tank|reserva|rec[aá]mara)(?!\p{L})/iu;
const LIGHTER = /de-?load|descarga/iu;

/** "RIR 3, 2, 2, 1, then deload" in a plan of five weeks has one effort for each of them. */
export function effortByWeek(line: PlanLine, length: number | undefined): PlanLine[] {
  const listed = takeListed(line);
  const [first, last] = [listed[0], listed.at(-1)];
  if (line.role !== 'rule' || !first || !last) return [line];
  const each = partEfforts(line.text.slice(first.start, last.end));
  const [next, ...others] = line.marks.filter(({ start }) => start >= last.end);
  const isOver = next?.tag === 'often' && listNumbers(next.text).includes(each.length);
  const further = isOver ? others : [next, ...others].flatMap((mark) => mark ?? []);
  const lighter = further[0]?.tag === 'step' && LIGHTER.test(further[0].text) ? further[0] : undefined;
  if (each.length < 2 || !(isOver || each.length + Number(Boolean(lighter)) === length)) return [line];
  const unit = IN_RESERVE.test(line.text) ? 'RIR' : 'RPE';
  const before = cutLine(line, 0, first.start);
  const behind = { ...cutLine(line, isOver ? next.end : last.end), isApart: false };
  return [
    ...(before.marks.some(({ tag }) => tag !== 'step') ? [before] : []),
    ...each.map((effort, index) => ({
      ...writeLine(line, [
        ['week', `Week ${index + 1}`],
        ['effort', `${unit} ${effort}`],
      ]),
      isApart: false,
    })),
    ...(lighter
      ? [{ ...inWeek(cutLine(line, lighter.start), `Week ${each.length + 1}`), isApart: false }]
      : further.length > 0
        ? [behind]
        : []),
  ];
}

/** The efforts that stand one behind the other. */
function takeListed({ text, marks }: PlanLine): Mark[] {
  const start = marks.findIndex(({ tag }) => tag === 'effort');
  const end = marks.findIndex(
    (mark, index) =>
      index > start &&
      (mark.tag !== 'effort' || !BETWEEN.test(text.slice(marks[index - 1]?.end, mark.start))),
  );
  return start < 0 ? [] : marks.slice(start, end < 0 ? undefined : end);
}

function partEfforts(text: string): string[] {
  const said = inDigits(text);
  // "3-2-1-0" are four, and "1-2" is a range.
  const parts = /\d(?:\s*[-–]\s*\d){2}/.test(said) ? said.split(/[-–]/) : said.split(PARTS);
  return parts.flatMap((part) => /\d+(?:[.,]\d+)?(?:\s*[-–]\s*\d+)?/.exec(part)?.[0] ?? []);
}
