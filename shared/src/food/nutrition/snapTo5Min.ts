const STEP_MS = 5 * 60_000;

/** The last five-minute mark, so that nothing is logged in the future. */
export const snapTo5Min = (date: Date) => new Date(Math.floor(date.getTime() / STEP_MS) * STEP_MS);
