export const RANDOM_MODULUS = 2147483647;

/** The next state of a small generator, whose states lie above 0 and below its modulus. */
export function nextRandomState(state: number): number {
  'worklet';
  return (state * 16807) % RANDOM_MODULUS;
}

/** Its numbers between 0 and 1, from a first state on. They are alike on every device. */
export function createMinimalDraws(first: number): () => number {
  let state = first;
  return () => {
    state = nextRandomState(state);
    return state / RANDOM_MODULUS;
  };
}
