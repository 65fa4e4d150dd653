import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { isCalledSo } from '../days/isCalledSo.ts';
import { readWeekdays } from '../heads.ts';
import type { Telling } from './Telling.ts';
import type { PlanLine } from '../Told.ts';

const isWeek = (line: PlanLine) => line.role === 'week' && hasTag(line, 'week');

/** "Strength on Mondays" and "los lunes" */
const EACH_WEEK =
  /(?<!\p{L})(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days|(?:los|cada|todos\s+los|every)\s+(?:mon|tue|wed|thu|fri|sat|sun|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo)\p{L}*)(?!\p{L})/iu;

/** "Full body A" below "week 1: Mon full body A" and "week 2: Thu full body A" is that of both. */
function isCalledAbove(units: readonly PlanLine[], index: number): boolean {
  const line = units[index];
  const [title = ''] = line ? [...listTexts(line, 'title'), ...listTexts(line, 'day')] : [];
  const hasWeekday = (one: PlanLine) => listTexts(one, 'day').flatMap(readWeekdays).length > 0;
  return (
    line?.role === 'day' &&
    line.isApart &&
    title !== '' &&
    !hasWeekday(line) &&
    units
      .slice(0, index)
      .some((one) => hasWeekday(one) && listTexts(one, 'title').some((said) => isCalledSo(said, title)))
  );
}

/** Whether a new paragraph below the last week is said of all of them. */
export function isBehindWeeks(
  { units, told, areWeeksInDays }: Telling,
  line: PlanLine,
  index: number,
): boolean {
  const [first, last] = [units.findIndex(isWeek), units.findLastIndex(isWeek)];
  const start = units.slice(0, index + 1).findLastIndex(({ isApart }) => isApart);
  if (areWeeksInDays || first < 0 || first === last || last > start) return false;
  if (isCalledAbove(units, index)) return true;
  // Where weeks follow one another without a blank line, such a line ends the last of them.
  const areJoined = !units.slice(first + 1, last + 1).some(({ isApart }) => isApart);
  if (areJoined && line.isApart && told.some(({ is, weeks }) => is === 'entries' && weeks)) return true;
  const weekdays = listTexts(line, 'day').flatMap(readWeekdays);
  const isKnown = told.some(
    ({ day, weeks }) => weeks && day?.weekdays.some((weekday) => weekdays.includes(weekday)),
  );
  return weekdays.length > 0 && EACH_WEEK.test(line.text) && !isKnown;
}
