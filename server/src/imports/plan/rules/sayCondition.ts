import { joinNotes } from '../../work/entries.ts';
import type { PlanWeek } from '../PlanDay.ts';
import type { PlanLine } from '../Told.ts';

const CONDITION = /(?<!\p{L})(?:if|unless|as\s+long\s+as|provided|si|siempre\s+que)(?!\p{L})/iu;
/** More than these are told at the head of the week. */
const MOST_NAMED = 3;

/** What is said of the weeks without "if it feels easy", which stands beside what it changes. */
export const withoutCondition = (line: PlanLine): PlanLine =>
  line.role === 'rule'
    ? { ...line, marks: line.marks.filter(({ tag, text }) => tag !== 'note' || !CONDITION.test(text)) }
    : line;

const listSets = ({ days }: PlanWeek) =>
  days.map(({ entries }) => entries.map(({ exerciseData }) => JSON.stringify(exerciseData)));

/** Changes a week, and says "after 2 weeks, if it is comfortable, 3 sets of squats" beside the squats: nobody knows whether it is. */
export function sayCondition({ text, role }: PlanLine, week: PlanWeek, change: () => void) {
  const before = listSets(week);
  change();
  if (role !== 'rule' || !CONDITION.test(text)) return;
  const after = listSets(week);
  const isChanged = (day: number, at: number) =>
    before[day]?.[at] !== undefined && before[day][at] !== after[day]?.[at];
  const said = text.trim().replace(/\.$/, '');
  const names = new Set(
    week.days.flatMap(({ entries }, day) =>
      entries.flatMap(({ exerciseName }, at) => (isChanged(day, at) ? exerciseName : [])),
    ),
  );
  if (names.size > MOST_NAMED) week.notes.push(text.trim());
  else
    for (const [place, day] of week.days.entries())
      day.entries = day.entries.map((entry, at) =>
        isChanged(place, at) ? { ...entry, exerciseNotes: joinNotes(entry.exerciseNotes, said) } : entry,
      );
}
