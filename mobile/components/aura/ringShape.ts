export const RING_WIDTH = 2;

/** The line along the middle of a ring that covers the outermost points of its box. */
export function ringShape(width: number, height: number, radius: number) {
  const lineWidth = width - RING_WIDTH;
  const lineHeight = height - RING_WIDTH;
  const lineRadius = Math.max(0, Math.min(radius, height / 2, width / 2) - RING_WIDTH / 2);
  const length = 2 * (lineWidth + lineHeight) - (8 - 2 * Math.PI) * lineRadius;
  return { lineWidth, lineHeight, lineRadius, length };
}
