/** Browsers count seconds. */
export const UNITS_PER_SECOND = 1;

/** Only browsers of phones lead from a field to the camera. */
export const canTakeVideos =
  globalThis.HTMLInputElement !== undefined && 'capture' in HTMLInputElement.prototype;
