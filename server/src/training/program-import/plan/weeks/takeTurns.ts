import { BETWEEN, EACH_SECOND } from '../../values/readWeekdays.ts';
import type { Entry } from '../Entry.ts';
import type { Head } from '../Fact.ts';
import { openSession, type Week } from './Week.ts';

/** Whether these are the days of "every other day", or those between them. */
export const turnOf = ({ weekdays, areNamed }: Head): Entry['turn'] =>
  // Whoever trains on Tuesday, Thursday and Saturday does so in every week.
  areNamed
    ? undefined
    : weekdays.join() === EACH_SECOND.join()
      ? 'first'
      : weekdays.join() === BETWEEN.join()
        ? 'second'
        : undefined;

/** Behind a Sunday "every other day" goes on with Tuesday, so what is done in each second week changes its days. */
export function takeTurns(week: Week) {
  if (week.number % 2 > 0) return;
  const { sessions } = week;
  // What a session begins with goes along with it.
  for (const { entries } of sessions) {
    const [turn, ...others] = new Set(entries.flatMap((entry) => (entry.isFrame ? [] : [entry.turn])));
    for (const entry of entries) if (turn && others.length === 0) entry.turn = turn;
  }
  const moved = (['first', 'second'] as const).map((turn) => {
    const isOwn = (entry: Entry) => entry.turn === turn;
    const session = sessions.find(({ entries }) => entries.some(isOwn));
    return { session, own: session?.entries.filter(isOwn) ?? [] };
  });
  for (const session of sessions) session.entries = session.entries.filter(({ turn }) => !turn);
  for (const [index, weekdays] of [BETWEEN, EACH_SECOND].entries())
    for (const weekday of weekdays) {
      const { session: from, own = [] } = moved[index] ?? {};
      if (!from) continue;
      const known = sessions.find((session) => session.weekday === weekday);
      const session = known ?? openSession({ ...from.head, weekdays: [weekday] }, weekday);
      if (!known) sessions.push(session);
      session.entries.push(...structuredClone(own));
    }
}
