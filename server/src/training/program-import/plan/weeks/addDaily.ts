import { ALL_DAYS } from '../../values/readWeekdays.ts';
import type { Fact } from '../Fact.ts';
import { holdsIn, openSession, type Week } from './Week.ts';

/** Adds what is done every day, also on those without training. Where no session has a day, it's done with each. */
export function addDaily(weeks: readonly Week[], facts: readonly Fact[]) {
  for (const fact of facts) {
    if (fact.is !== 'daily') continue;
    for (const { sessions } of weeks.filter(({ number }) => holdsIn(fact, number, weeks.length))) {
      const arePlaced = sessions.every(({ weekday }) => weekday !== undefined);
      const days = arePlaced
        ? ALL_DAYS.map((weekday) => openSession({ weekdays: [weekday] }, weekday))
        : sessions;
      for (const { entries } of days) entries.push(...structuredClone(fact.entries));
      if (arePlaced) sessions.push(...days);
    }
  }
}
