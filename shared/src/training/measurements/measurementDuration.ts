import { clockText } from '../../units/formatDuration.ts';

const MINUTES_PER_HOUR = 60;
const MINUTES_PER_DAY = 24 * MINUTES_PER_HOUR;

type Seconds = number | null | undefined;

const isSpan = (seconds: Seconds): seconds is number =>
  seconds != null && seconds > 0 && Number.isFinite(seconds);

const toMinutes = (seconds: number) => Math.round(Math.round(seconds) / 60);

/** Takes whole minutes, so that no text ever says "60m". */
const splitMinutes = (total: number) => ({
  days: Math.floor(total / MINUTES_PER_DAY),
  hours: Math.floor((total % MINUTES_PER_DAY) / MINUTES_PER_HOUR),
  minutes: total % MINUTES_PER_HOUR,
});

const daysText = (days: number, hours: number) => (hours > 0 ? `${days}d ${hours}h` : `${days}d`);

/** Clock text: "0:45", "2:05", "1:02:03". */
export const formatDuration = (seconds: Seconds) => clockText(isSpan(seconds) ? Math.round(seconds) : 0);

/** A length in words: "45 min", "1 hr", "1h 5m", "1d 1h". */
export function formatDurationReadable(seconds: Seconds): string {
  if (!isSpan(seconds)) return '0 min';
  const { days, hours, minutes } = splitMinutes(Math.max(1, toMinutes(seconds)));
  if (days > 0) return daysText(days, hours);
  if (hours > 0) return minutes > 0 ? `${hours}h ${minutes}m` : `${hours} hr`;
  return `${minutes} min`;
}
