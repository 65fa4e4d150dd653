import type { Page } from 'playwright-core';
import type { Point, Polygon } from '../../shared/src/body/muscles/polygon.ts';

/** Each closed line of SVG paths as points, `step` apart. */
export const flattenPaths = (page: Page, paths: readonly string[], step: number): Promise<Polygon[][]> =>
  page.evaluate(
    ({ texts, gap }) =>
      texts.map((text) =>
        text
          .split(/(?=M)/)
          .filter(Boolean)
          .map((line) => {
            const path = document.createElementNS('http://www.w3.org/2000/svg', 'path');
            path.setAttribute('d', line);
            const length = path.getTotalLength();
            const count = Math.max(8, Math.round(length / gap));
            return Array.from({ length: count }, (_, index) => {
              const { x, y } = path.getPointAtLength((length * index) / count);
              return [x, y] as [number, number];
            });
          }),
      ),
    { texts: paths, gap: step },
  );

/** The part of a polygon on the left of the way from one point to another. */
export function cutAlong(polygon: Polygon, [fromX, fromY]: Point, [toX, toY]: Point): Polygon {
  const sideOf = ([x, y]: Point) => (toX - fromX) * (y - fromY) - (toY - fromY) * (x - fromX);
  return polygon.flatMap((point, index) => {
    const next = polygon[(index + 1) % polygon.length] ?? point;
    const here = sideOf(point);
    const there = sideOf(next);
    const kept = here <= 0 ? [point] : [];
    if (here <= 0 === there <= 0) return kept;
    const share = here / (here - there);
    return [
      ...kept,
      [point[0] + share * (next[0] - point[0]), point[1] + share * (next[1] - point[1])] as const,
    ];
  });
}

export const toPath = (polygon: Polygon) =>
  `M${polygon.map(([x, y]) => `${Number(x.toFixed(1))} ${Number(y.toFixed(1))}`).join('L')}Z`;

/** Writes a value into every pixel whose middle lies inside. */
export function fillPolygon(
  pixels: Float32Array | Uint8Array | Uint16Array,
  width: number,
  polygon: Polygon,
  value: number,
) {
  const rows = polygon.map(([, y]) => y);
  const height = pixels.length / width;
  const last = Math.min(height - 1, Math.floor(Math.max(...rows)));
  for (let row = Math.max(0, Math.floor(Math.min(...rows))); row <= last; row += 1) {
    const y = row + 0.5;
    const crossings = polygon
      .flatMap(([x1, y1], index) => {
        const [x2, y2] = polygon[(index + 1) % polygon.length] ?? [x1, y1];
        return y1 <= y === y2 <= y ? [] : [x1 + ((y - y1) / (y2 - y1)) * (x2 - x1)];
      })
      .sort((a, b) => a - b);
    for (let pair = 0; pair + 1 < crossings.length; pair += 2) {
      const start = Math.max(0, Math.ceil((crossings[pair] ?? 0) - 0.5));
      const end = Math.min(width - 1, Math.floor((crossings[pair + 1] ?? 0) - 0.5));
      if (end >= start) pixels.fill(value, row * width + start, row * width + end + 1);
    }
  }
}
