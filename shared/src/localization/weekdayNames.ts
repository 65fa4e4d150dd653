import { phrase } from './phrase.ts';

/** By the number of the weekday, counted from Sunday. */
export const DAY_NAMES = [
  phrase('Sunday'),
  phrase('Monday'),
  phrase('Tuesday'),
  phrase('Wednesday'),
  phrase('Thursday'),
  phrase('Friday'),
  phrase('Saturday'),
] as const;

export const DAY_LABELS = [
  phrase('Sun'),
  phrase('Mon'),
  phrase('Tue'),
  phrase('Wed'),
  phrase('Thu'),
  phrase('Fri'),
  phrase('Sat'),
] as const;

/** Where seven of them stand side by side. */
export const DAY_LETTERS = [
  phrase('S', 'Sunday'),
  phrase('M', 'Monday'),
  phrase('T', 'Tuesday'),
  phrase('W', 'Wednesday'),
  phrase('T', 'Thursday'),
  phrase('F', 'Friday'),
  phrase('S', 'Saturday'),
] as const;

/** What happens on each of them. */
export const EVERY_DAY_NAMES = [
  phrase('Sundays'),
  phrase('Mondays'),
  phrase('Tuesdays'),
  phrase('Wednesdays'),
  phrase('Thursdays'),
  phrase('Fridays'),
  phrase('Saturdays'),
] as const;
