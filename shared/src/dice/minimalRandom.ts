export const RANDOM_MODULUS = 2147483647;

/** The next state of a small generator, whose states lie above 0 and below its modulus. */
export function nextRandomState(state: number): number {
  'worklet';
  return (state * 16807) % RANDOM_MODULUS;
}
