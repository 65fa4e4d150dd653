/**
 * Reads moments as the clock on somebody's wall shows them: a Date of this server's own zone with the same day and hour.
 * So the rules that phones and server share count the days of whoever asks. An unknown zone counts as the server's.
 */
export function openWallClock(timeZone: string | undefined) {
  let clock: Intl.DateTimeFormat;
  try {
    clock = toClock(timeZone);
  } catch {
    clock = toClock(undefined);
  }
  return (ms: number): Date => {
    const parts = clock.formatToParts(ms).map(({ type, value }) => [type, Number(value)] as const);
    const { year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0 } = Object.fromEntries(parts);
    return new Date(year, month - 1, day, hour, minute, second);
  };
}

const toClock = (timeZone: string | undefined) =>
  new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
