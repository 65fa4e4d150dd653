import type { BookingRules } from './BookingRules.ts';

/** So far ahead a gym may let people book. */
export const MOST_DAYS_AHEAD = 30;

const FEWEST_SHOWN = 14;

/** How many days of classes members see, beginning with today: as many as they may book. */
export const daysShown = ({ bookingWindowDays }: Pick<BookingRules, 'bookingWindowDays'>) =>
  Math.max(FEWEST_SHOWN, bookingWindowDays + 1);
