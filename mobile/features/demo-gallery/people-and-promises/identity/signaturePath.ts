export interface Point {
  x: number;
  y: number;
}

/** A stroke as a smooth path. A tap leaves a dot. */
export function buildSignaturePath(points: readonly Point[]): string {
  const [first, ...others] = points;
  if (!first) return '';
  if (others.length === 0) return `M${at(first)} L${at({ x: first.x + 0.4, y: first.y })}`;
  let path = `M${at(first)}`;
  let last = first;
  for (const point of others) {
    path += ` Q${at(last)} ${at({ x: (last.x + point.x) / 2, y: (last.y + point.y) / 2 })}`;
    last = point;
  }
  return `${path} L${at(last)}`;
}

const at = ({ x, y }: Point) => `${tenth(x)} ${tenth(y)}`;

const tenth = (value: number) => Math.round(value * 10) / 10;
