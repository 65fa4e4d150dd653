import type { PlanLine } from '../Told.ts';

const COMING =
  /^\W*(?:(?:the|las|estas)\s+)?(?:(?:next|coming|following|pr[oó]ximas|siguientes)\s+\S+|\S+\s+(?:pr[oó]ximas|siguientes))\s+(?:weeks|semanas)\W*$/iu;

/** "The next 5 weeks are push, pull and legs" above all that is done tells how long the plan is. */
export function countWeeks(lines: readonly PlanLine[]): readonly PlanLine[] {
  const first = lines.findIndex(({ role }) => ['work', 'day', 'week', 'part'].includes(role));
  return lines.map((line, index) =>
    index < first && line.role === 'rule'
      ? {
          ...line,
          marks: line.marks.map((mark) =>
            mark.tag === 'week' && COMING.test(mark.text) ? { ...mark, tag: 'often' } : mark,
          ),
        }
      : line,
  );
}
