/** Browsers count seconds. */
export const UNITS_PER_SECOND = 1;
