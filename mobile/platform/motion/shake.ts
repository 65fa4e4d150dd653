/** The hard swings that a phone was felt to make in a row. */
export interface Swings {
  count: number;
  lastAt: number;
}

export const STILL: Swings = { count: 0, lastAt: 0 };

const HARD_SWING = 18; // metres a second, each second, without gravity
const ONE_SWING_MS = 60; // a swing gives several readings
const ROW_MS = 230; // the steps of a runner are further apart
const SHAKE_SWINGS = 4;

/** Takes one reading of the sensor. */
export function addReading(swings: Swings, strength: number, now: number): Swings {
  'worklet';
  const since = now - swings.lastAt;
  if (strength < HARD_SWING || since < ONE_SWING_MS) return swings;
  return { count: since > ROW_MS ? 1 : swings.count + 1, lastAt: now };
}

/** True once for each shake, however long it lasts. */
export function becameShake(before: Swings, after: Swings): boolean {
  'worklet';
  return after.count === SHAKE_SWINGS && before.count !== SHAKE_SWINGS;
}
