/** Logs that fall and tumble. Each is a few numbers in one list, so that no frame allocates. */

export const RAIN_STRIDE = 6;
export const RainField = { X: 0, Y: 1, Rotation: 2, VX: 3, VY: 4, Spin: 5 } as const;

export const LOG_COUNT = 34;
const GRAVITY = 900;
const FASTEST = 760;
/** The last one begins so late. */
const SHOWER_S = 1.9;

interface Sky {
  width: number;
  height: number;
}

/** Places them above the sky: the higher one starts, the later it is seen. */
export const startRain = ({ width }: Sky, random: () => number = Math.random): number[] =>
  Array.from({ length: LOG_COUNT }, (_, index) => [
    random() * width,
    -40 - ((index + random()) / LOG_COUNT) * SHOWER_S * FASTEST,
    random() * 2 * Math.PI,
    (random() - 0.5) * 90,
    FASTEST * (0.5 + random() * 0.3),
    (random() - 0.5) * 7,
  ]).flat();

/** Moves all of them on, and tells whether any is still to be seen. */
export function stepRain(sim: number[], { width, height }: Sky, seconds: number): boolean {
  'worklet';
  let isFalling = false;
  for (let at = 0; at < sim.length; at += RAIN_STRIDE) {
    const speed = Math.min(FASTEST, (sim[at + RainField.VY] ?? 0) + GRAVITY * seconds);
    const y = (sim[at + RainField.Y] ?? 0) + speed * seconds;
    const x = (sim[at + RainField.X] ?? 0) + (sim[at + RainField.VX] ?? 0) * seconds;
    sim[at + RainField.VY] = speed;
    sim[at + RainField.Y] = y;
    sim[at + RainField.X] = Math.min(width, Math.max(0, x));
    sim[at + RainField.Rotation] =
      (sim[at + RainField.Rotation] ?? 0) + (sim[at + RainField.Spin] ?? 0) * seconds;
    if (y < height + 80) isFalling = true;
  }
  return isFalling;
}
