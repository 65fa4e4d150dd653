import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { VideoCue } from './VideoCue.ts';

export const MOST_CUES = 1000;
/** Two hours, and a little for what rounding adds. */
const LATEST_SECONDS = 7202;
const LONGEST_NAME = 220;
const LONGEST_INSTRUCTION = 400;

interface CueIssue {
  /** The cue's place in the list. */
  index: number;
  message: Phrase;
}

/** What is wrong with each cue; the first thing counts. */
export function videoCueIssues(cues: readonly VideoCue[]): CueIssue[] {
  if (cues.length > MOST_CUES) return [{ index: 0, message: phrase('More than 1000 cues') }];
  return cues.flatMap((cue, index) => {
    const message = issueOf(cue, cues[index - 1]);
    return message ? { index, message } : [];
  });
}

function issueOf(cue: VideoCue, previous: VideoCue | undefined): Phrase | null {
  const { startSeconds, endSeconds, restEndSeconds, exerciseName, instruction } = cue;
  if (![startSeconds, endSeconds, restEndSeconds].every(Number.isFinite)) {
    return phrase('Times must be numbers');
  }
  if (startSeconds < 0) return phrase('Starts before the video');
  if (endSeconds <= startSeconds) return phrase('Ends before it starts');
  if (restEndSeconds < endSeconds) return phrase('Rest ends before the work does');
  if (restEndSeconds > LATEST_SECONDS) return phrase('Runs past two hours');
  if (typeof exerciseName !== 'string' || exerciseName.trim() === '') return phrase('Add a cue name');
  if (exerciseName.length > LONGEST_NAME) return phrase('Keep the cue name under 220 characters');
  if ((instruction?.length ?? 0) > LONGEST_INSTRUCTION) {
    return phrase('Keep the instruction under 400 characters');
  }
  return previous && previous.restEndSeconds > startSeconds ? phrase('Overlaps the previous cue') : null;
}
