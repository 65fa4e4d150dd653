import { add, direction, frontOf, type Point } from './geometry.ts';

const number = (value: number) => String(Math.round(value * 10) / 10);
const at = ([x, y]: Point) => `${number(x)} ${number(y)}`;

export const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}"${more}/>`;

export const circle = (centre: Point, radius: number, fill: string, more = '') =>
  `<circle cx="${number(centre[0])}" cy="${number(centre[1])}" r="${number(radius)}" fill="${fill}"${more}/>`;

export const line = (points: readonly Point[], stroke: string, width: number, more = '') =>
  `<path d="M${points.map(at).join('L')}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${more}/>`;

/** A limb's outline: round at both ends, each with its own radius. */
export function tapered(a: Point, b: Point, radiusA: number, radiusB: number): string {
  const side = frontOf(direction(a, b));
  return (
    `M${at(add(a, side, radiusA))}L${at(add(b, side, radiusB))}` +
    `A${number(radiusB)} ${number(radiusB)} 0 0 1 ${at(add(b, side, -radiusB))}` +
    `L${at(add(a, side, -radiusA))}A${number(radiusA)} ${number(radiusA)} 0 0 1 ${at(add(a, side, radiusA))}Z`
  );
}

/** A rounded bar around a centre, turned by the way it points. */
export const bar = (centre: Point, along: Point, length: number, width: number, fill: string) =>
  line([add(centre, along, -length / 2), add(centre, along, length / 2)], fill, width);
