import { badInput } from '../api/input.ts';

const DAY_MS = 86_400_000;
const MINUTE_MS = 60_000;

const calendars = new Map<string, ReturnType<typeof createCalendar>>();
const MOST_KEPT = 1000;

/** Counts the days of somebody who may be anywhere. */
export function openCalendar(timeZone: string) {
  // Making one takes longer than all that is asked of it.
  const calendar = calendars.get(timeZone) ?? createCalendar(timeZone);
  if (calendars.size < MOST_KEPT) calendars.set(timeZone, calendar);
  return calendar;
}

function createCalendar(timeZone: string) {
  let clock: Intl.DateTimeFormat;
  try {
    clock = new Intl.DateTimeFormat('en-US', {
      timeZone,
      hourCycle: 'h23',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
    });
  } catch {
    throw badInput('timeZone', 'is not known');
  }
  /** What the clock on the wall shows there, as if it were that of Greenwich. */
  const toWall = (ms: number) => {
    const parts = Object.fromEntries(clock.formatToParts(ms).map(({ type, value }) => [type, Number(value)]));
    const { year = 0, month = 1, day = 1, hour = 0, minute = 0 } = parts;
    return Date.UTC(year, month - 1, day, hour, minute);
  };
  const fromWall = (wall: number) => {
    // Twice, since clocks may go forward between the guess and the right moment.
    const guess = wall - (toWall(wall) - wall);
    return guess - (toWall(guess) - wall);
  };
  const dayOf = (ms: number) => Math.floor(toWall(ms) / DAY_MS);

  return {
    /** A number that grows by one each midnight. */
    dayOf,
    startOf: (day: number) => fromWall(day * DAY_MS),
    /** The calendar day there, and the minute of it. */
    clockOf(ms: number) {
      const wall = toWall(ms);
      return { date: new Date(wall).toISOString().slice(0, 10), minute: (wall % DAY_MS) / MINUTE_MS };
    },
    /** The instant in which the clock there shows a minute of a day. */
    instantOf: (date: string, minute: number) => fromWall(Date.parse(date) + minute * MINUTE_MS),
  };
}
