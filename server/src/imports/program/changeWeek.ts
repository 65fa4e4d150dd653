import { readStep, readWeightChange, withChangedWeights } from '../lines/changeWeights.ts';
import { readWeekLoad } from '../lines/planLines.ts';
import type { StepOfMany } from '../lines/stepsOfMany.ts';
import type { WrittenEntry as Entry } from '../sets/exerciseLine.ts';
import { type Block, type Day, daysOf } from './Block.ts';
import { noteSteps } from './noteSteps.ts';
import { changeDays, dropEffort, joinNotes, setEffort } from './planEntries.ts';

/** A week that is like these days but for what it says: "add one rep to every set". */
export const changeWeek = (
  days: readonly Day[],
  said: string,
  steps: readonly StepOfMany[],
  isSpanish: boolean,
): Day[] => setBack(days, said, steps, isSpanish) ?? changeDays(days, said);

/** An easier week is as hard as it says, and never as "Week 4: 0 RIR" before it. */
export function easeWeek(
  before: Block,
  said: string,
  steps: readonly StepOfMany[],
  isSpanish: boolean,
): Day[] {
  const { rpe } = readWeightChange(said);
  const isHardByWeek = readWeekLoad(before.title).startsWith('RPE');
  const days = changeWeek(daysOf(before), said, steps, isSpanish);
  for (const entry of days.flatMap(({ entries }) => entries)) {
    if (isHardByWeek && !rpe) dropEffort(entry);
    if (rpe) setEffort(entry, rpe);
  }
  return days;
}

/**
 * "Back to 12 km" is said of what has grown, and otherwise of the only exercise that goes beyond it. Undefined for any
 * other change.
 */
function setBack(
  days: readonly Day[],
  said: string,
  steps: readonly StepOfMany[],
  isSpanish: boolean,
): Day[] | undefined {
  const { by, also } = readWeightChange(said);
  if (by?.amount !== -Infinity) return undefined;
  const change = (entry: Entry, step: typeof by): Entry =>
    withChangedWeights(entry, { isDeload: false, by: step });
  const changed = structuredClone([...days]);
  noteSteps(changed, steps, { weightUnit: 'KG', isSpanish });
  const all = changed.flatMap(({ entries }) => entries);
  const grows = (note: string | null | undefined) => readStep(note ?? '', 'KG')?.by.unit === by.unit;
  const growing = all.filter(({ exerciseNotes }) => grows(exerciseNotes));
  const beyond = all.filter((entry) => JSON.stringify(change(entry, by)) !== JSON.stringify(entry));
  const meant = growing.length > 0 ? growing : beyond;
  // Not every run is 12 km long.
  const isClear = by.unit === 'REPS' || new Set(meant.map(({ exerciseName }) => exerciseName)).size === 1;
  // Where some began with 8 repetitions, those that began with 12 go back to 12.
  const areOwn = all.some(({ exerciseData }) =>
    exerciseData?.some(({ setMeasurements }) =>
      setMeasurements?.some(
        ({ measurementCode, measurementValue }) =>
          measurementCode === 'REPS' && by.unit === 'REPS' && measurementValue === by.limit,
      ),
    ),
  );
  for (const entry of isClear ? meant : []) {
    const notes = (entry.exerciseNotes ?? '').split('. ').filter((note) => !grows(note));
    Object.assign(entry, areOwn ? entry : change(entry, by), { exerciseNotes: joinNotes(...notes) });
  }
  if (also) for (const entry of all) Object.assign(entry, change(entry, also));
  return changed;
}
