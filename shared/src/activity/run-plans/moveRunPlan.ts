import { daysBetween } from '../../utils/localDay.ts';
import { addRunDays, type RunPlanDocument, runDayOf } from './runPlanSettings.ts';

/** The same plan from another day on, with nothing reported yet. A race stays on its weekday in the last week. */
export function moveRunPlan({ settings }: RunPlanDocument, startDate: string): RunPlanDocument {
  const { raceDate, bRace, ...others } = settings;
  const weeksLater = Math.round(daysBetween(settings.startDate, startDate) / 7);
  const lastWeek = addRunDays(startDate, (settings.weeks - 1) * 7);
  const race =
    raceDate &&
    Array.from({ length: 7 }, (_none, day) => addRunDays(lastWeek, day)).find(
      (day) => runDayOf(day) === runDayOf(raceDate),
    );
  return {
    settings: {
      ...others,
      startDate,
      ...(race && { raceDate: race }),
      ...(bRace && { bRace: addRunDays(bRace, weeksLater * 7) }),
    },
    reviews: [],
  };
}
