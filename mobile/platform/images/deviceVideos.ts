/** The system's picker counts milliseconds. */
export const UNITS_PER_SECOND = 1000;

/** Whether `takeVideo` opens a camera. */
export const canTakeVideos = true;
