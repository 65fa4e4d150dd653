import { parseYmd } from './localDay.ts';

/** A moment of a day: at the given time, such as "7:30", or else at the time that it is now. */
export function parseYmdAtCurrentClock(day: string, time?: string | null, now = new Date()): Date {
  const moment = parseYmd(day);
  const [, hours, minutes] = /^(\d{1,2}):(\d{2})$/.exec(time ?? '') ?? [];
  if (hours) moment.setHours(Number(hours), Number(minutes), 0, 0);
  else moment.setHours(now.getHours(), now.getMinutes(), now.getSeconds(), 0);
  return moment;
}
