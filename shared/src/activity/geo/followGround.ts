import { followShake, SHAKY, type Shake, turnFor } from './heightShake.ts';

/**
 * Told by satellites alone, heights wander by several metres within minutes. A barometer is off by less than one, but
 * some phones call exact what they have from satellites. Only heights that hardly shake are believed sooner.
 */
const VAGUE = { turnM: 14, smoothedOverM: 40 };
const EXACT = { turnM: SHAKY.turnM, smoothedOverM: 20 };
const CALM_SMOOTHED_OVER_M = 10;

/** What is known of the ground below somebody who moves. */
export interface Ground {
  /** The heights as they were told, smoothed. */
  smoothM: number;
  /** The highest of them while the way leads up, the lowest while it leads down. */
  heightM: number;
  isRising: boolean;
  /** The phone says that its heights are. */
  isExact: boolean;
  /** Absent in recordings of an older app. */
  shake?: Shake;
}

/** The ground after so many metres more. It only turns round once it is sure, so a flat way stays flat. */
export function followGround(
  before: Ground | null,
  altitude: number,
  metres: number,
  isExact: boolean,
): Ground {
  const shake = followShake(before?.shake, altitude, metres);
  if (!before) return { smoothM: altitude, heightM: altitude, isRising: false, isExact, shake };
  const { turnM, smoothedOverM } = isExact ? exactnessOf(shake) : VAGUE;
  const { heightM, isRising } = before;
  const smoothM = before.smoothM + (1 - Math.exp(-metres / smoothedOverM)) * (altitude - before.smoothM);
  const rise = smoothM - heightM;
  const goesOn = isRising ? rise > 0 : rise < 0;
  const isSure = goesOn || Math.abs(rise) >= turnM;
  return isSure
    ? { smoothM, heightM: smoothM, isRising: rise > 0, isExact, shake }
    : { smoothM, heightM, isRising, isExact, shake };
}

function exactnessOf(shake: Shake) {
  const turnM = turnFor(shake);
  return turnM < EXACT.turnM ? { turnM, smoothedOverM: CALM_SMOOTHED_OVER_M } : EXACT;
}
