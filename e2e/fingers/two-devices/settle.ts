import { isDeepStrictEqual } from 'node:util';

const PATIENCE_MS = 60_000;

/** Waits until somebody has what they should have. */
export async function settle(name: string, read: () => unknown, readWanted: () => unknown) {
  const end = Date.now() + PATIENCE_MS;
  for (;;) {
    const [found, wanted] = [await read(), await readWanted()];
    if (isDeepStrictEqual(found, wanted)) return;
    if (Date.now() > end) {
      throw new Error(`${name} has\n${JSON.stringify(found)}\nand should have\n${JSON.stringify(wanted)}`);
    }
    await new Promise((done) => setTimeout(done, 500));
  }
}
