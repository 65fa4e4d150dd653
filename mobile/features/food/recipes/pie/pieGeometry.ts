import { arcPath } from '#/components/feedback/arcPath';

export const PIE_SIZE = 200;
export const PIE_CENTER = 100;
/** Held for so long, the pie follows the finger like a dial. */
export const DIAL_HOLD_MS = 120;
/** How far a tap may slip. */
export const TAP_MOVE_SLOP = 10;

/** A slice, in percent of a turn from twelve o'clock on. */
export interface PieArc {
  index: number;
  start: number;
  end: number;
}

/** The slice under a finger, or null beside the pie. */
export function resolvePieSlice(x: number, y: number, arcs: readonly PieArc[]): number | null {
  'worklet';
  const dx = x - PIE_CENTER;
  const up = PIE_CENTER - y;
  if (Math.sqrt(dx * dx + up * up) > PIE_CENTER) return null;
  const degrees = (Math.atan2(dx, up) * 180) / Math.PI;
  const percent = ((degrees < 0 ? degrees + 360 : degrees) / 360) * 100;
  for (const { index, start, end } of arcs) {
    if (end > start && start <= percent && percent < end) return index;
  }
  return null;
}

/** A slice's outline. An arc can't go all the way round. */
export const slicePath = ({ start, end }: PieArc): string =>
  `${arcPath(PIE_CENTER, PIE_CENTER, start * 3.6, Math.min(359.99, (end - start) * 3.6))} L ${PIE_CENTER} ${PIE_CENTER} Z`;
