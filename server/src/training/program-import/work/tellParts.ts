import type {
  ImportedEntry,
  ImportedSet,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { isEmpty, joinNotes, numbered } from './entries.ts';

/** A set of a run or a swim with what is said of it alone, such as its pace. */
export interface SaidSet extends ImportedSet {
  said?: string;
}

const LEAST_MINUTES = 120;

function tellWay({ setMeasurements }: ImportedSet): string {
  const way = setMeasurements?.find(
    ({ measurementCode: code }) => code === 'DISTANCE' || code === 'DURATION',
  );
  const amount = Number(way?.measurementValue);
  if (!way) return '';
  if (way.measurementCode === 'DISTANCE') return `${amount} ${(way.preferredUnit ?? 'km').toLowerCase()}`;
  return amount >= LEAST_MINUTES && amount % 60 === 0 ? `${amount / 60} min` : `${amount} s`;
}

/** "2 km: easy. 6×1000 m: 4:05" are the notes of a session with several parts. */
export function tellParts<Entry extends Pick<ImportedEntry, 'exerciseData' | 'exerciseNotes'>>(
  entry: Entry,
): Entry {
  const sets: readonly SaidSet[] = entry.exerciseData ?? [];
  const parts: { way: string; said: string; count: number }[] = [];
  for (const set of sets) {
    const [way, said = ''] = [tellWay(set), set.said];
    const last = parts.at(-1);
    if (last?.way === way && last.said === said) last.count += 1;
    else parts.push({ way, said, count: 1 });
  }
  // Beside "3 min: walk" somebody has to know which 3 min are run.
  const walked = parts.flatMap(({ way, said }) => (/^(?:\p{L}+\s)?walk/iu.test(said) ? way : []));
  for (const part of parts) if (!part.said && walked.includes(part.way)) part.said = 'run';
  const isOne = new Set(parts.map(({ said }) => said)).size === 1;
  const isWhole = parts.filter(({ way }) => way).length === 1;
  const notes = parts.flatMap(({ way, said, count }) => {
    if (isOne || !said) return said;
    if (!way) return `${count} ${said}`;
    if (isWhole) return said;
    return `${count > 1 ? `${count}×` : ''}${way}: ${said}`;
  });
  return {
    ...entry,
    exerciseNotes: joinNotes(entry.exerciseNotes, [...new Set(notes)].filter(Boolean).join('. ')),
    // "3 km + 4 strides" are run at one go.
    exerciseData: numbered(
      sets
        .filter((set) => !isEmpty(set) || !set.said || sets.every(isEmpty))
        .map(({ said: _said, ...set }) => set),
    ),
  };
}
