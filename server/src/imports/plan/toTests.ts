import { isMainLift } from '../names/isCalled.ts';
import type { PlanDay } from './PlanDay.ts';
import type { PlanEntry } from './Told.ts';

const isShare = ({ exerciseData }: PlanEntry) =>
  exerciseData?.some((set) =>
    set.setMeasurements?.some((one) => String(one.measurementValue).endsWith('%')),
  ) ?? false;

const isMain = ({ exerciseName }: PlanEntry) => isMainLift(exerciseName ?? '', 'main lifts') ?? false;

/** The days with one open set of each lift that is told as a share of its maximum, or else of the main lifts, or of all. */
export function toTests(days: readonly PlanDay[]): PlanDay[] {
  const all = days.flatMap(({ entries }) => entries);
  const isTested = [isShare, isMain].find((is) => all.some(is)) ?? (() => true);
  return days.flatMap((day) => {
    const entries = day.entries.filter(isTested).map((entry) => ({
      ...structuredClone(entry),
      measurementTemplate: [],
      exerciseData: [{ setNumber: 1, setMeasurements: [] }],
    }));
    return entries.length > 0 ? { ...day, notes: [], entries } : [];
  });
}
