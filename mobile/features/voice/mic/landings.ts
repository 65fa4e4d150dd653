import { MIC_FLOAT_SIZE } from '#/components/docked/micMetrics';
import { type Edge, getVoicePlacement, SEATED, setVoicePlacement } from '#/components/docked/micPlacement';
import { measureVisibleSeat } from '#/components/docked/micSeats';
import { haptics } from '#/lib/haptics/haptics';
import { nextFrame } from '#/utils/nextFrame';
import { micMotion } from './micMotion';

/** The point that a release already glides to. */
export const settledSpot: { current: { x: number; y: number } | null } = { current: null };

/** The seat draws the microphone itself, a moment later. */
export async function landInSeat() {
  settledSpot.current = null;
  setVoicePlacement(SEATED);
  haptics.light();
  await nextFrame();
  await nextFrame();
  if (getVoicePlacement().kind !== 'seat' || micMotion.dragging.get() === 1) return;
  micMotion.floating.set(0);
  micMotion.caught.set(0);
}

export function parkOnEdge(edge: Edge, along: number, x: number, y: number) {
  settledSpot.current = { x, y };
  setVoicePlacement({ kind: 'edge', edge, along });
}

/** Where the microphone would sit. A free seat is a line across the end of its bar. */
export async function findSeat() {
  const frame = await measureVisibleSeat();
  micMotion.seatKnown.set(frame ? 1 : 0);
  if (!frame) return;
  const { x, y, width, height } = frame;
  const seatX = width > 0 ? x + (width - MIC_FLOAT_SIZE) / 2 : x - MIC_FLOAT_SIZE;
  micMotion.seatX.set(Math.min(seatX, micMotion.bounds.get().maxX));
  micMotion.seatY.set(height > 0 ? y + (height - MIC_FLOAT_SIZE) / 2 : y - MIC_FLOAT_SIZE);
}
