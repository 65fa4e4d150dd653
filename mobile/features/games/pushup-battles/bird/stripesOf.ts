/** Slanted bands over a body, as one path. */
export function stripesOf(left: number, top: number, bottom: number, width: number): string {
  if (bottom <= top) return '';
  const right = left + width;
  const slant = 0.55 * width;
  const thickness = Math.max(5, 0.09 * width);
  const spacing = Math.max(16, 0.3 * width);
  let path = '';
  // Starts and ends one slant outside the body, so that its corners are covered too; the caller
  // has to clip what sticks out.
  for (let y = top - slant; y < bottom + slant; y += spacing) {
    path += `M${left} ${y + slant}L${right} ${y}V${y + thickness}L${left} ${y + slant + thickness}Z`;
  }
  return path;
}
