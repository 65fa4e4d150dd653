import { isRecord } from '../../utils/isRecord.ts';
import type { VideoCue } from './VideoCue.ts';
import { videoCueIssues } from './videoCueIssues.ts';

/** The cues in their order, or none at all when one of them is wrong: they come from the workout's author. */
export function normalizeVideoCues(stored: unknown): VideoCue[] {
  if (!Array.isArray(stored) || !stored.every(isRecord)) return [];
  const sorted = sortCues(stored as unknown as VideoCue[]);
  return videoCueIssues(sorted).length === 0 ? sorted : [];
}

/** The cues as they are stored, also wrong ones, for somebody to mend. */
export const readVideoCues = (stored: unknown): VideoCue[] =>
  sortCues(
    (Array.isArray(stored) ? stored : []).filter(isRecord).map((cue, index) => ({
      ...(cue as unknown as VideoCue),
      id: typeof cue.id === 'string' ? cue.id : String(index),
      startSeconds: toTime(cue.startSeconds),
      endSeconds: toTime(cue.endSeconds),
      restEndSeconds: toTime(cue.restEndSeconds),
      exerciseName: typeof cue.exerciseName === 'string' ? cue.exerciseName : '',
    })),
  );
const toTime = (value: unknown) => (typeof value === 'number' ? value : Number.NaN);

export const sortCues = (cues: readonly VideoCue[]) =>
  cues.toSorted((a, b) => a.startSeconds - b.startSeconds);
