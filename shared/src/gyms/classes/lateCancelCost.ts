import type { BookingRules } from './BookingRules.ts';
import type { CancelCost, MemberGymClass, MemberGymHoldings } from '../MemberGym.ts';

type PaidClass = Pick<MemberGymClass, 'paysWith' | 'paysWithName'>;

/** What it costs to cancel a class late. The server charges it, and members read it before. */
export function lateCancelCost(
  entry: PaidClass,
  { forfeitClass, lateCancelFeeUsd }: Pick<BookingRules, 'forfeitClass' | 'lateCancelFeeUsd'>,
  holdings: MemberGymHoldings | null | undefined,
): CancelCost {
  if (forfeitClass && isCounted(entry, holdings)) return 'CLASS_USED';
  return lateCancelFeeUsd > 0 ? 'FEE' : 'NOTHING';
}

/** Only what has a number of classes can lose one. */
function isCounted({ paysWith, paysWithName }: PaidClass, holdings: MemberGymHoldings | null | undefined) {
  if (paysWith === 'MEMBERSHIP') return holdings?.membership?.unlimited === false;
  const pass = paysWith === 'PASS' && holdings?.passes.find(({ name }) => name === paysWithName);
  return Boolean(pass && pass.classesTotal != null);
}
