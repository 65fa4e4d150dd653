export type Point = readonly [x: number, y: number];
/** Closed: its last point is joined with its first. */
export type Polygon = readonly Point[];

/** Leaves out the points that a line misses by less than the tolerance. */
export function simplifyPolygon(polygon: Polygon, tolerance: number): Polygon {
  const half = Math.floor(polygon.length / 2);
  const [first, middle] = [polygon[0], polygon[half]];
  if (!first || !middle) return polygon;
  return [
    ...simplifyLine(polygon.slice(0, half + 1), tolerance).slice(0, -1),
    ...simplifyLine([...polygon.slice(half), first], tolerance).slice(0, -1),
  ];
}

function simplifyLine(line: Polygon, tolerance: number): Polygon {
  const [first, last] = [line[0], line.at(-1)];
  if (!first || !last || line.length < 3) return line;
  const [alongX, alongY] = [last[0] - first[0], last[1] - first[1]];
  const length = Math.hypot(alongX, alongY);
  let farthest = 0;
  let at = 0;
  line.forEach(([x, y], index) => {
    const [fromX, fromY] = [x - first[0], y - first[1]];
    const distance = length ? Math.abs(alongX * fromY - alongY * fromX) / length : Math.hypot(fromX, fromY);
    if (distance > farthest) [farthest, at] = [distance, index];
  });
  if (farthest <= tolerance) return [first, last];
  return [
    ...simplifyLine(line.slice(0, at + 1), tolerance).slice(0, -1),
    ...simplifyLine(line.slice(at), tolerance),
  ];
}

/** Positive when it goes round with the clock on a screen. */
export function getPolygonArea(polygon: Polygon): number {
  let twice = 0;
  polygon.forEach(([x, y], index) => {
    const [nextX, nextY] = polygon[(index + 1) % polygon.length] ?? [x, y];
    twice += x * nextY - nextX * y;
  });
  return twice / 2;
}
