import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { withContentHost } from '@corvanta/shared/src/media/contentHost';
import { createPauses } from '#/lib/turns/createPauses';

export interface CachePayload {
  schemaVersion: number;
  /** How many the file is meant to hold. */
  exerciseCount?: number;
  exercises: Exercise[];
  /** The text of each, by its code. */
  payloads: Map<string, string>;
}

/** A slice that a phone reads in a few milliseconds. */
const SLICE_BYTES = 64 * 1024;
const NEW_LINE = 10;

/** Reads the opened file: a line about it, then one for each exercise. */
export async function readCachePayload(bytes: Uint8Array, mediaBaseUrl: string): Promise<CachePayload> {
  const pause = createPauses();
  const decoder = new TextDecoder();
  const exercises: Exercise[] = [];
  const payloads = new Map<string, string>();
  let header: Pick<CachePayload, 'schemaVersion' | 'exerciseCount'> | undefined;
  for (let start = 0; start < bytes.length;) {
    const lineEnd = bytes.indexOf(NEW_LINE, start + SLICE_BYTES);
    const end = lineEnd < 0 ? bytes.length : lineEnd;
    const text = withContentHost(decoder.decode(bytes.subarray(start, end)), mediaBaseUrl);
    for (const line of text.split('\n')) {
      if (!line) continue;
      const record: unknown = JSON.parse(line);
      if (!header) {
        header = record as typeof header;
        continue;
      }
      const exercise = record as Exercise;
      exercises.push(exercise);
      payloads.set(exercise.exerciseCode, line);
    }
    start = end + 1;
    await pause();
  }
  if (!header) throw new Error('The exercise cache is empty');
  return { ...header, exercises, payloads };
}
