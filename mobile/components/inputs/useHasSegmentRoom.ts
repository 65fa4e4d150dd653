import { useDuoContentWidth } from '../two-pane/duoContexts';
import { spacing } from '../type/tokens';

/** As wide as the letters of a segment are on average in long words. */
const LETTER_WIDTH = 7.6;
/** What a track leaves free at its ends and between two words. */
const TRACK_INSET = 4;
const GAP = 8;

/** Whether the segments of a page fit on one track. Told from their words, so that nothing changes once it is drawn. */
export function useHasSegmentRoom(labels: readonly string[]): boolean {
  const width = useDuoContentWidth() - 2 * spacing.lg - 2 * TRACK_INSET;
  const longest = Math.max(0, ...labels.map((label) => label.length));
  return longest * LETTER_WIDTH + GAP <= width / labels.length;
}
