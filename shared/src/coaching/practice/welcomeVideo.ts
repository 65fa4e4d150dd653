import { type Phrase, phrase } from '../../localization/phrase.ts';

export const LONGEST_WELCOME_SECONDS = 60;
/** Cameras and cuts add a moment. */
const GRACE_SECONDS = 1;
/** One upload takes no more. */
const MOST_BYTES = 30 * 1024 * 1024;

export const WELCOME_VIDEO_POLL_MS = 3000;

/** Before the video is made small: what it is and, where that is known, how long. Afterwards: how large it is. */
type VideoFacts =
  | { mimeType: string | undefined; durationSeconds: number | undefined }
  | { bytes: number | undefined };

/** Why this can't greet clients. */
export function welcomeVideoProblem(facts: VideoFacts): Phrase | null {
  if ('bytes' in facts) {
    return (facts.bytes ?? 0) > MOST_BYTES
      ? phrase('This video is larger than {count} MB. Choose a shorter one.', {
          count: MOST_BYTES / 1024 / 1024,
        })
      : null;
  }
  const { mimeType, durationSeconds = 0 } = facts;
  if (mimeType && !mimeType.startsWith('video/')) return phrase('Choose a video.');
  return durationSeconds > LONGEST_WELCOME_SECONDS + GRACE_SECONDS
    ? phrase('This video is longer than a minute. Choose a shorter one.')
    : null;
}
