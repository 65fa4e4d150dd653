import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { isCalled } from '../../names/isCalled.ts';
import { IS_BODYWEIGHT } from '../../names/lifts.ts';
import type { Entry } from '../Entry.ts';
import { partSentences } from '../lines/partSentences.ts';
import { isAround, isSameExercise } from './addEntry.ts';
import type { Told } from './Told.ts';
import { findSubject } from './findSubject.ts';
import type { Session, Week } from './Week.ts';

const NEW: Entry = { exerciseName: '', called: '', number: '', sets: [], isCounted: true, notes: [] };

/** "Friday: test day" is for the lift that the day is called by, or else for the one that all others begin with. */
export function testMax({
  week,
  session,
  fact,
  meant,
  saying: { of, sets, isTest },
  isExercise,
  titles,
}: Told): boolean {
  if (!isTest || !(fact.weeks ?? fact.head ?? of[0])) return false;
  const own = meant.filter(({ isFrame }) => !isFrame);
  // "Road to your first pull-up" is tested by one, and a "bench cycle" by a bench also where only rows are left.
  const isOfPlan = of.length === 0 && (!fact.head || !own.some(({ isMain }) => isMain));
  const aim = isOfPlan ? findSubject(titles, false, isExercise) : undefined;
  const isAim = ({ exerciseName }: Entry) => aim !== undefined && isCalled(exerciseName, aim);
  const aimed = own.filter(isAim);
  if (!fact.head && aimed.length === 0 && week.sessions.some(({ entries }) => entries.some(isAim)))
    return false;
  if (aim && aimed.length === 0) {
    const entry = { ...NEW, exerciseName: aim, called: aim };
    session.entries.unshift(entry);
    aimed.push(entry);
  }
  const tested = aim ? aimed : of.length > 0 ? own : own.slice(0, 1);
  if (tested.length === 0 && (fact.head || sets?.exerciseName)) {
    const exerciseName = sets?.exerciseName || findSubject([session.head.title], false, isExercise);
    const other = week.sessions
      .flatMap(({ entries }) => entries)
      .find((entry) => !entry.isFrame && !isAround(entry));
    const entry = exerciseName ? { ...NEW, exerciseName, called: exerciseName } : structuredClone(other);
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
  if (!fact.head) testOnce(week, session, tested);
  return tested.length > 0;
}

/** Whoever benches four times a week tests the bench on the first day, and rests on the others. */
function testOnce(week: Week, session: Session, tested: readonly Entry[]) {
  const before = week.sessions.slice(0, week.sessions.indexOf(session)).flatMap(({ entries }) => entries);
  const again = tested.filter((entry) => before.some((one) => isSameExercise(one, entry)));
  session.entries = session.entries.filter((entry) => !again.includes(entry));
  if (session.entries.length === 0) week.sessions = week.sessions.filter((one) => one !== session);
}
