import { hasTag } from '../../marks/MarkedLine.ts';
import { PERHAPS } from '../rules/keepBeside.ts';
import type { PlanLine } from '../Told.ts';

/** "Easy = 6:15-6:30/km" and "ritmo de carrera 5:00" */
const LEGEND = /^\W*\p{L}[\p{L}\s]{1,25}(?:=|:|\s)\s*\d{1,2}:\d\d(?!\d)/u;
/** "Warm up 2k on the interval days" */
const OF_SOME_DAYS = /(?<!\p{L})(?:intervals?|tempo|series|repeats?)(?!\p{L})/iu;

/** What explains the paces below all days is nothing to do on the last of them. */
export function noteLegends(lines: readonly PlanLine[]): PlanLine[] {
  const start = lines.findLastIndex(({ isApart }) => isApart);
  const isOfAll =
    lines.slice(0, start).some(({ role }) => role === 'day' || role === 'week') &&
    lines.slice(start).every((line) => !hasTag(line, 'day', 'week', 'sets')) &&
    lines
      .slice(start)
      .some(
        (line) =>
          (line.isTold && !PERHAPS.test(line.text)) ||
          (LEGEND.test(line.text) && !hasTag(line, 'distance', 'time')),
      );
  return lines.map((line, index) =>
    isOfAll && index >= start && (line.role !== 'rule' || OF_SOME_DAYS.test(line.text))
      ? { ...line, role: 'talk', marks: [] }
      : line,
  );
}
