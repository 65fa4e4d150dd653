import { daysBetween } from '../../utils/localDay.ts';
import type { BookingRules } from './BookingRules.ts';
import { type GymTime, minutesUntil } from '../gymClock.ts';
import type {
  BlockedReason,
  ClassPayer,
  MemberGymClass,
  MemberGymHoldings,
  MemberGymPass,
} from '../MemberGym.ts';

/** What pays for a class, or why it can't be booked. Open gym time is neither booked nor blocked. */
export type BookingDecision =
  | { canBook: true; paysWith: ClassPayer | null; name: string | null; passId?: string }
  | { canBook: false; blockedReason: BlockedReason | null };

interface Now extends GymTime {
  /** The member's other classes on the day of this one. */
  bookedThatDay?: number;
}

const no = (blockedReason: BlockedReason | null) => ({ canBook: false, blockedReason }) as const;

/** Whether a member may book a class now, or wait for a place. */
export function decideBooking(
  entry: MemberGymClass,
  rules: BookingRules,
  holdings: MemberGymHoldings,
  now: Now,
): BookingDecision {
  if (entry.kind === 'OPEN') return no(null);
  if (entry.cancelled) return no('CANCELLED');
  if (entry.kind === 'COACHING') return no('ASK_STAFF');
  const left = minutesUntil(entry, now);
  if (left <= 0 || left < rules.bookingClosesMin) return no('CLOSED');
  if (daysBetween(now.date, entry.date ?? now.date) > rules.bookingWindowDays) return no('NOT_OPEN_YET');
  if (rules.maxPerDay > 0 && (now.bookedThatDay ?? 0) >= rules.maxPerDay) return no('DAILY_LIMIT');
  const isFull = entry.bookedCount >= entry.capacity;
  if (isFull && rules.waitlistMax > 0 && (entry.waitlistCount ?? 0) >= rules.waitlistMax) {
    return no('WAITLIST_FULL');
  }
  return findPayer(entry, holdings, now.date);
}

/** A membership that covers the class pays first, then the pass that ends first. */
export function findPayer(
  entry: MemberGymClass,
  { usePasses, hadIntro, membership: held, passes }: MemberGymHoldings,
  today: string,
): BookingDecision {
  // Whoever comes for the first time has nothing to pay with yet.
  if (!usePasses || (entry.kind === 'INTRO' && !hadIntro))
    return { canBook: true, paysWith: null, name: null };
  const covers = ({ categories }: { categories?: readonly string[] | null }) =>
    !categories || categories.includes(entry.category ?? '');

  const day = entry.date ?? today;
  const membership = held?.endsOn && day > held.endsOn ? null : held;
  const isCovered = membership != null && covers(membership);
  if (membership && isCovered && membership.good && (membership.unlimited || (membership.left ?? 0) > 0)) {
    return { canBook: true, paysWith: 'MEMBERSHIP', name: membership.name ?? null };
  }
  const [pass] = passes
    .filter((one) => covers(one) && isUsableOn(one, day))
    .toSorted((a, b) => (a.expiresOn ?? '9999').localeCompare(b.expiresOn ?? '9999'));
  if (pass) return { canBook: true, paysWith: 'PASS', name: pass.name, passId: pass.passId };

  if (membership) {
    if (!membership.good) return no('MEMBERSHIP_PAUSED');
    return no(isCovered ? 'LIMIT_REACHED' : 'NOT_COVERED');
  }
  if (passes.length === 0) return no('NO_PASS');
  return no(passes.some(covers) ? 'PASS_ENDED' : 'NOT_COVERED');
}

const isUsableOn = (
  { status, classesTotal, left, startsOn, canStartOn, expiresOn }: MemberGymPass,
  day: string,
) =>
  (status === 'ACTIVE' || status === 'UPCOMING') &&
  (classesTotal == null || (left ?? 0) > 0) &&
  (!startsOn || (canStartOn ?? startsOn) <= day) &&
  (!expiresOn || expiresOn >= day);

/** Whether cancelling a booking now counts as late. Leaving a waitlist never does, nor a class that was moved at short notice. */
export const isLateCancel = (entry: MemberGymClass, { lateCancelHr }: BookingRules, now: GymTime) =>
  entry.myBookingStatus === 'BOOKED' && !entry.isMovedLate && minutesUntil(entry, now) < lateCancelHr * 60;
