/*
 * Sets back the one exercise that a line such as "back to 12 km" means, on a copy of the days. The
 * steps are noted on that copy first, so that growing exercises stand out from the rest.
 */
import { readStep, readWeightChange, withChangedWeights } from '../lines/changeWeights.ts';
import type { StepOfMany } from '../lines/stepsOfMany.ts';
import type { WrittenEntry as Entry } from '../sets/exerciseLine.ts';
import type { Day } from './Block.ts';
import { noteSteps } from './noteSteps.ts';
import { joinNotes } from './planEntries.ts';

const isStep = (note: string) => readStep(note, 'KG') !== undefined;

/**
 * "Back to 12 km" is said of what has grown, and otherwise of the only exercise that goes beyond it. Undefined for any
 * other change.
 */
export function setBack(days: readonly Day[], said: string, steps: readonly StepOfMany[]): Day[] | undefined {
  const { by } = readWeightChange(said);
  if (by?.amount !== -Infinity) return undefined;
  const lower = (entry: Entry): Entry => withChangedWeights(entry, { isDeload: false, by });
  const changed = structuredClone([...days]);
  noteSteps(changed, steps, { weightUnit: 'KG', isSpanish: false });
  const all = changed.flatMap(({ entries }) => entries);
  // An entry is beyond the limit when lowering it would change it.
  const beyond = all.filter((entry) => JSON.stringify(lower(entry)) !== JSON.stringify(entry));
  const growing = beyond.filter(({ exerciseNotes }) => isStep(exerciseNotes ?? ''));
  const meant = growing.length > 0 ? growing : beyond;
  // One name on several days is still clear. With two names, or none, nothing is lowered, but the
  // step notes below go all the same.
  const isClear = new Set(meant.map(({ exerciseName }) => exerciseName)).size === 1;
  for (const entry of all) {
    if (isClear && meant.includes(entry)) Object.assign(entry, lower(entry));
    const notes = (entry.exerciseNotes ?? '').split('. ');
    entry.exerciseNotes = joinNotes(...notes.filter((note) => !isStep(note)));
  }
  return changed;
}
