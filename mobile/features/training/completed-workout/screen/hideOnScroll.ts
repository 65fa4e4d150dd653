/** How close to either end of the page the bar comes back. */
const EDGE = 24;

export interface BarPlace {
  lastY: number;
  /** How much of the bar has slid away. */
  hidden: number;
  /** It has come back at an end of the page. */
  isPinned: boolean;
}

export const BAR_ON_SHOW: BarPlace = { lastY: 0, hidden: 0, isPinned: false };

/** The bar slides away as the page is scrolled down, and is always shown at the top and the bottom of the page. */
export function followScroll(place: BarPlace, y: number, endY: number, barHeight: number): BarPlace {
  'worklet';
  if (y > EDGE && y < endY - EDGE) {
    const hidden = Math.min(Math.max(place.hidden + y - place.lastY, 0), barHeight);
    return { lastY: y, hidden, isPinned: false };
  }
  return { lastY: y, hidden: 0, isPinned: true };
}
