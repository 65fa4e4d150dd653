import { type Phrase, phrase } from '../../localization/phrase.ts';
import { classCount, dayCount, thisPeriod } from '../countWords.ts';
import { dateLabel } from '../gymLabels.ts';
import type { MemberGymHoldings, MemberGymPass, MemberMembership } from '../MemberGym.ts';

/** What is left of a membership, and until when. */
export function membershipLine(membership: MemberMembership): Phrase {
  if (!membership.good) return phrase('Not active');
  const line = leftLine(membership);
  const { endsOn } = membership;
  return endsOn ? phrase('{line} · until {date}', { line, date: dateLabel(endsOn) }) : line;
}

function leftLine({ unlimited, classLimit, classPeriod, left }: MemberMembership): Phrase {
  if (unlimited || !classLimit) return phrase('Unlimited classes');
  const of = { classes: classCount(classLimit), period: thisPeriod(classPeriod) };
  return left === 1
    ? phrase('1 of {classes} left {period}', of)
    : phrase('{left} of {classes} left {period}', { ...of, left: left ?? 0 });
}

/** Until when a pass can be used, or why it can't. */
export function passExpiryLine({ status, startsOn, expiresOn, validDays }: MemberGymPass): Phrase {
  switch (status) {
    case 'VOID':
      return phrase('Taken back by the gym');
    case 'USED':
      return phrase('Used up');
    case 'EXPIRED':
      return expiresOn ? phrase('Expired {date}', { date: dateLabel(expiresOn) }) : phrase('Expired');
    case 'UPCOMING':
      if (startsOn) return phrase('Starts {date}', { date: dateLabel(startsOn) });
      break;
    case 'ACTIVE':
  }
  if (expiresOn) return phrase('Use by {date}', { date: dateLabel(expiresOn) });
  return validDays
    ? phrase('{days} from your first class', { days: dayCount(validDays) })
    : phrase('No expiry');
}

/** With what a member can still book. Null where classes aren't paid for one by one. */
export function holdingsLine(holdings: MemberGymHoldings | null | undefined): Phrase | null {
  if (!holdings?.usePasses) return null;
  const { membership, passes } = holdings;
  const live = passes.filter(({ status }) => status === 'ACTIVE');
  const counting = membership?.good ? membership : null;
  if (counting?.unlimited || live.some(({ classesTotal }) => classesTotal == null)) {
    return phrase('Unlimited classes');
  }
  const onPasses = live.reduce((sum, { left }) => sum + (left ?? 0), 0);
  if (counting) {
    const { left = 0, classPeriod } = counting;
    const period = thisPeriod(classPeriod);
    const inPeriod =
      left === 1
        ? phrase('1 class left {period}', { period })
        : phrase('{classes} left {period}', { classes: classCount(left ?? 0), period });
    return onPasses > 0
      ? phrase('{left}, {count} more on passes', { left: inPeriod, count: onPasses })
      : inPeriod;
  }
  if (onPasses === 1) return phrase('1 class left');
  if (onPasses > 0) return phrase('{classes} left', { classes: classCount(onPasses) });
  if (membership) return phrase('Membership not active');
  return passes.length > 0 ? phrase('No classes left to book') : phrase('No pass yet');
}
