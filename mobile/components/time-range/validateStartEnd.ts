/** The longest span that a logged session may have. */
export const MAX_LOGGED_DURATION_SECONDS = 86_400;
/** How far an instant may lie ahead and still count as now: clocks differ a little. */
export const FUTURE_TOLERANCE_MS = 60_000;

export type TimeRangeProblem = 'start-in-future' | 'end-in-future' | 'end-before-start' | 'too-long';

/** What keeps a session from being saved, or nothing. */
export function validateStartEnd(
  start: Date,
  end: Date,
  now: Date = new Date(),
): TimeRangeProblem | undefined {
  const limit = now.getTime() + FUTURE_TOLERANCE_MS;
  if (start.getTime() > limit) return 'start-in-future';
  if (end.getTime() > limit) return 'end-in-future';
  const seconds = deriveDurationSeconds(start, end);
  if (seconds <= 0) return 'end-before-start';
  return seconds > MAX_LOGGED_DURATION_SECONDS ? 'too-long' : undefined;
}

/** Whole seconds from start to end; negative when the end is earlier. */
export const deriveDurationSeconds = (start: Date, end: Date) =>
  Math.round((end.getTime() - start.getTime()) / 1000);

/** The start of the minute, as a new date. */
export function truncateToMinute(instant: Date | number | string): Date {
  const minute = new Date(instant);
  minute.setSeconds(0, 0);
  return minute;
}
