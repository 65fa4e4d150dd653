/** The system's picker counts milliseconds. */
export const UNITS_PER_SECOND = 1000;
