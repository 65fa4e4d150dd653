import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';
import { twoDigits } from './twoDigits.ts';

/** A time of day on the local clock. Settings keep it as "HH:MM". */
export interface ClockTime {
  /** 0 to 23. */
  hour: number;
  minute: number;
}

export const isClockTime = ({ hour, minute }: ClockTime) =>
  hour >= 0 && hour <= 23 && minute >= 0 && minute <= 59;

/** Null for anything but a whole time of day, such as "7:05" or "19:30". */
export function parseClockTime(text: unknown): ClockTime | null {
  const [, hour, minute] = (typeof text === 'string' && /^(\d{1,2}):(\d{2})$/.exec(text.trim())) || [];
  const time = { hour: Number(hour), minute: Number(minute) };
  return isClockTime(time) ? time : null;
}

export const formatClockTime = (hour: number, minute: number) => `${twoDigits(hour)}:${twoDigits(minute)}`;

/** Turns "19:05" into "7:05 PM". Returns other texts unchanged. */
export function formatClockTimeForDisplay(text: string): Phrase {
  const time = parseClockTime(text);
  return time ? formatMinuteClock(time.hour * 60 + time.minute) : phraseFromData(text);
}

/** A minute of the day, counted from midnight. One past either end of the day comes round. */
export const wrapMinute = (minute: number) => ((minute % 1440) + 1440) % 1440;

/** A minute of the day as "7:05 PM". */
export function formatMinuteClock(minuteOfDay: number): Phrase {
  const minute = Math.floor(wrapMinute(minuteOfDay));
  const hour = Math.floor(minute / 60);
  const time = `${hour % 12 || 12}:${twoDigits(minute % 60)}`;
  return hour < 12 ? phrase('{time} AM', { time }) : phrase('{time} PM', { time });
}

/** The instant at which the clock shows a time, some calendar days on. One that a clock change skips comes an hour later. */
export const atClockTime = (now: Date, daysAhead: number, { hour, minute }: ClockTime) =>
  new Date(now.getFullYear(), now.getMonth(), now.getDate() + daysAhead, hour, minute);
