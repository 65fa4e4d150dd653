import { clamp } from '@corvanta/shared/src/utils/clamp';

/** How much of the figure shows, and how wide it is for its height. */
const FIGURE_SHOWN = 0.72;
const FIGURE_ASPECT = 1;
const SIDES = 40;

/** The sizes of the sample cards in a window, in whole points. */
export function toCardMetrics(width: number, height: number) {
  const inner = width - SIDES;
  const figureShown = Math.round(clamp(0.2 * inner, 58, 84));
  const figureWidth = Math.round(figureShown / FIGURE_SHOWN);
  return {
    cardHeight: Math.round(clamp(0.185 * height, 132, 184)),
    band: Math.round(clamp(0.28 * inner, 88, 116)),
    figureShown,
    figureWidth,
    figureHeight: Math.round(figureWidth / FIGURE_ASPECT),
    gap: Math.round(clamp(0.032 * height, 16, 40)),
  };
}
