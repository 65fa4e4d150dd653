import { addDaysYmd } from '../utils/localDay.ts';
import type { GymCrowd } from './MemberGym.ts';

const MINUTE_MS = 60_000;
const DAY_MINUTES = 1440;

/** The day and the minute of the day in a gym now, which may be in another time zone than the phone. */
export function gymClock(
  {
    localDate,
    localHour,
    localMinute,
    asOf,
  }: Pick<GymCrowd, 'localDate' | 'localHour' | 'localMinute' | 'asOf'>,
  now: Date,
): { date: string; minute: number } {
  const since = Math.floor((now.getTime() - new Date(asOf).getTime()) / MINUTE_MS);
  // A phone whose clock is late would take the gym back.
  const minutes = localHour * 60 + localMinute + Math.max(0, since);
  return {
    date: addDaysYmd(localDate, Math.floor(minutes / DAY_MINUTES)),
    minute: minutes % DAY_MINUTES,
  };
}
