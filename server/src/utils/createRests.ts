/** Whoever works through something long lets others wait at most this long, and then has them served for as long. */
const PIECE_MS = 5;

/** Call what it gives between any two steps of a long work. */
export function createRests(): () => Promise<void> {
  let restsAt = performance.now() + PIECE_MS;
  return async () => {
    if (performance.now() <= restsAt) return;
    await new Promise((done) => setTimeout(done, PIECE_MS));
    restsAt = performance.now() + PIECE_MS;
  };
}
