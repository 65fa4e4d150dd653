import type { PassOffer } from '../offers/GymPlans.ts';
import type { MemberBooking, MemberClasses } from '../members/MemberFile.ts';

const MOST_SHOWN = 8;

const isAhead = ({ status, checkedIn, date }: MemberBooking, today: string) =>
  (status === 'BOOKED' || status === 'WAITLISTED') && !checkedIn && (date ?? '') >= today;

const byTime = (one: MemberBooking, other: MemberBooking) =>
  (one.date ?? '').localeCompare(other.date ?? '') || one.startMinutes - other.startMinutes;

/** What a member will come to, soonest first. `today` is the gym's day. */
export const bookedAhead = (bookings: readonly MemberBooking[], today: string) =>
  bookings.filter((booking) => isAhead(booking, today)).toSorted(byTime);

/** All others, latest first. */
export const lastClasses = (bookings: readonly MemberBooking[], today: string, limit = MOST_SHOWN) =>
  bookings
    .filter((booking) => !isAhead(booking, today))
    .toSorted((one, other) => byTime(other, one))
    .slice(0, limit);

/** Whether a file has anything to say about classes. */
export const hasClassParts = (classes: MemberClasses | null | undefined): classes is MemberClasses =>
  Boolean(
    classes &&
    (classes.usePasses || classes.passes.length > 0 || classes.recent.length > 0 || classes.membership),
  );

/** Some passes are for new members only. */
export const offerSelectable = ({ available }: Pick<PassOffer, 'available'>) => available;
