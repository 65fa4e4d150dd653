import type { VoiceDemoLayout } from '../stage/useVoiceDemoLayout';

/** From the microphone's edge to the end of its row, on the side that has more room. */
export function backingExtent({ seat, mic }: Pick<VoiceDemoLayout, 'seat' | 'mic'>) {
  const radius = mic.size / 2;
  const [left, right] =
    seat.side === 'right' ? [mic.x + radius + 2, seat.right + 4] : [seat.left - 4, mic.x - radius - 2];
  return { left, width: Math.max(0, right - left) };
}
