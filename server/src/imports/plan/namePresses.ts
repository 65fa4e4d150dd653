import type { PlanWeek } from './PlanDay.ts';

const PRESS = /^(?:db|dumbbell)\s+press$/i;
const SHOULDERS = /shoulder|delt|hombro/i;
const CHEST = /chest|pecho|push|empuje|upper|torso/i;

/** On a day for the shoulders, a "DB press" isn't for the chest. */
export function namePresses({ days }: PlanWeek) {
  for (const { head, entries } of days)
    if (SHOULDERS.test(head.title) && !CHEST.test(head.title))
      for (const entry of entries)
        if (PRESS.test(entry.exerciseName ?? '')) entry.exerciseName = 'Dumbbell shoulder press';
}
