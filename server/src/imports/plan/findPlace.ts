import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import { findHead } from './findHead.ts';
import { readWeekdays } from './heads.ts';
import { listNamedWeeks } from './listNamedWeeks.ts';
import type { Place, PlanLine, PlanRules, Told } from './Told.ts';

/** The line with the weeks and the day that it is said for. */
export function findPlace(
  line: PlanLine,
  lines: readonly PlanLine[],
  told: readonly Told[],
  rules: PlanRules,
): PlanLine & Place {
  const isSame = ({ text }: Pick<PlanLine, 'text'>) => text.trim() === line.text.trim();
  if (listNamedWeeks(line.text, MOST_WEEKS))
    return { ...line, day: undefined, weeks: (length) => listNamedWeeks(line.text, length) ?? [] };
  const own = told.find((one) => 'line' in one && one.weeks && isSame(one.line))?.weeks;
  // "If it went well add 2.5 kg next week"
  if (own) return { ...line, day: undefined, weeks: listTexts(line, 'week').some(isNext) ? undefined : own };
  const index = lines.findIndex(isSame);
  const start = lines.slice(0, index + 1).findLastIndex(({ isApart }) => isApart);
  const isBelow = lines.slice(start, index).some(({ role }) => ['week', 'day', 'work'].includes(role));
  const { weeks, day } = (isBelow && rules.lines.find(isSame)) || {};
  const isMore = line.role === 'more' || line.role === 'part';
  const above = lines.slice(0, index).findLast((one) => hasTag(one, 'day'));
  const weekdays = isMore && above ? listTexts(above, 'day').flatMap(readWeekdays) : [];
  if (weekdays.length > 0) return { ...line, weeks, day: { weekdays, title: '', name: '' } };
  // What stands below the last day may be the last word on all of them.
  const isLast = !findHead(lines, index) && !lines.slice(index + 1).some(({ role }) => role === 'day');
  return { ...line, weeks, day: isLast ? undefined : day };
}

const MOST_WEEKS = 52;
const isNext = (week: string) => /next|following|pr[oó]xim|siguiente|que\s+viene/iu.test(week);
