/*
 * Builds the settings for a burst of emoji at a point in the window, with more, larger, faster and
 * longer-lived ones for a bingo.
 */
import type { ExplosionConfig } from '@corvanta/shared/src/utils/bursts/explosion';

const EDGE = 12;

/** The emoji that fly from a play's last tile. */
export function playBurst(
  isBingo: boolean,
  from: { x: number; y: number },
  window: { width: number; height: number },
): Partial<ExplosionConfig> {
  // Keeps the origin at least EDGE from each side: in a width of 390, 385 becomes 378 and -5
  // becomes 12.
  const inside = (place: number, size: number) => Math.min(Math.max(place, EDGE), size - EDGE);
  const count = isBingo ? 40 : 18;
  return {
    origin: [inside(from.x, window.width), inside(from.y, window.height)],
    emojis: isBingo ? ['🎉', '🔥', '💥', '🏆', '✨'] : ['✨', '💥', '⭐', '🔤'],
    maxCount: count,
    burstCount: count,
    emojiSize: isBingo ? 34 : 28,
    speed: isBingo ? [12, 26] : [8, 18],
    spread: Math.PI * 2,
    lifetime: isBingo ? 2800 : 2000,
    haptics: false,
  };
}
