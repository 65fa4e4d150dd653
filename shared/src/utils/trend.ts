/** One session. The value is in the measurement's stored unit. */
export interface TrendPoint {
  /** A date or an instant, as text. */
  date: string;
  value: number;
}

export interface TrendOptions {
  /** Whether a smaller value is progress in this measurement. */
  lowerIsBetter?: boolean;
}

export interface PlotPoint {
  x: number;
  y: number;
}

/** The chart's size and what it keeps free at its edges. */
export interface PlotBox {
  width: number;
  height: number;
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

const TIE = 1e-9;

/** A few round numbers around the values. The count is what is aimed for: there may be more or fewer. */
export function niceTicks(values: readonly number[], targetCount = 3): number[] {
  const finite = values.filter(Number.isFinite);
  if (finite.length === 0) return [];
  const [lowest, highest] = spread(Math.min(...finite), Math.max(...finite));
  const range = roundUp(highest - lowest);
  const step = roundStep(range / Math.max(1, targetCount - 1));
  const floor = Math.floor(lowest / step) * step;
  const first = finite.every((value) => value >= 0) ? Math.max(0, floor) : floor;
  const last = Math.ceil(highest / step) * step;
  const ticks: number[] = [];
  // Products of decimals miss by a little, and the ticks are read.
  for (let tick = first; tick <= last + step / 2; tick += step) {
    ticks.push(Number((Math.round(tick / step) * step).toPrecision(12)));
  }
  return ticks;
}

function spread(lowest: number, highest: number): [number, number] {
  if (lowest !== highest) return [lowest, highest];
  const pad = Math.abs(lowest) / 10 || 1;
  return [lowest - pad, highest + pad];
}

const roundUp = (value: number) =>
  scaled(value, (fraction) => [1, 2, 5].find((nice) => fraction <= nice) ?? 10);

const roundStep = (value: number) =>
  scaled(value, (fraction) => {
    if (fraction < 1.5) return 1;
    if (fraction < 3) return 2;
    return fraction < 7 ? 5 : 10;
  });

function scaled(value: number, round: (fraction: number) => number): number {
  const power = 10 ** Math.floor(Math.log10(value));
  return round(value / power) * power;
}

const timesOf = (points: readonly TrendPoint[]) =>
  points.map(({ date }) => Date.parse(date)).filter(Number.isFinite);

const share = (value: number, from: number, to: number) => (from === to ? 0.5 : (value - from) / (to - from));

/** The positions of the points. To compare several series, pass all their points as the range of time. */
export function trendLayout(
  points: readonly TrendPoint[],
  ticks: readonly number[],
  box: PlotBox,
  rangePoints: readonly TrendPoint[] = points,
): PlotPoint[] {
  const { width, left = 0, right = 0 } = box;
  const plotWidth = Math.max(1, width - left - right);
  const times = timesOf(rangePoints);
  const [earliest, latest] = [Math.min(...times), Math.max(...times)];
  return points.map(({ date, value }) => ({
    x: left + share(Date.parse(date), earliest, latest) * plotWidth,
    y: tickY(value, ticks, box),
  }));
}

/** How far down a value stands. */
export function tickY(
  value: number,
  ticks: readonly number[],
  { height, top = 0, bottom = 0 }: Pick<PlotBox, 'height' | 'top' | 'bottom'>,
): number {
  const plotHeight = Math.max(1, height - top - bottom);
  return top + (1 - share(value, ticks[0] ?? 0, ticks.at(-1) ?? 1)) * plotHeight;
}

/** Evenly spaced instants from the first point to the last, in epoch milliseconds. */
export function timeTicks(points: readonly TrendPoint[], count = 3): number[] {
  const times = timesOf(points);
  if (times.length === 0) return [];
  const [earliest, latest] = [Math.min(...times), Math.max(...times)];
  if (earliest === latest || count < 2) return [earliest];
  return Array.from({ length: count }, (_, index) => earliest + ((latest - earliest) * index) / (count - 1));
}

/** A smooth line through the points that never swings beyond them. */
export function monotonePath(points: readonly PlotPoint[]): string {
  const [first, ...others] = points;
  if (!first) return '';
  const tangents = toTangents(points);
  let from = first;
  const curves = others.map((to, index) => {
    const third = (to.x - from.x) / 3;
    const [start = 0, end = 0] = tangents.slice(index, index + 2);
    const curve = ` C${from.x + third},${from.y + start * third} ${to.x - third},${to.y - end * third} ${to.x},${to.y}`;
    from = to;
    return curve;
  });
  return `M${first.x},${first.y}${curves.join('')}`;
}

/** After Fritsch and Carlson. */
function toTangents(points: readonly PlotPoint[]): number[] {
  const slopes = points.slice(1).map(({ x, y }, index) => {
    const { x: fromX, y: fromY } = points[index] ?? { x, y };
    return x === fromX ? 0 : (y - fromY) / (x - fromX);
  });
  const tangents = points.map((_, index) => {
    const [before, after] = [slopes[index - 1], slopes[index]];
    if (before === undefined || after === undefined) return before ?? after ?? 0;
    return before * after <= 0 ? 0 : (before + after) / 2;
  });
  slopes.forEach((slope, index) => {
    const [start = 0, end = 0] = tangents.slice(index, index + 2);
    const size = slope === 0 ? Infinity : (start / slope) ** 2 + (end / slope) ** 2;
    if (size <= 9) return;
    const shrink = slope === 0 ? 0 : 3 / Math.sqrt(size);
    tangents[index] = start * shrink;
    tangents[index + 1] = end * shrink;
  });
  return tangents;
}

/** The index of the point closest to a horizontal position, or -1 without points. */
export function nearestIndex(points: readonly PlotPoint[], x: number): number {
  let nearest = -1;
  let distance = Infinity;
  points.forEach((point, index) => {
    if (Math.abs(point.x - x) >= distance) return;
    distance = Math.abs(point.x - x);
    nearest = index;
  });
  return nearest;
}

export interface TrendSummary {
  first: TrendPoint;
  latest: TrendPoint;
  best: TrendPoint;
  change: number;
  sessions: number;
}

/** Expects the points in the order of their dates. Of equally good sessions the earlier one is the best. */
export function trendSummary(
  points: readonly TrendPoint[],
  { lowerIsBetter = false }: TrendOptions = {},
): TrendSummary | null {
  const [first] = points;
  const latest = points.at(-1);
  if (!first || !latest) return null;
  const isBetter = (a: TrendPoint, b: TrendPoint) => (lowerIsBetter ? a.value < b.value : a.value > b.value);
  return {
    first,
    latest,
    best: points.reduce((best, point) => (isBetter(point, best) ? point : best)),
    change: latest.value - first.value,
    sessions: points.length,
  };
}

export const isImprovement = (change: number, { lowerIsBetter = false }: TrendOptions = {}) =>
  lowerIsBetter ? change < 0 : change > 0;

/** Which series leads by its last session, and by how much. */
export function comparisonLead(
  yours: readonly TrendPoint[],
  buddys: readonly TrendPoint[],
  options: TrendOptions = {},
): { leader: 'you' | 'buddy' | 'tie'; margin: number } | null {
  const [you, buddy] = [yours.at(-1), buddys.at(-1)];
  if (!you || !buddy) return null;
  const difference = you.value - buddy.value;
  if (Math.abs(difference) < TIE) return { leader: 'tie', margin: 0 };
  return { leader: isImprovement(difference, options) ? 'you' : 'buddy', margin: Math.abs(difference) };
}

export const isNoChange = (change: number) => !Number.isFinite(change) || Math.abs(change) < TIE;
