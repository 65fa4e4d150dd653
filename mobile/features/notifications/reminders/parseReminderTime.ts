import { type ClockTime, isClockTime } from '@corvanta/shared/src/utils/clockTime';

/** More lenient than `parseClockTime`: "7:5" is five past seven. */
export function parseReminderTime(text: string): ClockTime | null {
  const [hour, minute] = text.split(':').map((part) => Number.parseInt(part, 10));
  const time = { hour: hour ?? Number.NaN, minute: minute ?? Number.NaN };
  return isClockTime(time) ? time : null;
}
