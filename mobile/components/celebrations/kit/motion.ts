/** How far a moment lies between two others, from 0 to 1. */
export function span(ms: number, from: number, to: number): number {
  'worklet';
  return Math.min(1, Math.max(0, (ms - from) / (to - from)));
}

/** The value at a place on a line through the given points, which ends at the first and the last. */
export function along(at: number, places: readonly number[], values: readonly number[]): number {
  'worklet';
  const next = places.findIndex((place) => at < place);
  if (next === 0) return values[0] ?? 0;
  if (next < 0) return values[values.length - 1] ?? 0;
  const [from = 0, to = 0] = [values[next - 1], values[next]];
  return from + (to - from) * span(at, places[next - 1] ?? 0, places[next] ?? 0);
}

export function easeOut(t: number): number {
  'worklet';
  return 1 - (1 - t) ** 3;
}

export function easeOutQuad(t: number): number {
  'worklet';
  return 1 - (1 - t) ** 2;
}

export function easeInOut(t: number): number {
  'worklet';
  return t * t * (3 - 2 * t);
}

/** Goes a little too far, and comes back. */
export function overshoot(t: number): number {
  'worklet';
  const rest = t - 1;
  return 1 + 2.7 * rest ** 3 + 1.7 * rest ** 2;
}

/** What is left of a throw or a blow, from 1 to 0. It begins at once. */
export function decay(ms: number, from: number, lengthMs: number): number {
  'worklet';
  return ms < from ? 0 : (1 - span(ms, from, from + lengthMs)) ** 2;
}
