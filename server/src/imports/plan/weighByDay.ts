import type { ImportedMeasurement } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import { isCalled } from '../names/isCalled.ts';
import { listNumbers } from '../values/numbers.ts';
import { changeWeight, isWeight } from '../work/changeSets.ts';
import { countsReps, isLoaded } from '../work/entries.ts';
import { readWeekdays } from './heads.ts';
import type { PlanDay, PlanWeek } from './PlanDay.ts';
import type { PlanEntry } from './Told.ts';

const OF_DAY = /%\s*(?:of|del?|que\s+el)\s+(.+)/iu;

/** "80% of Monday" is a share of what the same exercise weighs on that day. */
export function weighByDay({ days }: PlanWeek) {
  for (const day of days)
    day.entries = day.entries.map((entry) => withSameWeight(withShare(entry, day, days), day, days));
}

/** "Monday: squat 3x5 100 kg", and on Friday only "squat 3x5" */
function withSameWeight(entry: PlanEntry, own: PlanDay, days: readonly PlanDay[]): PlanEntry {
  const tellSets = ({ exerciseData }: PlanEntry) =>
    (exerciseData ?? [])
      .map(({ setMeasurements }) =>
        setMeasurements
          ?.flatMap((one) => (one.measurementCode === 'REPS' ? one.measurementValue : []))
          .join(),
      )
      .join(' ');
  const before = days
    .slice(0, days.indexOf(own))
    .flatMap(({ entries }) => entries)
    .find((one) => one.exerciseName === entry.exerciseName && tellSets(one) === tellSets(entry));
  const isOpen = !hasTag(entry.line, 'load', 'effort') && !entry.exerciseData?.some(isLoaded);
  return before?.exerciseData?.some(isLoaded) && isOpen && entry.exerciseData?.every(countsReps)
    ? { ...entry, exerciseData: structuredClone(before.exerciseData) }
    : entry;
}

function withShare(entry: PlanEntry, own: PlanDay, days: readonly PlanDay[]): PlanEntry {
  const [load = ''] = listTexts(entry.line, 'load').filter((text) => OF_DAY.test(text));
  const [share] = listNumbers(load);
  const said = OF_DAY.exec(load)?.[1]?.toLowerCase() ?? '';
  const weekdays = readWeekdays(said);
  const model = days.find(
    ({ head }) =>
      head !== own.head &&
      (weekdays.some((weekday) => head.weekdays.includes(weekday)) ||
        (head.name !== '' && said.includes(head.name.toLowerCase()))),
  );
  const weight = model && findWeight(model, entry.exerciseName ?? '');
  if (!weight || !share) return entry;
  const lighter = changeWeight(weight, { amount: share, unit: '%', isAdded: false });
  return {
    ...entry,
    exerciseData: (entry.exerciseData ?? []).map((set) => ({
      ...set,
      setMeasurements: (set.setMeasurements ?? []).map((one) => (isWeight(one) ? lighter : one)),
    })),
  };
}

/** What is lifted at most. */
const findWeight = ({ entries }: PlanDay, name: string): ImportedMeasurement | undefined =>
  entries
    .filter(({ exerciseName }) => isCalled(exerciseName ?? '', name))
    .flatMap(({ exerciseData }) => exerciseData ?? [])
    .flatMap(({ setMeasurements }) => setMeasurements ?? [])
    .filter((one) => isWeight(one) && typeof one.measurementValue === 'number')
    .toSorted((one, other) => Number(other.measurementValue) - Number(one.measurementValue))[0];
