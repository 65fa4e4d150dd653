import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { joinNotes } from '../../work/entries.ts';
import { partRule } from '../../work/partWork.ts';
import { createCheck, OTHERS } from '../createCheck.ts';
import { listWeekdays, readWeekdays } from '../heads.ts';
import { listMeant } from './changeMeant.ts';
import { isOfNextCycle, isOpenForOthers } from './openRise.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import type { Place, PlanLine } from '../Told.ts';
import { isSameDay } from '../toDays.ts';

/**
 * "Put 5 kg on the hip thrust" that nobody could follow stands as it was written beside the hip thrust, and what is said
 * of a Tuesday stands above it. Tells what is left, which is said of all.
 */
export const keepBeside = <Line extends PlanLine & Place>(
  weeks: readonly PlanWeek[],
  lines: readonly Line[],
): Line[] =>
  lines.filter((line) => {
    const meant = line.weeks?.(weeks.length) ?? [];
    const own = meant.length > 0 ? weeks.filter(({ number }) => meant.includes(number)) : weeks;
    return !keepAtExercises(own, line) && !keepAtDays(own, line, own.length < weeks.length);
  });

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

/** "Here's your leg day for this week" is said of no leg press. */
const OF_SESSION = /^\s+(?:days?|sessions?|workouts?|routines?|programmes?|programs?|plans?)(?!\p{L})/iu;
const DAYS = /(?<!\p{L})(?:days?|d[ií]as?|sessions?|sesion\p{L}*)(?!\p{L})/iu;

function keepAtExercises(weeks: readonly PlanWeek[], line: PlanLine): boolean {
  if (hasTag(line, 'step') && isOfAll(line)) return false;
  const called = line.marks.flatMap(({ tag, text, end }) =>
    (tag === 'exercise' || tag === 'of') && !OTHERS.test(text) && !OF_SESSION.test(line.text.slice(end))
      ? text
      : [],
  );
  // "Rest 2 min on the squat, 1 min on the other days" is said of more than the squat.
  if (called.some((name) => DAYS.test(name) && listMeant(weeks, [name]).length === 0)) return false;
  let isKept = false;
  for (const { days } of weeks) {
    const isMeant = createCheck(days);
    for (const day of days)
      day.entries = day.entries.map((entry, index) => {
        if (!called.some((name) => isMeant(name, day, index))) return entry;
        isKept = true;
        const said = line.text.trim();
        // A piece of it may stand there by now.
        const others = entry.exerciseNotes?.split('. ').filter((note) => !said.includes(note)) ?? [];
        return { ...entry, exerciseNotes: joinNotes(...others, said) };
      });
  }
  return isKept;
}

/** "Start from Friday's numbers" is said of no Friday. */
const OF_DAY = /\p{L}+['’]s(?!\p{L})/gu;

function keepAtDays(weeks: readonly PlanWeek[], line: PlanLine & Place, isOfWeeks: boolean): boolean {
  const marked = isOnlyPerhaps(line) ? [] : listTexts(line, 'day').flatMap(readWeekdays);
  const weekdays = marked.length > 0 ? marked : listWeekdays(line.text.replaceAll(OF_DAY, ''));
  const { day: own } = line;
  const isMeant = ({ head, weekday, entries }: PlanDay) =>
    weekdays.length > 0
      ? weekday !== undefined && weekdays.includes(weekday)
      : own
        ? isSameDay(head, own)
        : isOfWeeks && entries.length > 0;
  const meant = weeks.flatMap(({ days }) => days.filter(isMeant));
  for (const day of meant) day.notes = [...new Set([...day.notes, line.text.trim()])];
  return meant.length > 0;
}
