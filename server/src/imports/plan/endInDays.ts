import { cutLine, hasTag, listTexts } from '../marks/MarkedLine.ts';
import { AIMS } from '../marks/tags.ts';
import { listNumbers } from '../values/numbers.ts';
import { inWeek } from './partHeads.ts';
import type { PlanLine } from './Told.ts';

const LAST_DAYS =
  /^\W*(?:(?:the|los)\s+)?(?:(?:last|final|[uú]ltimos)\s+(\S+)|(\S+)\s+[uú]ltimos)\s+(?:days|d[ií]as)\s*[:–-]?\s*/iu;

/** "Last 2 days" below weeks 1 to 4 begin a fifth. */
export function endInDays(lines: readonly PlanLine[]): PlanLine[] {
  return lines.map((line, index) => {
    const [head = '', count, other] = LAST_DAYS.exec(line.text) ?? [];
    const [days] = listNumbers(count ?? other ?? '');
    const last = Math.max(
      0,
      ...lines
        .slice(0, index)
        .flatMap((one) => (one.role === 'week' ? listTexts(one, 'week').flatMap(listNumbers) : [])),
    );
    if (!days || last === 0 || !hasTag(line, ...AIMS)) return line;
    const week = inWeek(cutLine(line, head.length), `Week ${last + 1}`);
    const often = { tag: 'often' as const, text: `${days} days a week`, start: 0, end: 0 };
    return { ...week, role: 'week', marks: [...week.marks.slice(0, 1), often, ...week.marks.slice(1)] };
  });
}
