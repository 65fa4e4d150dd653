import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { joinNotes } from '../../work/entries.ts';
import { partRule } from '../../work/partWork.ts';
import { createCheck, OTHERS } from '../createCheck.ts';
import { listWeekdays, readWeekdays } from '../heads.ts';
import { isOfNextCycle, isOpenForOthers } from './openRise.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import type { PlanLine } from '../Told.ts';

/**
 * "Put 5 kg on the hip thrust" that nobody could follow stands as it was written beside the hip thrust, and what is said
 * of a Tuesday stands above it. Tells what is left, which is said of all.
 */
export const keepBeside = (weeks: readonly PlanWeek[], lines: readonly PlanLine[]): PlanLine[] =>
  lines.filter((line) => !keepAtExercises(weeks, line) && !keepAtDays(weeks, line));

export const PERHAPS = /^\W*(?:if|si)(?!\p{L})/iu;
/** "If possible, Monday, Wednesday and Friday" */
const WISHED = /^\W*(?:if\s+possible|if\s+you\s+can,|si\s+es\s+posible|si\s+puedes,)/iu;
/** "If you have dumbbells use 4 kg for the lunges" */
const PERHAPS_THERE = /^\W*(?:if\s+you(?:['’]ve|\s+have)\s|si\s+tienes\s)/iu;
/** "If your calf hurts on Wednesday, 40 min on the bike" is said, and nothing that everybody does. */
export const isOnlyPerhaps = ({ role, text, marks }: PlanLine): boolean =>
  role === 'rule' &&
  PERHAPS.test(text) &&
  !(WISHED.test(text) && !hasTag({ marks }, 'exercise')) &&
  marks.some(({ tag }) => tag !== 'note') &&
  (listWeekdays(text).length > 0 ||
    PERHAPS_THERE.test(text) ||
    !hasTag({ marks }, 'step', 'same', 'sets', 'load', 'best', 'rest'));

/** "Add 2.5 kg when you get all reps (5 on deadlifts)" and "5 kg on squats, the others when they feel easy" */
const isOfAll = (line: PlanLine): boolean =>
  isOpenForOthers(line) ||
  isOfNextCycle(line) ||
  partRule(line).some(
    ({ names, said }) =>
      names.every(({ text }) => OTHERS.test(text)) &&
      said.some(({ tag, text }) => tag === 'step' && /\p{L}|\+/u.test(text)),
  );

function keepAtExercises(weeks: readonly PlanWeek[], line: PlanLine): boolean {
  if (hasTag(line, 'step') && isOfAll(line)) return false;
  const called = [...listTexts(line, 'exercise'), ...listTexts(line, 'of')].filter(
    (name) => !OTHERS.test(name),
  );
  let isKept = false;
  for (const { days } of weeks) {
    const isMeant = createCheck(days);
    for (const day of days)
      day.entries = day.entries.map((entry, index) => {
        if (!called.some((name) => isMeant(name, day, index))) return entry;
        isKept = true;
        return { ...entry, exerciseNotes: joinNotes(entry.exerciseNotes, line.text.trim()) };
      });
  }
  return isKept;
}

function keepAtDays(weeks: readonly PlanWeek[], line: PlanLine): boolean {
  const weekdays = isOnlyPerhaps(line)
    ? listWeekdays(line.text)
    : listTexts(line, 'day').flatMap(readWeekdays);
  const isMeant = ({ weekday }: PlanDay) => weekday !== undefined && weekdays.includes(weekday);
  const meant = weeks.flatMap(({ days }) => days.filter(isMeant));
  for (const day of meant) day.notes = [...new Set([...day.notes, line.text.trim()])];
  return meant.length > 0;
}
