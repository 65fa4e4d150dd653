/** The largest distance at which a centre is drawn to a line, in the units of the positions that are passed. */
export const GUIDE_SNAP_THRESHOLD = 10;

/** The positions of vertical and of horizontal lines, in ascending order. */
export interface GuideTargets {
  xs: readonly number[];
  ys: readonly number[];
}

interface Anchor {
  x: number;
  y: number;
}

/** The lines through the middle of a canvas, and those through these points. */
export function buildGuideTargets(width: number, height: number, anchors: readonly Anchor[]): GuideTargets {
  return {
    xs: thinOut([width / 2, ...anchors.map(({ x }) => x)]),
    ys: thinOut([height / 2, ...anchors.map(({ y }) => y)]),
  };
}

/** Lines less than 1 apart would only flicker. */
function thinOut(positions: readonly number[]): number[] {
  const kept: number[] = [];
  for (const position of positions.toSorted((a, b) => a - b)) {
    const last = kept.at(-1);
    if (last === undefined || position - last >= 1) kept.push(position);
  }
  return kept;
}

/** Of two lines that are equally near, the larger one. Returns -1 without a line in reach. */
export function nearestGuideLine(value: number, lines: readonly number[], threshold: number): number {
  'worklet';
  let nearest = -1;
  let best = threshold;
  for (const line of lines) {
    const distance = Math.abs(line - value);
    if (distance > best) continue;
    nearest = line;
    best = distance;
  }
  return nearest;
}

export interface SnappedCenter {
  cx: number;
  cy: number;
  /** The line that was met, or -1. */
  lineX: number;
  lineY: number;
}

/** Each axis is drawn to a line by itself. */
export function snapCenterToGuides(
  x: number,
  y: number,
  { xs, ys }: GuideTargets,
  threshold: number,
): SnappedCenter {
  'worklet';
  const lineX = nearestGuideLine(x, xs, threshold);
  const lineY = nearestGuideLine(y, ys, threshold);
  return { cx: lineX === -1 ? x : lineX, cy: lineY === -1 ? y : lineY, lineX, lineY };
}
