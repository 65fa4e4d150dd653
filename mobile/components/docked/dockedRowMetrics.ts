import { MIC_BOTTOM_END_INSET, MIC_EDGE_MARGIN, MIC_FLOAT_SIZE } from './micMetrics';

export const DOCKED_CTA_HEIGHT = 60;
/** What scrolling content keeps free at its end for a docked call to action. */
export const DOCKED_CTA_CLEARANCE = 76;

const CENTRING_INSET = (DOCKED_CTA_HEIGHT - MIC_FLOAT_SIZE) / 2;
export const DOCKED_ROW_SIDE_INSET = MIC_EDGE_MARGIN + MIC_BOTTOM_END_INSET - CENTRING_INSET;

/** The distances of a docked row from the screen's bottom edge. */
export function dockedRowPlace(base: number) {
  const bottom = base + MIC_EDGE_MARGIN - CENTRING_INSET;
  return { bottom, top: bottom + DOCKED_CTA_HEIGHT };
}
