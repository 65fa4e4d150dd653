/*
 * Joins the title marks, with a length such as "12-week" before them if just spaces or hyphens
 * part the two; without titles, the whole text.
 */
import type { PlanLine } from './Told.ts';

/** "12-week block" has its length in its name. */
export function readTitle({ text, marks }: PlanLine): string {
  const titles = marks.filter(({ tag }) => tag === 'title');
  const [first] = titles;
  const length = marks.findLast(({ tag, end }) => tag === 'often' && end <= (first?.start ?? 0));
  const isPart = length && /^[\s-]*$/.test(text.slice(length.end, first?.start));
  return [...(isPart ? [length] : []), ...titles].map((mark) => mark.text).join(' ') || text;
}
