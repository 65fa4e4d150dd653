/** Told by satellites alone, heights wander by several metres within minutes. A barometer is off by less than one. */
const TURN_M = 14;
const SMOOTHED_OVER_M = 80;

/** What is known of the ground below somebody who moves. */
export interface Ground {
  /** The heights as they were told, smoothed. */
  smoothM: number;
  /** The highest of them while the way leads up, the lowest while it leads down. */
  heightM: number;
  isRising: boolean;
}

/** The ground after so many metres more. It only turns round once it is sure, so a flat way stays flat. */
export function followGround(before: Ground | null, altitude: number, metres: number): Ground {
  if (!before) return { smoothM: altitude, heightM: altitude, isRising: false };
  const { heightM, isRising } = before;
  const smoothM = before.smoothM + (1 - Math.exp(-metres / SMOOTHED_OVER_M)) * (altitude - before.smoothM);
  const rise = smoothM - heightM;
  const goesOn = isRising ? rise > 0 : rise < 0;
  if (goesOn || Math.abs(rise) >= TURN_M) return { smoothM, heightM: smoothM, isRising: rise > 0 };
  return { smoothM, heightM, isRising };
}
