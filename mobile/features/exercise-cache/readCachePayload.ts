import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { withContentHost } from '@corvanta/shared/src/media/contentHost';

export interface CachePayload {
  schemaVersion: number;
  /** How many the file is meant to hold. */
  exerciseCount?: number;
  exercises: Exercise[];
}

/** A slice that a phone reads in a few milliseconds. */
const SLICE_BYTES = 64 * 1024;
const NEW_LINE = 10;

/** Reads the opened file: a line about it, then one for each exercise. Other work gets its turn between the slices. */
export async function readCachePayload(
  bytes: Uint8Array,
  mediaBaseUrl: string,
  nextTurn: () => Promise<void>,
): Promise<CachePayload> {
  const decoder = new TextDecoder();
  const lines: unknown[] = [];
  for (let start = 0; start < bytes.length;) {
    const lineEnd = bytes.indexOf(NEW_LINE, start + SLICE_BYTES);
    const end = lineEnd < 0 ? bytes.length : lineEnd;
    const text = withContentHost(decoder.decode(bytes.subarray(start, end)), mediaBaseUrl);
    for (const line of text.split('\n')) if (line) lines.push(JSON.parse(line));
    start = end + 1;
    await nextTurn();
  }
  const [header, ...exercises] = lines;
  return { ...(header as Omit<CachePayload, 'exercises'>), exercises: exercises as Exercise[] };
}
