import type { Head } from '../Fact.ts';
import type { Session } from './Week.ts';

/** What each of "days 1, 3 and 5" is called. */
export const dayNamed = (number: number): string => `Day ${number}`;

/** Whether a session is on the day that a head opens. Two heads may be called the same. */
export const isOfDay = (head: Head | undefined, { weekday, head: own }: Session): boolean =>
  !head ||
  (head.weekdays.length > 0
    ? head.weekdays.includes(weekday ?? 0)
    : head.id === own.id ||
      head.numbers?.some((number) => own.name === dayNamed(number)) ||
      (head.name !== '' && head.name === own.name));
