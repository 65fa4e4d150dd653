import type { RunPlanSettings } from './runPlanSettings.ts';

/** On the day that was chosen, else at the end of the week. */
export const longRunDayOf = ({ days, longRunDay }: RunPlanSettings) =>
  longRunDay !== undefined && days.includes(longRunDay) ? longRunDay : days.toSorted((a, b) => a - b).at(-1);
