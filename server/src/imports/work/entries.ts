import type { ImportedSet } from '@corvanta/shared/src/program-import/CanonicalProgram';
import type { WrittenEntry as Entry } from '../values/WrittenSet.ts';

export function dropEffort(entry: Entry) {
  entry.exerciseData = (entry.exerciseData ?? []).map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).filter(({ measurementCode }) => measurementCode !== 'RPE'),
  }));
  entry.measurementTemplate = toTemplate(entry.exerciseData);
}

/** What the first set measures, without its values. */
const toTemplate = ([set]: readonly ImportedSet[]) =>
  (set?.setMeasurements ?? []).map((one) => ({ ...one, measurementValue: null }));

const holds = (whole: string, piece: string): boolean => {
  const at = whole.indexOf(piece);
  return (
    at >= 0 && !/[\p{L}\d]$/u.test(whole.slice(0, at)) && !/^[\p{L}\d]/u.test(whole.slice(at + piece.length))
  );
};

/** A piece of what stands there whole says nothing more. */
export const withoutPieces = (remarks: readonly string[]): string[] =>
  [...new Set(remarks)].filter(
    (one, _place, all) => !all.some((other) => other !== one && holds(other, one)),
  );

export const joinNotes = (...notes: readonly (string | null | undefined)[]) =>
  notes
    .filter((note, at) => note && !notes.slice(0, at).some((before) => before && holds(before, note)))
    .join('. ') || null;

export const withoutNote = (notes: string | null | undefined, note: string) =>
  notes === note ? null : (notes?.replace(`. ${note}`, '').replace(`${note}. `, '') ?? null);

/** All lines that an exercise is written in: of one that nobody knows, they are what is kept. */
export const joinWritten = (...lines: readonly (string | null | undefined)[]) =>
  [...new Set(lines.filter(Boolean))].join(', ') || null;

export const numbered = <Kept extends ImportedSet>(sets: readonly Kept[]): Kept[] =>
  sets.map((set, index) => ({ ...set, setNumber: index + 1 }));
export const isEmpty = ({ setMeasurements }: ImportedSet) => !setMeasurements?.length;
export const countsReps = ({ setMeasurements }: ImportedSet) =>
  setMeasurements?.some(({ measurementCode }) => measurementCode === 'REPS') ?? false;
export const isLoaded = ({ setMeasurements }: ImportedSet) =>
  setMeasurements?.some(
    ({ measurementCode, measurementValue }) =>
      measurementCode === 'WEIGHT' && !String(measurementValue).startsWith('-'),
  ) ?? false;

/** The exercise with a rest behind each set that has none. Nobody rests so within a run, but between several and behind a round with one. */
export function withRest<Kept extends Entry>(entry: Kept, seconds: number, isBehindRound = false): Kept {
  // "6x400 m"
  const areRepeats =
    new Set(entry.exerciseData?.map(({ setMeasurements }) => JSON.stringify(setMeasurements))).size === 1 &&
    (entry.exerciseData?.length ?? 0) > 1;
  const sets = (entry.exerciseData ?? []).map((set) => {
    const aims = set.setMeasurements ?? [];
    const hasRest = aims.some(
      ({ measurementCode: code, measurementValue: value }) =>
        // Ten seconds lead to the next exercise, and more to the next round.
        (code === 'REST' && !(isBehindRound && Number(value) < Math.min(seconds, SHORT_REST))) ||
        (code === 'DISTANCE' && !isBehindRound && !areRepeats),
    );
    if (hasRest) return set;
    const rest = { measurementCode: 'REST', preferredUnit: null, measurementValue: seconds };
    return {
      ...set,
      setMeasurements: [...aims.filter(({ measurementCode: code }) => code !== 'REST'), rest],
    };
  });
  return { ...entry, measurementTemplate: toTemplate(sets), exerciseData: sets };
}

const SHORT_REST = 45;

/** Seconds of rest behind the first set. */
export const restOf = ({ exerciseData }: Pick<Entry, 'exerciseData'>): number =>
  Number(
    exerciseData?.[0]?.setMeasurements?.find(({ measurementCode }) => measurementCode === 'REST')
      ?.measurementValue ?? 0,
  );

/** Rests behind the last set alone. */
export function restAtEnd({ exerciseData }: Pick<Entry, 'exerciseData'>, seconds: number) {
  const last = exerciseData?.at(-1);
  if (last)
    last.setMeasurements = [
      ...(last.setMeasurements ?? []).filter(({ measurementCode }) => measurementCode !== 'REST'),
      { measurementCode: 'REST', preferredUnit: null, measurementValue: seconds },
    ];
}
