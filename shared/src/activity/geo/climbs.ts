/** Heights go up and down by themselves, so a rise counts from here on. */
const LEAST_RISE_M = 2;

/** How much was climbed up to each height of a way. */
export function climbsUpTo(altitudes: readonly number[]): number[] {
  let [climb, from] = [0, altitudes[0] ?? 0];
  return altitudes.map((altitude) => {
    if (altitude >= from + LEAST_RISE_M) climb += altitude - from;
    if (altitude >= from + LEAST_RISE_M || altitude < from) from = altitude;
    return climb;
  });
}
