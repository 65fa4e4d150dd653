/** How much was done on a day: nothing, or a level. Days to come have none. */
export type DayLevel = 0 | 1 | 2 | 3 | 4 | 5 | undefined;

const WEEKS = 16;
/** The last week's fourth day is today. */
export const TODAY = { week: WEEKS - 1, day: 3 };
export const STREAK_DAYS = 46;

const LIVELY: DayLevel[] = [5, 4, 5, 5, 4, 5, 3, 5, 4, 5, 5];
const SLOW: DayLevel[] = [0, 2, 0, 1, 3, 0, 0, 2, 1, 0, 0];

/** Somebody who begins now and then, and at some time doesn't stop any more. */
export const SAMPLE_WEEKS: readonly (readonly DayLevel[])[] = Array.from({ length: WEEKS }, (_, week) =>
  Array.from({ length: 7 }, (_day, day) => {
    const daysAgo = (TODAY.week - week) * 7 + TODAY.day - day;
    if (daysAgo < 0) return undefined;
    const levels = daysAgo < STREAK_DAYS ? LIVELY : SLOW;
    return levels[(daysAgo * 3) % levels.length];
  }),
);
