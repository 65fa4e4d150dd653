import type {
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { roundTo } from '@corvanta/shared/src/units/numberText';

const isWeight = ({ measurementCode }: ImportedMeasurement) => measurementCode === 'WEIGHT';
/** What the smallest pair of usual plates makes. */
const PLATES = { KG: 2.5, LB: 5 };

/** Of a set at "-10%", which is less than the heaviest one. */
const readLess = (set: ImportedSet): number => {
  const value = set.setMeasurements?.find(isWeight)?.measurementValue;
  return typeof value === 'string' && value.startsWith('-') ? -Number.parseFloat(value) : 0;
};

/** Works out sets that are written as a share below the top set. Where that has no weight, the notes say so in words. */
export function withTopSetShares<Entry extends Pick<ImportedEntry, 'exerciseData' | 'exerciseNotes'>>(
  entry: Entry,
  isSpanish: boolean,
): Entry {
  const sets = entry.exerciseData ?? [];
  if (!sets.some(readLess)) return entry;
  const tops = sets
    .filter((set) => !readLess(set) && set.setType !== 'warmup')
    .flatMap((set) => set.setMeasurements?.filter(isWeight) ?? []);
  const top = tops.toSorted(
    (a, b) => Number.parseFloat(String(b.measurementValue)) - Number.parseFloat(String(a.measurementValue)),
  )[0];
  const notes = new Set<string>();
  const exerciseData = sets.map((set) => {
    const less = readLess(set);
    if (!less) return set;
    const others = (set.setMeasurements ?? []).filter((one) => !isWeight(one));
    if (top) return { ...set, setMeasurements: [lowerWeight(top, less), ...others] };
    const reps = others.find(({ measurementCode }) => measurementCode === 'REPS')?.measurementValue;
    const count = sets.filter((one) => readLess(one) === less).length;
    notes.add(
      `${count}x${reps ?? ''}: ${less}% ${isSpanish ? 'menos que la serie más pesada' : 'below the top set'}`,
    );
    return { ...set, setMeasurements: others };
  });
  const exerciseNotes = [...notes, entry.exerciseNotes].filter(Boolean).join('. ') || null;
  return { ...entry, exerciseData, exerciseNotes };
}

function lowerWeight(top: ImportedMeasurement, less: number): ImportedMeasurement {
  const { measurementValue: value, preferredUnit } = top;
  const share = Number.parseFloat(String(value)) * (1 - less / 100);
  if (typeof value === 'string') return { ...top, measurementValue: `${roundTo(share, 1)}%` };
  const plates = PLATES[preferredUnit === 'LB' ? 'LB' : 'KG'];
  return { ...top, measurementValue: Math.round(share / plates) * plates };
}
