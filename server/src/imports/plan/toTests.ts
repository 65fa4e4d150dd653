import { isMainLift } from '../names/isCalled.ts';
import { readWork } from '../work/readWork.ts';
import { findSubject } from './findSubject.ts';
import type { PlanDay } from './PlanDay.ts';
import type { Context } from './tellSets.ts';
import type { PlanEntry } from './Told.ts';

const isShare = ({ exerciseData }: PlanEntry) =>
  exerciseData?.some((set) =>
    set.setMeasurements?.some((one) => String(one.measurementValue).endsWith('%')),
  ) ?? false;

const isMain = ({ exerciseName }: PlanEntry) => isMainLift(exerciseName ?? '', 'main lifts') ?? false;

export const toTest = (entry: PlanEntry): PlanEntry => ({
  ...structuredClone(entry),
  measurementTemplate: [],
  exerciseData: [{ setNumber: 1, setMeasurements: [] }],
});

/** At the end of "road to your first pull-up" the pull-up is tested, which no day had before. */
function testSubject([day]: readonly PlanDay[], { titles, reading, isExercise }: Context): PlanDay[] {
  const subject = findSubject(titles, false, isExercise);
  if (!subject || !day) return [];
  const marks = [{ tag: 'exercise' as const, text: subject, start: 0, end: subject.length }];
  const entries = readWork({ text: subject, marks }, reading, isExercise);
  return [
    { ...day, head: { ...day.head, title: 'Test' }, notes: [], entries: entries.map(toTest), isOnce: true },
  ];
}

/** The days with one open set of each lift that is told as a share of its maximum, or else of the main lifts, of what the plan is about, or of all. */
export function toTests(days: readonly PlanDay[], context: Context): PlanDay[] {
  const all = days.flatMap(({ entries }) => entries);
  const known = [isShare, isMain].find((is) => all.some(is));
  const tested = known ? [] : testSubject(days, context);
  if (tested.length > 0) return tested;
  const isTested = known ?? (() => true);
  return days.flatMap((day) => {
    const entries = day.entries.filter(isTested).map(toTest);
    return entries.length > 0 ? { ...day, notes: [], entries } : [];
  });
}
