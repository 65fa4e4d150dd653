import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { isCalled } from '../../names/isCalled.ts';
import { IS_BODYWEIGHT } from '../../names/lifts.ts';
import type { Entry } from '../Entry.ts';
import { partSentences } from '../lines/partSentences.ts';
import { findLift } from './findLift.ts';
import { isSameExercise } from './isSameExercise.ts';
import type { Told } from './Told.ts';
import { listEntries } from './Week.ts';

/** "Friday: test day" is for the lift that the day is called by, or else for the one that all others begin with. */
export function testMax({
  week,
  session,
  fact,
  meant,
  saying: { of, sets, isTest },
  ...subject
}: Told): boolean {
  if (!isTest || !(fact.weeks ?? fact.head ?? of[0])) return false;
  const own = meant.filter(({ isFrame }) => !isFrame);
  // "Road to your first pull-up" is tested by one, and a "bench cycle" by a bench also where only rows are left.
  const aim = of.length === 0 ? findLift(subject) : undefined;
  const isAim = ({ exerciseName }: Entry) => aim !== undefined && isCalled(exerciseName, aim);
  const tested = aim ? own.filter(isAim) : of.length > 0 ? own : own.slice(0, 1);
  if (tested.length === 0) {
    if (!fact.head && listEntries(week.sessions).some(isAim)) return false;
    const other = listEntries(week.sessions).find(({ isFrame }) => !isFrame);
    const entry: Entry | undefined = aim
      ? { exerciseName: aim, called: aim, number: '', sets: [], isCounted: true, notes: [] }
      : fact.head || sets?.exerciseName
        ? structuredClone(other)
        : undefined;
    if (!entry) return false;
    session.entries.unshift(entry);
    tested.push(entry);
  }
  for (const entry of tested) {
    // Nobody does a pull-up once to see how many are possible.
    entry.sets = [
      IS_BODYWEIGHT.test(entry.exerciseName)
        ? { target: {}, type: 'failure' }
        : { target: { ...sets?.sets[0]?.target, REPS: 1 } },
    ];
    const said = listTexts(fact.line, 'step').filter((step) => step.includes(' '));
    const [sentence] = partSentences(fact.line).filter((one) => hasTag(one, 'step'));
    const kept = entry.notes.filter((note) => !entry.notesOfWeek?.includes(note));
    entry.notes = [...new Set([...kept, ...(said.length > 0 ? said : [sentence?.text.trim() ?? ''])])];
    delete entry.further;
    entry.toldIn = week.number;
  }
  // Whoever benches four times a week tests the bench on the first day, and rests on the others.
  const before = listEntries(week.sessions.slice(0, week.sessions.indexOf(session)));
  if (!fact.head)
    session.entries = session.entries.filter(
      (entry) => !(tested.includes(entry) && before.some((one) => isSameExercise(one, entry))),
    );
  return true;
}
