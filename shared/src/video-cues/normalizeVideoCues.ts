import { isRecord } from '../utils/isRecord.ts';
import type { VideoCue } from './VideoCue.ts';
import { videoCueIssues } from './videoCueIssues.ts';

/** The cues in their order, or none at all when one of them is wrong: they come from the workout's author. */
export function normalizeVideoCues(stored: unknown): VideoCue[] {
  if (!Array.isArray(stored) || !stored.every(isRecord)) return [];
  const sorted = sortCues(stored as unknown as VideoCue[]);
  return videoCueIssues(sorted).length === 0 ? sorted : [];
}

export const sortCues = (cues: readonly VideoCue[]) =>
  cues.toSorted((a, b) => a.startSeconds - b.startSeconds);
