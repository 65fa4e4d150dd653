import { type Phrase, phrase } from '../../localization/phrase.ts';
import { formatMinuteClock } from '../../utils/clockTime.ts';
import { addDaysYmd, daysBetween, parseYmd } from '../../utils/localDay.ts';
import type { BookingRules } from './BookingRules.ts';
import { classCount, hourCount, thisPeriod } from '../countWords.ts';
import { dateLabel, dayDateLabel, weekdayLong, weekdayShort } from '../gymLabels.ts';
import { lateCancelCost } from './lateCancelCost.ts';
import type { CancelCost, MemberGymClass, MemberGymHoldings, MemberMembership } from '../MemberGym.ts';
import { weekdayOf } from '../../utils/weekday.ts';

/** A day in a picker of days. */
export function dayChip(day: string, today: string): { weekday: Phrase; day: string; label: Phrase } {
  const ahead = daysBetween(today, day);
  const weekday = weekdayOf(day);
  return {
    weekday: ahead === 0 ? phrase('Today') : weekdayShort(weekday),
    day: String(parseYmd(day).getDate()),
    label:
      ahead === 0
        ? phrase('Today')
        : ahead === 1
          ? phrase('Tomorrow')
          : phrase('{weekday}, {date}', { weekday: weekdayLong(weekday), date: dateLabel(day) }),
  };
}

/** "Tomorrow 7:00 AM". A class without a date is one of today. */
export function classWhen(
  { date, startMinutes }: Pick<MemberGymClass, 'date' | 'startMinutes'>,
  today: string,
): Phrase {
  const time = formatMinuteClock(startMinutes);
  const ahead = date ? daysBetween(today, date) : 0;
  if (!date || ahead === 0) return phrase('Today {time}', { time });
  if (ahead === 1) return phrase('Tomorrow {time}', { time });
  return phrase('{day} {time}', { day: dayDateLabel(date), time });
}

export type MemberClassAction = 'book' | 'waitlist' | 'cancel' | 'leave-waitlist';

/** The one thing that a member can do about a class now. */
export function memberClassAction(entry: MemberGymClass, now: Date): MemberClassAction | null {
  const { cancelled, startsAt, myBookingStatus, myCheckedIn, canBook, bookedCount, capacity } = entry;
  if (cancelled || (startsAt && new Date(startsAt) <= now)) return null;
  if (myBookingStatus === 'BOOKED') return myCheckedIn ? null : 'cancel';
  // A place that has become free while somebody waits goes to whoever is first.
  if (myBookingStatus === 'WAITLISTED') return canBook && bookedCount < capacity ? 'book' : 'leave-waitlist';
  if (!canBook) return null;
  return bookedCount >= capacity ? 'waitlist' : 'book';
}

/** "Bike 7", where a gym calls its places bikes. */
export const placeText = (spotLabel: string | null | undefined, spot: number): Phrase | string => {
  const label = spotLabel?.trim();
  return label ? `${label} ${spot}` : phrase('Place {number}', { number: spot });
};

/** What a class is for the member: a place of theirs first, then the room that is left. */
export function memberClassStatus(entry: MemberGymClass): Phrase {
  const { myBookingStatus, mySpot, spotLabel, myWaitlistPosition, capacity, bookedCount } = entry;
  if (entry.cancelled) return phrase('Cancelled');
  if (entry.myCheckedIn) return phrase('Checked in');
  switch (myBookingStatus) {
    case 'BOOKED':
      return mySpot ? phrase('Booked · {place}', { place: placeText(spotLabel, mySpot) }) : phrase('Booked');
    case 'WAITLISTED':
      if (entry.canBook && bookedCount < capacity) return phrase('A place is free');
      return myWaitlistPosition ? inLine(myWaitlistPosition) : phrase('On the waitlist');
    case 'LATE_CANCEL':
      return phrase('Cancelled late');
    case 'NO_SHOW':
      return phrase('Missed');
    case null:
    case undefined:
  }
  if (entry.kind === 'OPEN') return phrase('Open gym', 'class');
  const free = capacity - bookedCount;
  if (free > 0) return phrase(free === 1 ? '{count} spot left' : '{count} spots left', { count: free });
  const { waitlistCount } = entry;
  return waitlistCount ? phrase('Full · {count} waiting', { count: waitlistCount }) : phrase('Full');
}

function inLine(position: number): Phrase {
  const isTeen = position % 100 >= 11 && position % 100 <= 13;
  const lastDigit = isTeen ? 0 : position % 10;
  if (lastDigit === 1) return phrase('Waitlist · {position}st in line', { position });
  if (lastDigit === 2) return phrase('Waitlist · {position}nd in line', { position });
  if (lastDigit === 3) return phrase('Waitlist · {position}rd in line', { position });
  return phrase('Waitlist · {position}th in line', { position });
}

/** Why a member can't book a class. */
export function blockedWords(
  { blockedReason, date }: Pick<MemberGymClass, 'blockedReason' | 'date'>,
  rules: BookingRules,
  membership?: MemberMembership | null,
): Phrase | null {
  switch (blockedReason) {
    case 'NOT_OPEN_YET':
      return date
        ? phrase('Booking opens {day}', { day: dayDateLabel(addDaysYmd(date, -rules.bookingWindowDays)) })
        : phrase('Booking is not open yet');
    case 'CLOSED':
      return phrase('Booking closed');
    case 'CANCELLED':
      return phrase('Cancelled');
    case 'ASK_STAFF':
      return phrase('Arranged by the gym');
    case 'DAILY_LIMIT':
      return rules.maxPerDay === 1
        ? phrase('One class a day here')
        : phrase('{count} classes a day here', { count: rules.maxPerDay });
    case 'WAITLIST_FULL':
      return phrase('Class and waitlist are full');
    case 'LIMIT_REACHED':
      return membership?.classLimit
        ? phrase('All {classes} used {period}', {
            classes: classCount(membership.classLimit),
            period: thisPeriod(membership.classPeriod),
          })
        : phrase('Your membership classes are used up');
    case 'MEMBERSHIP_PAUSED':
      return phrase('Your membership is not active');
    case 'NOT_COVERED':
      return phrase('Not covered by your plan');
    case 'PASS_ENDED':
      return phrase('Your pass has run out');
    case 'NO_PASS':
      return phrase('Needs a membership or a pass');
    case null:
    case undefined:
  }
  return null;
}

interface BookingOutcome {
  status: string;
  spot?: number | null;
}

/** What is said once a class is booked. */
export function bookedWords(
  entry: Pick<MemberGymClass, 'title' | 'date' | 'startMinutes' | 'spotLabel' | 'myBookingStatus'>,
  { status, spot }: BookingOutcome,
  today: string,
): { title: Phrase; description: Phrase } {
  const about = { title: entry.title, when: classWhen(entry, today) };
  if (status === 'WAITLISTED' && entry.myBookingStatus === 'WAITLISTED') {
    return {
      title: phrase('Somebody else was faster'),
      description: phrase('You are still on the waitlist for {title}.', { title: entry.title }),
    };
  }
  if (status === 'WAITLISTED') {
    return { title: phrase('You are on the waitlist'), description: phrase('{title}, {when}', about) };
  }
  return {
    title: phrase('Booked'),
    description: spot
      ? phrase('{title}, {when} · {place}', { ...about, place: placeText(entry.spotLabel, spot) })
      : phrase('{title}, {when}', about),
  };
}

/** The question before a booking is cancelled late. The server may know a newer price. */
export function lateCancelWarning(
  entry: MemberGymClass,
  rules: BookingRules,
  holdings: MemberGymHoldings | null | undefined,
  cost: CancelCost = lateCancelCost(entry, rules, holdings),
) {
  const start = { title: entry.title, hours: hourCount(rules.lateCancelHr) };
  return {
    title: phrase('Cancel this late?'),
    confirm: phrase('Cancel anyway'),
    keep: phrase('Keep my place'),
    body: costWords(cost, entry, start, rules),
  };
}

function costWords(
  cost: CancelCost,
  entry: MemberGymClass,
  start: { title: string; hours: Phrase },
  rules: BookingRules,
): Phrase {
  switch (cost) {
    case 'CLASS_USED':
      return entry.paysWithName
        ? phrase('{title} starts in under {hours}. It still counts as one of your classes on {name}.', {
            ...start,
            name: entry.paysWithName,
          })
        : phrase('{title} starts in under {hours}. It still counts as one of your classes.', start);
    case 'FEE':
      return phrase(
        '{title} starts in under {hours}. The gym adds a ${fee} late-cancel fee to your account.',
        {
          ...start,
          fee: rules.lateCancelFeeUsd,
        },
      );
    case 'NOTHING':
      return phrase('{title} starts in under {hours}. The gym records it as a late cancel.', start);
  }
}
