interface ElevationState {
  smoothAltM: number | null;
  /** The lowest height since the last climb that counted. */
  anchorAltM: number | null;
}

const SMOOTHING = 0.3;
const MAX_VERTICAL_ACCURACY_M = 20;
/** Smaller climbs are the sensor's noise. */
const CLIMB_M = 3;

/** Whether the phone tells a height, and hardly guesses it. */
export const isHeightKnown = (altitude: number | null, verticalAccuracy: number | null): altitude is number =>
  altitude !== null && (verticalAccuracy ?? 0) <= MAX_VERTICAL_ACCURACY_M;

/** Counts a climb once it is sure. Going down is never counted. */
export function applyElevationSample(
  state: ElevationState,
  altitude: number | null,
  verticalAccuracy: number | null,
  climbM = CLIMB_M,
): { state: ElevationState; gainDeltaM: number } {
  if (!isHeightKnown(altitude, verticalAccuracy)) return { state, gainDeltaM: 0 };
  const smoothAltM =
    state.smoothAltM === null ? altitude : state.smoothAltM + SMOOTHING * (altitude - state.smoothAltM);
  const anchor = state.anchorAltM ?? smoothAltM;
  const rise = smoothAltM - anchor;
  if (rise >= climbM) return { state: { smoothAltM, anchorAltM: smoothAltM }, gainDeltaM: rise };
  return { state: { smoothAltM, anchorAltM: Math.min(anchor, smoothAltM) }, gainDeltaM: 0 };
}
