import type { DailyActivity } from '@corvanta/shared/src/health/DailyActivity';
import { dailyActivityIdFor } from '@corvanta/shared/src/health/dailyActivityIdFor';
import { addDaysYmd, parseYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';

/** How much of an ordinary day's walking was done at the time of looking. */
const SHARE_OF_TODAY = 0.62;

/** What the phone counted on so many days up to today. `waterMl` has what was drunk, by day. */
export function dailyHistory(
  creatorProfileId: string,
  days: number,
  waterMl: ReadonlyMap<string, number>,
  nowMs: number,
): DailyActivity[] {
  const today = toLocalYmd(new Date(nowMs));
  return Array.from({ length: days }, (_, index) => {
    const ago = days - 1 - index;
    const activityDate = addDaysYmd(today, -ago);
    const isWeekend = parseYmd(activityDate).getDay() % 6 === 0;
    const swing = Math.sin(ago * 2.1) * 0.6 + Math.sin(ago * 0.23) * 0.4; // from -1 to 1
    const usual = (isWeekend ? 10_400 : 8100) + 2700 * swing;
    const steps = Math.round(ago === 0 ? usual * SHARE_OF_TODAY : usual);
    return {
      dailyActivityId: dailyActivityIdFor(creatorProfileId, activityDate),
      creatorProfileId,
      activityDate,
      steps,
      distanceMeters: Math.round(steps * 0.74),
      activeEnergyKcal: Math.round(steps * 0.042),
      ...(waterMl.has(activityDate) && { waterMl: waterMl.get(activityDate) ?? 0 }),
      source: 'HEALTH_CONNECT',
    };
  });
}
