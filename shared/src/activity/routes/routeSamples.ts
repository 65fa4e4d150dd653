/*
 * Turns polylines into evenly spaced samples on a flat plane in metres, and smooths the labels
 * that are later given to those samples. resample projects the places, settles one spacing for all
 * lines, walks each line and adds directions. medianFilter and absorbShortRuns work on lists that
 * run parallel to the samples, one value for each, and use the part number to keep one polyline
 * from influencing another.
 */
import type { LngLat } from '../geo/geoJson.ts';

/** A place of a way at an even distance from the next, in metres of a local plane. */
export interface Sample {
  x: number;
  y: number;
  lng: number;
  lat: number;
  /** Which of the polylines it lies on. */
  part: number;
  /** The direction of the way there, one long. */
  dx: number;
  dy: number;
}

const METRES_PER_LNG = 111_320;
const METRES_PER_LAT = 110_540;
const LEAST_SPACING_M = 8;
const MOST_SAMPLES = 12_000;

/** Even samples, wider apart the longer the way. */
export function resample(polylines: readonly (readonly LngLat[])[]): Sample[] {
  const all = polylines.flat();
  const origin = all[0];
  if (!origin || all.length < 2) return [];
  const meanLat = all.reduce((sum, [, lat]) => sum + lat, 0) / all.length;
  // Degrees of longitude shrink towards the poles, to half their length at 60 degrees. One factor
  // serves all places, so that the same ground gets the same x on every pass.
  const narrow = Math.cos((meanLat * Math.PI) / 180);
  const toPlane = ([lng, lat]: LngLat) => ({
    x: (lng - origin[0]) * METRES_PER_LNG * narrow,
    y: (lat - meanLat) * METRES_PER_LAT,
    lng,
    lat,
  });
  const parts = polylines.map((line) => line.map(toPlane));
  // Up to 96 kilometres (12,000 * 8 metres) the spacing stays at 8. Beyond that it grows to hold
  // the number of samples down: 200 kilometres give about 16.7 metres.
  const spacing = Math.max(
    LEAST_SPACING_M,
    parts.reduce((sum, part) => sum + lengthOf(part), 0) / MOST_SAMPLES,
  );
  return parts.flatMap((points, part) =>
    withDirections(walk(points, spacing)).map((place) => ({ ...place, part })),
  );
}

type Place = Pick<Sample, 'x' | 'y' | 'lng' | 'lat'>;

const lengthOf = (points: readonly Place[]) =>
  points.reduce((sum, { x, y }, place) => {
    const before = points[place - 1];
    return before ? sum + Math.hypot(x - before.x, y - before.y) : sum;
  }, 0);

function walk(points: readonly Place[], spacing: number): Place[] {
  const places: Place[] = [];
  // How far into the next leg the next sample falls. With a spacing of 8, a leg of 20 metres gets
  // samples at 0, 8 and 16, and the following one lies 24 - 20 = 4 metres into the next leg.
  let carry = 0;
  for (const [index, to] of points.entries()) {
    const from = points[index - 1];
    const length = from ? Math.hypot(to.x - from.x, to.y - from.y) : 0;
    if (!from || length === 0) continue;
    let along = carry;
    for (; along < length; along += spacing) places.push(between(from, to, along / length));
    carry = along - length;
  }
  // The end is added whatever the spacing, so the last step may be shorter. The loop stops short
  // of each leg's length, or a sample could fall on the end twice.
  const end = points.at(-1);
  return end && points.length > 1 ? [...places, end] : [];
}

const between = (from: Place, to: Place, share: number): Place => ({
  x: from.x + (to.x - from.x) * share,
  y: from.y + (to.y - from.y) * share,
  lng: from.lng + (to.lng - from.lng) * share,
  lat: from.lat + (to.lat - from.lat) * share,
});

const withDirections = (places: readonly Place[]) =>
  places.map((place, index) => {
    // Looking two samples each way evens out small kinks. At the ends of a line the span is cut
    // shorter.
    const from = places[Math.max(0, index - 2)] ?? place;
    const to = places[Math.min(places.length - 1, index + 2)] ?? place;
    // Where a way turns back on itself both places can coincide. Dividing by 1 then gives the
    // direction 0, 0 instead of NaN.
    const length = Math.hypot(to.x - from.x, to.y - from.y) || 1;
    return { ...place, dx: (to.x - from.x) / length, dy: (to.y - from.y) / length };
  });

type Parts = readonly Pick<Sample, 'part'>[];

const REACH = 3;

/** Each value becomes the middle one of those around it. */
export const medianFilter = (values: readonly number[], samples: Parts): number[] =>
  values.map((_value, index) => {
    // Up to seven values, fewer near the ends of a part. The filter's index counts from the start
    // of the slice, hence the offset when it looks up the sample.
    const around = values
      .slice(Math.max(0, index - REACH), index + REACH + 1)
      .filter((_other, place) => samples[Math.max(0, index - REACH) + place]?.part === samples[index]?.part)
      .toSorted((a, b) => a - b);
    // With an even number of values the upper middle one counts: 1, 1, 2, 2 gives 2.
    return around[around.length >> 1] ?? 0;
  });

const SHORT = 5;

/** A few samples that differ from their neighbours are noise: they take over the labels of the ones before them. */
export function absorbShortRuns(a: number[], b: number[], samples: Parts) {
  // Both labels have to agree, so a change in either one begins a new run.
  const isSame = (one: number, other: number) =>
    samples[one]?.part === samples[other]?.part && a[one] === a[other] && b[one] === b[other];
  let start = 0;
  while (start < samples.length) {
    let end = start + 1;
    while (end < samples.length && isSame(start, end)) end += 1;
    // Outside the list the part is undefined, so its first and last runs count as edges too.
    const isFirst = samples[start - 1]?.part !== samples[start]?.part;
    const isLast = samples[end]?.part !== samples[start]?.part;
    const source = isFirst ? end : start - 1;
    // A run that fills its whole part has no neighbour to take after, and keeps its labels however
    // short it is.
    if (end - start < SHORT && !(isFirst && isLast)) {
      a.fill(a[source] ?? 0, start, end);
      b.fill(b[source] ?? 0, start, end);
    }
    // Runs are settled from front to back, so the sample before the next run already has its final
    // labels, and several short runs in a row all take over the same ones.
    start = end;
  }
}
