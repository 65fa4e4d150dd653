import type { EyeLine } from '../bodyViewData.ts';
import { LEAST_ALPHA } from '../traceAlphaContour.ts';

export interface EyeSearch {
  /** Red, green, blue and alpha. */
  pixels: ArrayLike<number>;
  width: number;
  height: number;
  /** Of the head, down to below the neck. */
  topRow: number;
  bottomRow: number;
  expectedInterocularPx: number;
}

/** A dark spot that may be an iris. */
export interface EyeBlob {
  minX: number;
  maxX: number;
  minY: number;
  maxY: number;
  area: number;
  x: number;
  y: number;
  minLuma: number;
}

interface EyePair {
  y: number;
  centerX: number;
  separation: number;
}

/** The part of a head in which eyes lie, from its top. */
const FACE = { from: 0.28, to: 0.72 };
/** Darker than this share of its row's mean, a pixel counts as dark. */
const DARK = 0.86;
/** Nothing darker is between a pair of eyes, above its middle or below it. */
const MOST_DARK = { between: 0.6, above: 0.75, below: 0.75 };
/** How far a pair may differ from what is expected. */
const SEPARATION = { least: 0.6, most: 1.5 };
const MOST_TILT = 0.22;

/** Finds the eyes of a face that looks at the camera, or nothing. */
export function detectMuscleDiagramEyeLine(search: EyeSearch): EyeLine | null {
  const measures = createEyeMeasures(search);
  const blobs: EyeBlob[] = [];
  for (const mass of measures.findMasses()) measures.recoverFromMass(mass, (blob) => blobs.push(blob));
  const expected = search.expectedInterocularPx;
  const pairs = blobs.flatMap((one, index) =>
    blobs.slice(index + 1).flatMap((other) => {
      const pair = toPair(one, other);
      const isPair =
        Math.abs(one.y - other.y) <= expected * MOST_TILT &&
        pair.separation >= expected * SEPARATION.least &&
        pair.separation <= expected * SEPARATION.most;
      if (!isPair) return [];
      const between = measures.betweenDarkFraction(one, other);
      const above = measures.midlineDarkAbove(pair);
      const below = measures.pairBelowDark(pair);
      if (between > MOST_DARK.between || above > MOST_DARK.above || below > MOST_DARK.below) return [];
      const miss = Math.abs(pair.separation - expected) / expected + Math.abs(one.y - other.y) / expected;
      return [{ pair, cost: miss + between + 0.5 * above + 0.5 * below }];
    }),
  );
  const best = pairs.toSorted((a, b) => a.cost - b.cost)[0]?.pair;
  return best ? { y: best.y, centerX: best.centerX, interocular: best.separation } : null;
}

const toPair = (one: EyeBlob, other: EyeBlob): EyePair => ({
  y: (one.y + other.y) / 2,
  centerX: (one.x + other.x) / 2,
  separation: Math.abs(one.x - other.x),
});

/** The measures by which dark spots become eyes, over one face. */
export function createEyeMeasures({
  pixels,
  width,
  height,
  topRow,
  bottomRow,
  expectedInterocularPx,
}: EyeSearch) {
  const expected = expectedInterocularPx;
  const first = Math.max(0, Math.round(topRow + (bottomRow - topRow) * FACE.from));
  const lastRow = Math.min(height - 1, Math.round(topRow + (bottomRow - topRow) * FACE.to));
  const [aside, above] = [Math.max(4, Math.round(expected * 0.25)), Math.max(3, Math.round(expected * 0.2))];
  const luma = new Float32Array(width * height).fill(-1);
  const reference = new Float32Array(height);
  for (let y = first; y <= lastRow; y += 1) {
    let [sum, count] = [0, 0];
    for (let x = 0; x < width; x += 1) {
      const at = (y * width + x) * 4;
      if ((pixels[at + 3] ?? 0) <= LEAST_ALPHA) continue;
      const value = 0.299 * (pixels[at] ?? 0) + 0.587 * (pixels[at + 1] ?? 0) + 0.114 * (pixels[at + 2] ?? 0);
      luma[y * width + x] = value;
      sum += value;
      count += 1;
    }
    reference[y] = count >= expected ? (sum / count) * DARK : 0;
  }
  const lumaAt = (place: number) => luma[place] ?? -1;
  const referenceAt = (y: number) => reference[y] ?? 0;
  const isDark = (place: number, y: number) => lumaAt(place) >= 0 && lumaAt(place) < referenceAt(y);

  /** Dark places that hang together. */
  function findMasses(): number[][] {
    const seen = new Uint8Array(width * height);
    const masses: number[][] = [];
    for (let y = first; y <= lastRow; y += 1)
      for (let x = 0; x < width; x += 1) {
        const start = y * width + x;
        if (seen[start] || !isDark(start, y)) continue;
        const mass = [start];
        seen[start] = 1;
        // The list grows while it is walked.
        for (const place of mass)
          for (const next of [place - 1, place + 1, place - width, place + width]) {
            const row = Math.floor(next / width);
            if (row < first || row > lastRow || seen[next] || !isDark(next, row)) continue;
            seen[next] = 1;
            mass.push(next);
          }
        masses.push(mass);
      }
    return masses;
  }

  /** The darkest spot of a group of places, with what around it is about as dark. */
  function recoverIris(places: readonly number[]): EyeBlob | null {
    const seed = places.toSorted((a, b) => lumaAt(a) - lumaAt(b))[0];
    if (seed === undefined) return null;
    const darkest = lumaAt(seed);
    const [seedX, seedY] = [seed % width, Math.floor(seed / width)];
    const ground = referenceAt(seedY) > 0 ? referenceAt(seedY) : darkest + 40;
    const cut = Math.max(darkest + 12, Math.min(darkest + 40, (darkest + ground) / 2));
    const members = places
      .map((place) => ({ x: place % width, y: Math.floor(place / width), value: lumaAt(place) }))
      .filter(
        ({ x, y, value }) => value <= cut && Math.abs(x - seedX) <= aside && Math.abs(y - seedY) <= above,
      );
    if (members.length < 4) return null;
    const weights = members.map(({ y, value }) => Math.max(1, referenceAt(y) - value));
    const all = weights.reduce((sum, weight) => sum + weight, 0);
    const centre = (axis: 'x' | 'y') =>
      members.reduce((sum, member, index) => sum + member[axis] * (weights[index] ?? 0), 0) / all;
    const [xs, ys] = [members.map(({ x }) => x), members.map(({ y }) => y)];
    return {
      minX: Math.min(...xs),
      maxX: Math.max(...xs),
      minY: Math.min(...ys),
      maxY: Math.max(...ys),
      area: members.length,
      x: centre('x'),
      y: centre('y'),
      minLuma: darkest,
    };
  }

  /** Too large or too small for an iris. */
  function sizeProblem({ minX, maxX, minY, maxY, area }: EyeBlob): string | null {
    const [wide, high] = [maxX - minX + 1, maxY - minY + 1];
    if (area < Math.max(4, expected * expected * 0.002)) return 'too small';
    return wide > expected * 0.62 || high > expected * 0.5 ? 'too large' : null;
  }

  /** Long strands are brows or hair. */
  const evaluateBlob = ({ minX, maxX, minY, maxY }: EyeBlob): string | null =>
    (maxX - minX + 1) / (maxY - minY + 1) > 7 ? 'a strand' : null;

  /** Looks for irises in one dark mass, up to five. Says what was wrong when there is none. */
  function recoverFromMass(mass: readonly number[], accept: (blob: EyeBlob) => void): string | null {
    let left = [...mass];
    let problem: string | null = null;
    let isFound = false;
    for (let round = 0; round < 5 && left.length >= 4; round += 1) {
      const blob = recoverIris(left);
      if (blob) {
        const wrong = sizeProblem(blob) ?? evaluateBlob(blob);
        if (wrong) problem ??= wrong;
        else {
          isFound = true;
          accept(blob);
        }
      }
      const darkest = left.reduce((best, place) => (lumaAt(place) < lumaAt(best) ? place : best));
      const [x, y] = [darkest % width, Math.floor(darkest / width)];
      left = left.filter(
        (place) => Math.abs((place % width) - x) > aside || Math.abs(Math.floor(place / width) - y) > above,
      );
    }
    return isFound ? null : (problem ?? 'no pixels');
  }

  /** The share of dark places in a box, of those that take part. */
  function countDark(fromX: number, toX: number, fromY: number, toY: number, step = 1) {
    let [dark, counted] = [0, 0];
    for (let y = Math.max(0, fromY); y <= Math.min(lastRow, toY); y += 1)
      for (let x = fromX; x <= toX; x += step) {
        const place = y * width + x;
        if (x < 0 || x >= width || referenceAt(y) <= 0 || lumaAt(place) < 0) continue;
        counted += 1;
        if (isDark(place, y)) dark += 1;
      }
    return { dark, counted };
  }

  return {
    findMasses,
    recoverIris,
    recoverFromMass,

    /** One bridge of darkness between two spots makes them one thing, such as glasses. */
    betweenDarkFraction(one: EyeBlob, other: EyeBlob): number {
      const [left, right] = one.x <= other.x ? [one, other] : [other, one];
      const [from, to] = [left.maxX + 2, right.minX - 2];
      if (to <= from) return 0;
      const [upper, lower] = [Math.min(one.y, other.y), Math.max(one.y, other.y)];
      const { dark, counted } = countDark(from, to, Math.round(upper) - 1, Math.round(lower) + 1);
      return counted ? dark / counted : 0;
    },

    /** Below eyes there are cheeks; below brows, eyes. Too little to tell counts as dark. */
    pairBelowDark({ y, centerX, separation }: EyePair): number {
      const { dark, counted } = countDark(
        Math.round(centerX - separation / 2),
        Math.round(centerX + separation / 2),
        Math.round(y + expected * 0.25),
        Math.round(y + expected * 0.6),
        2,
      );
      return counted < 8 ? 1 : dark / counted;
    },

    /** Above eyes there is a forehead. Too little to tell counts as bright. */
    midlineDarkAbove({ y, centerX }: EyePair): number {
      const half = Math.max(2, Math.round(expected * 0.15));
      const middle = Math.round(centerX);
      const { dark, counted } = countDark(
        middle - half,
        middle + half,
        Math.round(y - expected),
        Math.round(y - expected * 0.3),
      );
      return counted < 8 ? 0 : dark / counted;
    },
  };
}
