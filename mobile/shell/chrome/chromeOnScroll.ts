interface ChromeScroll {
  /** The content's offset before and now. */
  previous: number | null;
  offset: number;
  /** How far the bar is pushed out. */
  hidden: number;
  hideDistance: number;
  /** The bar always shows within this distance of the content's top. */
  revealLine: number;
  isRevealing: boolean;
}

export type ChromeMove = { move: 'none' | 'reveal' } | { move: 'follow'; hidden: number; settleAt: number };

/**
 * Moves the title bar out with the finger while people scroll down, and brings all of it back as soon as they scroll
 * up.
 */
export function chromeOnScroll(scroll: ChromeScroll): ChromeMove {
  'worklet';
  const { previous, offset, hidden, hideDistance, revealLine, isRevealing } = scroll;
  if (hideDistance <= 0 || previous === null || offset === previous) return { move: 'none' };
  if (offset > previous && offset >= revealLine) {
    const next = Math.min(hideDistance, hidden + offset - previous);
    return { move: 'follow', hidden: next, settleAt: next > hideDistance / 2 ? hideDistance : 0 };
  }
  return { move: hidden === 0 || isRevealing ? 'none' : 'reveal' };
}
