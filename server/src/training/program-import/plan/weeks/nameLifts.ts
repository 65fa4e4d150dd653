import type { Entry } from '../Entry.ts';
import type { Session, Week } from './Week.ts';

const PRESS = /^(?:db|dumbbell)\s+press$/i;
const SHOULDERS = /shoulder|delt|hombro/i;
const CHEST = /chest|pecho|push|empuje|upper|torso/i;
const ROW = /^rows?$/i;
/** Few hold more in one hand. */
const LEAST_OF_BAR: Readonly<Record<string, number>> = { 'WEIGHT:KG': 35, 'WEIGHT:LB': 75 };

const isHeavy = ({ sets }: Entry): boolean =>
  sets.some(({ target }) =>
    Object.entries(target).some(([key, value]) => Number(value) >= (LEAST_OF_BAR[key] ?? Infinity)),
  );

function nameLift({ title }: Session['head'], entry: Entry): string {
  if (PRESS.test(entry.exerciseName) && SHOULDERS.test(title) && !CHEST.test(title))
    return 'Dumbbell shoulder press';
  return ROW.test(entry.exerciseName) && isHeavy(entry) ? 'Barbell row' : entry.exerciseName;
}

/** On a day for the shoulders a "DB press" isn't for the chest, and a heavy "row" is done with a barbell. */
export function nameLifts({ sessions }: Week) {
  for (const { head, entries } of sessions)
    for (const entry of entries) entry.exerciseName = nameLift(head, entry);
}
