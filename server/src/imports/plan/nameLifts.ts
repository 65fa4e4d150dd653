import type { PlanDay, PlanWeek } from './PlanDay.ts';
import type { PlanEntry } from './Told.ts';

const PRESS = /^(?:db|dumbbell)\s+press$/i;
const SHOULDERS = /shoulder|delt|hombro/i;
const CHEST = /chest|pecho|push|empuje|upper|torso/i;
const ROW = /^rows?$/i;
/** Few hold more in one hand. */
const LEAST_OF_BAR = { KG: 35, LB: 75 };

const isHeavy = ({ exerciseData }: PlanEntry): boolean =>
  exerciseData?.some(({ setMeasurements }) =>
    setMeasurements?.some(
      ({ measurementCode, measurementValue, preferredUnit }) =>
        measurementCode === 'WEIGHT' &&
        Number(measurementValue) >= LEAST_OF_BAR[preferredUnit === 'LB' ? 'LB' : 'KG'],
    ),
  ) ?? false;

/** On a day for the shoulders a "DB press" isn't for the chest, and a heavy "row" is done with a barbell. */
export function nameLifts({ days }: PlanWeek) {
  const nameOf = ({ head }: PlanDay, entry: PlanEntry) => {
    const name = entry.exerciseName ?? '';
    const isOfShoulders = SHOULDERS.test(head.title) && !CHEST.test(head.title);
    if (PRESS.test(name) && isOfShoulders) return 'Dumbbell shoulder press';
    return ROW.test(name) && isHeavy(entry) ? 'Barbell row' : (entry.exerciseName ?? null);
  };
  for (const day of days) for (const entry of day.entries) entry.exerciseName = nameOf(day, entry);
}
