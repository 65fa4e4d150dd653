import { ALL_DAYS } from '../../values/readWeekdays.ts';
import type { Fact } from '../Fact.ts';
import { openSession, type Week } from './Week.ts';

/** Adds what is done every day, also on those without training. Where no session has a day, it's done with each. */
export function addDaily(weeks: readonly Week[], facts: readonly Fact[]) {
  for (const fact of facts) {
    if (fact.is !== 'daily') continue;
    for (const week of weeks) {
      if (fact.weeks && !fact.weeks(weeks.length).includes(week.number)) continue;
      const { sessions } = week;
      const arePlaced = sessions.every(({ weekday }) => weekday !== undefined);
      if (arePlaced)
        sessions.push(
          ...ALL_DAYS.map((weekday) =>
            openSession({ id: 0, weekdays: [weekday], name: '', title: '' }, weekday),
          ),
        );
      for (const session of arePlaced ? sessions.slice(-ALL_DAYS.length) : sessions)
        session.entries.push(...structuredClone(fact.entries));
    }
  }
}
