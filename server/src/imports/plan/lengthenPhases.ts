/*
 * Adds a length in weeks to each numbered phase head, so long as there are two or more, no other
 * kind of week head stands among them, and none has an "often" mark that speaks of weeks.
 */
import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { PlanLine } from './Told.ts';

const PHASE = /^\W*(?:level|nivel|phase|block|stage|cycle|month|fase|bloque|etapa|ciclo|mes)\s*\d\W*$/iu;
const USUAL_WEEKS = 4;

/** "Month 1" and "month 2" tell no weeks: they share those of the plan, or last as long as is usual. */
export function lengthenPhases(lines: readonly PlanLine[], length: number | undefined): readonly PlanLine[] {
  const isPhase = (line: PlanLine) =>
    line.role === 'week' && listTexts(line, 'week').every((week) => PHASE.test(week)) && hasTag(line, 'week');
  const phases = lines.filter(isPhase);
  const areOpen =
    phases.length > 1 &&
    lines.every((line) => line.role !== 'week' || isPhase(line)) &&
    !phases.some((line) => listTexts(line, 'often').some((often) => /we?e?k|semana/i.test(often)));
  if (!areOpen) return lines;
  const share = (length ?? 0) / phases.length;
  // 12 weeks over 3 phases give "4 weeks" each, and 10 over 4 give 2, the remainder being dropped.
  // Without a length, or with fewer weeks than phases, the usual 4 stand in.
  const text = `${share >= 1 ? Math.floor(share) : USUAL_WEEKS} weeks`;
  return lines.map((line) => {
    const [first, ...others] = line.marks;
    return first && phases.includes(line)
      ? { ...line, marks: [first, { tag: 'often', text, start: first.end, end: first.end }, ...others] }
      : line;
  });
}
