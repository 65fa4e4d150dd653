import { addDaysYmd, daysBetween } from '../utils/localDay.ts';
import type { GymCrowd } from './MemberGym.ts';

const MINUTE_MS = 60_000;
const DAY_MINUTES = 1440;

export interface GymTime {
  /** YYYY-MM-DD. */
  date: string;
  /** Of the day. */
  minute: number;
}

/** The day and the minute of the day in a gym now, which may be in another time zone than the phone. */
export function gymClock(
  {
    localDate,
    localHour,
    localMinute,
    asOf,
  }: Pick<GymCrowd, 'localDate' | 'localHour' | 'localMinute' | 'asOf'>,
  now: Date,
): GymTime {
  const since = Math.floor((now.getTime() - new Date(asOf).getTime()) / MINUTE_MS);
  // A phone whose clock is late would take the gym back.
  const minutes = localHour * 60 + localMinute + Math.max(0, since);
  return {
    date: addDaysYmd(localDate, Math.floor(minutes / DAY_MINUTES)),
    minute: minutes % DAY_MINUTES,
  };
}

/** Negative once the class has begun. A class without a date is today's. */
export const minutesUntil = (
  { date, startMinutes }: { date?: string | null; startMinutes: number },
  time: GymTime,
): number => (date ? daysBetween(time.date, date) : 0) * DAY_MINUTES + startMinutes - time.minute;

interface Timed {
  date?: string | null;
  startMinutes: number;
  durationMin: number;
}

export const isClassOver = (one: Timed, time: GymTime): boolean =>
  minutesUntil(one, time) + one.durationMin <= 0;
