import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/exercises/search/searchWords';

const MOST_KNOWN = 5000;
const known = new Map<string, string>();

/** A name as it is searched for. A plan asks for the same few thousands of times. */
export function toCanonicalName(written: string): string {
  const name = known.get(written) ?? normalizeExerciseNameCanonical(written);
  if (known.size >= MOST_KNOWN) known.clear();
  known.set(written, name);
  return name;
}
