import type { ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { findCalled } from './findCalled.ts';
import { listWeights } from './listWeights.ts';

const ROW = /^rows?$/i;
/** "Remo", and not "remo con mancuerna" or "a una mano" */
const REMO = /(?<!\p{L})remos?(?!\s+(?:\p{L}+\s+)*(?:mancuernas?|mano|brazo)|\p{L})/iu;
const isOpen = ({ exerciseName, writtenAs }: ImportedEntry) =>
  ROW.test(exerciseName ?? '') || (exerciseName === 'Dumbbell Row' && REMO.test(writtenAs ?? ''));
/** Whoever rows with a barbell moves at least so much of what they press or lift otherwise. */
const LEAST_SHARE = 0.6;
/** Nobody rows a dumbbell for five. */
const MOST_REPS = 8;

const heaviest = (entry: ImportedEntry) =>
  Math.max(0, ...listWeights(entry).map(({ measurementValue }) => Number(measurementValue)));

const countReps = ({ exerciseData }: ImportedEntry) => {
  const reps = exerciseData?.[0]?.setMeasurements?.find(({ measurementCode }) => measurementCode === 'REPS');
  return Number.parseInt(String(reps?.measurementValue ?? ''), 10) || Infinity;
};

/** Tells whether "row 3x5" is done with a barbell, by the other exercises of its plan. Else the person is asked. */
export function createRowNamer(entries: readonly ImportedEntry[]): (entry: ImportedEntry) => string {
  const others = entries.flatMap((entry) => {
    const called = isOpen(entry) ? undefined : findCalled(entry.exerciseName ?? '');
    return called ? { entry, called: called.exerciseName } : [];
  });
  const lifts = others.filter(({ called }) => called.startsWith('Barbell '));
  const isWithBarbell = new Set(lifts.map(({ called }) => called)).size > 1;
  const hasOtherRow = others.some(({ called }) => /\srow$/i.test(called));
  const weights = lifts.map(({ entry }) => heaviest(entry)).filter(Boolean);
  return (entry) => {
    const name = entry.exerciseName ?? '';
    if (!isWithBarbell || !isOpen(entry)) return name;
    const weight = heaviest(entry);
    const isHeavy =
      weight > 0 && weights.length > 0
        ? weight >= LEAST_SHARE * Math.min(...weights)
        : hasOtherRow || countReps(entry) <= MOST_REPS;
    return isHeavy ? 'Barbell Row' : 'Row';
  };
}
