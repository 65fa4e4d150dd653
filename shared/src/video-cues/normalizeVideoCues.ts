import { isRecord } from '../utils/isRecord.ts';
import type { VideoCue } from './VideoCue.ts';

const MOST_CUES = 1000;
/** Two hours, and a little for what rounding adds. */
const LATEST_SECONDS = 7202;
const LONGEST_NAME = 220;
const LONGEST_INSTRUCTION = 400;

/** The cues in their order, or none at all when one of them is wrong: they come from the workout's author. */
export function normalizeVideoCues(stored: unknown): VideoCue[] {
  if (!Array.isArray(stored) || stored.length > MOST_CUES) return [];
  const cues = stored.flatMap((one) => (isVideoCue(one) ? one : []));
  const sorted = cues.toSorted((a, b) => a.startSeconds - b.startSeconds);
  const isWhole = cues.length === stored.length;
  const isInOrder = sorted.every(
    (cue, index) => cue.startSeconds >= (sorted[index - 1]?.restEndSeconds ?? 0),
  );
  return isWhole && isInOrder ? sorted : [];
}

function isVideoCue(cue: unknown): cue is VideoCue {
  if (!isRecord(cue)) return false;
  const { startSeconds, endSeconds, restEndSeconds, exerciseName, instruction } = cue;
  return (
    isTime(startSeconds) &&
    isTime(endSeconds) &&
    isTime(restEndSeconds) &&
    endSeconds > startSeconds &&
    restEndSeconds >= endSeconds &&
    restEndSeconds <= LATEST_SECONDS &&
    typeof exerciseName === 'string' &&
    exerciseName.trim() !== '' &&
    exerciseName.length <= LONGEST_NAME &&
    (instruction === undefined ||
      instruction === null ||
      (typeof instruction === 'string' && instruction.length <= LONGEST_INSTRUCTION))
  );
}

const isTime = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0;
