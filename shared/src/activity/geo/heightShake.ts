import { clamp } from '../../utils/clamp.ts';

/** Heights are compared so far apart on the way. Where they lie further apart, a hill may be between them. */
const APART_M = { least: 20, most: 60 };
/** The last ones count, and nothing is known before there are some. */
const LAST = 40;
const LEAST = 20;

/** How far heights that shake must turn to be believed, and how far the calmest ones. */
export const SHAKY = { turnM: 8 };
const CALM = { turnM: 6 };
const TURN_FOR_SHAKE = 12;

/** How much told heights bend from one to the next. Those of satellites wander and bend, a barometer's follow the ground. */
export interface Shake {
  /** The last heights that were compared, and how far back the newest lies. */
  heights: readonly number[];
  metres: number;
  count: number;
  /** The mean of the squares. */
  squareM: number;
}

export function followShake(before: Shake | undefined, altitude: number, metres: number): Shake {
  if (!before) return { heights: [altitude], metres: 0, count: 0, squareM: 0 };
  const since = before.metres + metres;
  if (since < APART_M.least) return { ...before, metres: since };
  const [first, second] = before.heights;
  if (since > APART_M.most || first === undefined) return { ...before, heights: [altitude], metres: 0 };
  if (second === undefined) return { ...before, heights: [first, altitude], metres: 0 };
  const square = (altitude - 2 * second + first) ** 2;
  const count = before.count + 1;
  const squareM = before.squareM + (square - before.squareM) / Math.min(count, LAST);
  return { heights: [second, altitude], metres: 0, count, squareM };
}

/** How far the ground must turn to be believed. */
export const turnFor = ({ count, squareM }: Shake): number =>
  count < LEAST ? SHAKY.turnM : clamp(TURN_FOR_SHAKE * Math.sqrt(squareM), CALM.turnM, SHAKY.turnM);
