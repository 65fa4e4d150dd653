import type { VideoCue } from './VideoCue.ts';

/** Minutes and seconds with a tenth, such as "1:05.3". */
export function cueTime(seconds: number): string {
  if (!Number.isFinite(seconds)) return '-';
  const tenths = Math.round(seconds * 10);
  return `${Math.floor(tenths / 600)}:${((tenths % 600) / 10).toFixed(1).padStart(4, '0')}`;
}

export const restSeconds = ({ endSeconds, restEndSeconds }: VideoCue) =>
  Math.round(restEndSeconds - endSeconds);
