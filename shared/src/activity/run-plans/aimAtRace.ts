import { clamp } from '../../utils/clamp.ts';
import { daysBetween } from '../../utils/localDay.ts';
import { runDayOf, type RunPlanSettings } from './runPlanSettings.ts';
import { MOST_WEEKS } from './validateRunPlan.ts';

/** The settings with which a plan leads to this race: it ends in the race's week, and has runs on that weekday. */
export function aimAtRace(settings: RunPlanSettings, raceDate: string): RunPlanSettings {
  const weeks = Math.floor(daysBetween(settings.startDate, raceDate) / 7) + 1;
  const day = runDayOf(raceDate);
  const days = settings.days.includes(day)
    ? settings.days
    : [...settings.days, day].toSorted((a, b) => a - b);
  return { ...settings, raceDate, days, weeks: clamp(weeks, 1, MOST_WEEKS) };
}
