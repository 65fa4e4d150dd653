/**
 * Told by satellites alone, heights wander by several metres within minutes. A barometer is off by less than one, but
 * some phones call exact what they have from satellites.
 */
const VAGUE = { turnM: 14, smoothedOverM: 40 };
const EXACT = { turnM: 8, smoothedOverM: 20 };

/** What is known of the ground below somebody who moves. */
export interface Ground {
  /** The heights as they were told, smoothed. */
  smoothM: number;
  /** The highest of them while the way leads up, the lowest while it leads down. */
  heightM: number;
  isRising: boolean;
  /** The phone says that its heights are. */
  isExact: boolean;
}

/** The ground after so many metres more. It only turns round once it is sure, so a flat way stays flat. */
export function followGround(
  before: Ground | null,
  altitude: number,
  metres: number,
  isExact: boolean,
): Ground {
  if (!before) return { smoothM: altitude, heightM: altitude, isRising: false, isExact };
  const { turnM, smoothedOverM } = isExact ? EXACT : VAGUE;
  const { heightM, isRising } = before;
  const smoothM = before.smoothM + (1 - Math.exp(-metres / smoothedOverM)) * (altitude - before.smoothM);
  const rise = smoothM - heightM;
  const goesOn = isRising ? rise > 0 : rise < 0;
  if (goesOn || Math.abs(rise) >= turnM) return { smoothM, heightM: smoothM, isRising: rise > 0, isExact };
  return { smoothM, heightM, isRising, isExact };
}
