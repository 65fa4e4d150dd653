import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';

/** The line with its week or its exercise in front. */
export function withHead(line: PlanLine, { tag, text }: Pick<Mark, 'tag' | 'text'>, sign = ':'): PlanLine {
  const length = text.length + 2;
  const moved = line.marks.map((mark) => ({ ...mark, start: mark.start + length, end: mark.end + length }));
  const head: Mark = { tag, text, start: 0, end: text.length };
  return { ...line, text: `${text}${sign} ${line.text}`, marks: [head, ...moved] };
}

/** "Squat, bench: week 2: 4 sets" */
export const withHeads = (line: PlanLine, heads: readonly Mark[]): PlanLine =>
  heads.reduceRight((held, head, at) => withHead(held, head, at < heads.length - 1 ? ',' : ':'), line);

/** Its text as it was written. */
export const withoutHead = (text: string): string => text.trim().replace(/^Week \d+: /, '');
