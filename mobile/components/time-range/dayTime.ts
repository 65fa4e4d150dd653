import { daysBetween, toLocalYmd } from '@corvanta/shared/src/utils/localDay';

/** Moves an instant by some calendar days and keeps its time of day. A day isn't always 24 hours long. */
export function shiftDay(instant: Date, days: number): Date {
  const shifted = new Date(instant);
  shifted.setDate(shifted.getDate() + days);
  return shifted;
}

export function withTimeOfDay(instant: Date, hours: number, minutes: number): Date {
  const changed = new Date(instant);
  changed.setHours(hours, minutes, 0, 0);
  return changed;
}

/** How many midnights lie between two instants in the local calendar. */
export const calendarDaysBetween = (from: Date, to: Date) => daysBetween(toLocalYmd(from), toLocalYmd(to));
