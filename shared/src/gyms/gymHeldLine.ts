import { type Phrase, phrase } from '../localization/phrase.ts';
import { gymClock, isClassOver } from './gymClock.ts';
import { holdingsLine } from './offers/holdingsWords.ts';
import type { MemberGym } from './MemberGym.ts';
import { classWhen } from './classes/memberClassWords.ts';

/** What a member has at a gym: the next class, or else what is left to book with. */
export function gymHeldLine(
  {
    demoMode,
    upcomingClasses,
    passes,
    crowd,
  }: Pick<MemberGym, 'demoMode' | 'upcomingClasses' | 'passes' | 'crowd'>,
  now = new Date(),
): Phrase | null {
  if (demoMode || !upcomingClasses) return null;
  const time = gymClock(crowd, now);
  const next = upcomingClasses.find((entry) => !isClassOver(entry, time));
  if (!next) return holdingsLine(passes);
  const when = classWhen(next, time.date);
  return next.myBookingStatus === 'WAITLISTED'
    ? phrase('Waitlist · {when}', { when })
    : phrase('Booked · {when}', { when });
}
