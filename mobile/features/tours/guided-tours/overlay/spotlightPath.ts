/**
 * Turns a window size and a rectangle into an SVG path: the window's outline, then the rounded
 * hole within it.
 */
export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Everything but a hole with round corners, for an even-odd fill. */
export function spotlightPath(width: number, height: number, hole: Place, radius: number): string {
  const { x, y } = hole;
  const [right, bottom] = [x + hole.width, y + hole.height];
  // Arcs larger than half a side would overlap: a hole 20 high turns 16 into 10.
  const r = Math.min(radius, hole.width / 2, hole.height / 2);
  const corner = (toX: number, toY: number) => `A${r} ${r} 0 0 1 ${toX} ${toY}`;
  return [
    `M0 0H${width}V${height}H0Z`,
    `M${x + r} ${y}H${right - r}${corner(right, y + r)}V${bottom - r}${corner(right - r, bottom)}`,
    `H${x + r}${corner(x, bottom - r)}V${y + r}${corner(x + r, y)}Z`,
  ].join('');
}
