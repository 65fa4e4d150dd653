import { parseRichSegments } from '@corvanta/shared/src/text/parseRichSegments';
import { splitGraphemes } from '@corvanta/shared/src/text/splitGraphemes';

interface HeadingRhythm {
  /** The text without its marks of emphasis. */
  label: string;
  /** From `at` milliseconds on, the first `count` characters show. */
  frames: { at: number; count: number }[];
}

const START_MS = 80;
const STEP_MS = 60;
const PAUSE_MS = 120;
const PAUSES = '.!?,:;';

/** When each character of a heading appears, as if somebody said it. */
export function buildHeadingRhythm(text: string): HeadingRhythm {
  const label = parseRichSegments(text)
    .map((segment) => segment.text)
    .join('');
  let at = START_MS;
  const frames = splitGraphemes(label).map((character, index) => {
    at += PAUSES.includes(character) ? PAUSE_MS : STEP_MS;
    return { at, count: index + 1 };
  });
  return { label, frames };
}
