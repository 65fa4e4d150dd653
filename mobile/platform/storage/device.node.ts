/**
 * A device's storage for tests. It outlives the app's modules, so a test that loads them anew has restarted the app.
 */
type Device = { plain: Map<string, string>; secure: Map<string, string>; locked: boolean };

const place = globalThis as typeof globalThis & { corvantaTestDevice?: Device };

export const device = (place.corvantaTestDevice ??= { plain: new Map(), secure: new Map(), locked: false });

export function wipeDevice() {
  device.plain.clear();
  device.secure.clear();
  device.locked = false;
}

/**
 * The storage answers with a delay, and a write takes longer than a removal. So a test fails if a caller doesn't
 * keep them in order.
 */
export async function afterTurns(turns: number) {
  for (let turn = 0; turn < turns; turn += 1) await new Promise((done) => setImmediate(done));
}
