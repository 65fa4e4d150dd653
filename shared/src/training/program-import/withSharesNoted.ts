import { readShare } from '../progression/trainingMaxShares.ts';
import type { CanonicalProgram, ImportedEntry } from './CanonicalProgram.ts';
import { mapEntries } from './mapEntries.ts';

/** What the smallest pair of usual plates makes. */
const STEP_KG = 2.5;

/**
 * Training maxes belong to programs. A single workout has the weights that its percentages make of one, or else it only
 * mentions them.
 */
export const withSharesNoted = (program: CanonicalProgram): CanonicalProgram => ({
  ...program,
  programWeeks: mapEntries(program.programWeeks, noteShares),
});

function noteShares(entry: ImportedEntry): ImportedEntry {
  const { trainingMaxKg } = entry;
  const shares = new Set<string>();
  const exerciseData = (entry.exerciseData ?? []).map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).map((one) => {
      const value = one.measurementValue;
      const share = typeof value === 'string' ? readShare(value) : null;
      if (share === null) return one;
      shares.add(String(value));
      const weight = trainingMaxKg ? Math.round((trainingMaxKg * share) / STEP_KG) * STEP_KG : null;
      return { ...one, measurementValue: weight };
    }),
  }));
  const exerciseNotes = [[...shares].join(', '), entry.exerciseNotes].filter(Boolean).join('. ');
  return shares.size > 0 ? { ...entry, exerciseData, exerciseNotes } : entry;
}
