import type { Fact, Head } from '../Fact.ts';
import { isCalledSo, isEvent, isRestDay } from '../facts/readHead.ts';
import { dayNamed, openSession, type Session, type Week } from './Week.ts';

/** The sessions that a head opens, or that are called so by now. Without one, all that there are. */
export function listSessions(week: Week, head: Head | undefined): Session[] {
  const { sessions } = week;
  if (!head) {
    if (sessions.every((session) => isRestDay(session.head.title))) sessions.push(openSession());
    return sessions;
  }
  const { numbers, ...own } = head;
  if (numbers) {
    const days = numbers.map((number) =>
      listSessions(week, { ...own, id: head.id + number / 100, name: dayNamed(number) }),
    );
    const placeOf = ({ head: { name } }: Session) => Number(/\d+/.exec(name)?.[0] ?? 0);
    sessions.sort((one, other) => placeOf(one) - placeOf(other));
    return days.flat();
  }
  return (head.weekdays.length > 0 ? head.weekdays : [undefined]).map((weekday) => {
    const known = sessions.find((one) =>
      weekday
        ? one.weekday === weekday
        : one.head.id === head.id || (head.name !== '' && one.head.name === head.name),
    );
    if (!known) {
      const session = openSession(head, weekday);
      sessions.push(session);
      return session;
    }
    if (isEvent(head.title) && !isEvent(known.head.title)) {
      // The race takes the place of the usual long run.
      known.entries = [];
      known.head.title = head.title;
    } else known.head.title ||= head.title;
    return known;
  });
}

/** "Strength is squats and rows" opens no day in a week without any strength, where other weeks have it on Mondays. */
export function dropExplained(week: Week, facts: readonly Fact[]) {
  const days = facts.flatMap(({ is, weeks, head }) =>
    is === 'day' && weeks && head && head.weekdays.length > 0 ? head.title : [],
  );
  week.sessions = week.sessions.filter(
    ({ head, weekday }) => weekday !== undefined || !days.some((title) => isCalledSo(title, head.title)),
  );
}
