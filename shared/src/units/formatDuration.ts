import { twoDigits } from '../utils/twoDigits.ts';

/** "45s" below a minute, then "2:05" and "1:02:03". */
export function formatDuration(seconds: number | null | undefined): string {
  if (seconds == null || !Number.isFinite(seconds)) return '-';
  const total = Math.max(0, Math.round(seconds));
  return total < 60 ? `${total}s` : clockText(total);
}

/** Whole seconds as "0:45", "2:05" or "1:02:03". */
export function clockText(total: number): string {
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor((total % 3600) / 60);
  const seconds = twoDigits(total % 60);
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${seconds}` : `${minutes}:${seconds}`;
}
