/** A circular arc as vector path text. Angles are in degrees, clockwise from twelve o'clock. */
export function arcPath(centre: number, radius: number, start: number, sweep: number): string {
  const from = pointOnCircle(centre, radius, start - 90);
  const to = pointOnCircle(centre, radius, start + sweep - 90);
  return ['M', ...from, 'A', radius, radius, 0, sweep > 180 ? 1 : 0, 1, ...to].join(' ');
}

function pointOnCircle(centre: number, radius: number, degrees: number): [number, number] {
  const angle = (degrees * Math.PI) / 180;
  return [centre + radius * Math.cos(angle), centre + radius * Math.sin(angle)];
}
