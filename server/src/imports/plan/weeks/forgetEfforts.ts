import { has } from '../Entry.ts';
import type { Fact } from '../Fact.ts';
import type { Week } from './Week.ts';

/** "RPE 8" and "leave one more in the tank" */
export const isOfEffort = (fact: Fact): boolean =>
  fact.is === 'said' &&
  (fact.saying.change?.rpe !== undefined ||
    fact.saying.change?.by?.unit === 'RPE' ||
    fact.saying.sets?.sets.some((set) => has(set, 'RPE')) === true);

/** Takes from each set how hard it is. */
export function forgetEfforts({ sessions }: Week) {
  for (const entry of sessions.flatMap(({ entries }) => entries))
    entry.sets = entry.sets.map((set) => ({
      ...set,
      target: Object.fromEntries(Object.entries(set.target).filter(([key]) => key !== 'RPE')),
    }));
}
