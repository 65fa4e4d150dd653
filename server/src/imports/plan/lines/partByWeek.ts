import { hasTag } from '../../marks/MarkedLine.ts';
import type { Mark, Tag } from '../../marks/tags.ts';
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
  if (!isOfWeeks) return [line];
  const own = line.marks.filter(({ tag }) => tag === 'day' || tag === 'exercise');
  return ways.map((way, index) => {
    const parts: [Tag, string][] = [['week', `Week ${index + 1}`]];
    for (const { tag, text } of [...own, way]) parts.push([tag, text]);
    let text = '';
    const marks = parts.map(([tag, said]): Mark => {
      const start = text.length;
      text += `${said} `;
      return { tag, text: said, start, end: start + said.length };
    });
    return { ...line, role: 'week', text: text.trim(), marks, isApart: line.isApart && index === 0 };
  });
}
