import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { PEOPLE } from '../people.table';

export interface FailedPayment {
  id: string;
  member: string;
  amountCents: number;
  reason: Phrase;
}

const failure = (plan: Phrase, why: Phrase) => phrase('{plan} · {reason}', { plan, reason: why });

/** Charges of a club that didn't go through. */
export function clubFailedPayments(gymId: string): FailedPayment[] {
  const premium = phrase('Premium');
  return [
    { member: PEOPLE.hugo, amountCents: 2499, reason: failure(premium, phrase('Card expired')) },
    { member: PEOPLE.gia, amountCents: 1500, reason: failure(phrase('Basic'), phrase('Insufficient funds')) },
    { member: PEOPLE.sam, amountCents: 2499, reason: failure(premium, phrase('Card declined')) },
    { member: PEOPLE.tara, amountCents: 4900, reason: failure(phrase('Yearly fee'), phrase('Card expired')) },
  ].map((row, index) => ({ id: `${gymId}-fp${index}`, ...row }));
}

export interface ChurnRisk {
  id: string;
  member: string;
  reason: Phrase;
  /** Of 100. */
  riskScore: number;
}

/** Members of a club who may be about to leave. */
export const clubChurnRisk = (gymId: string): ChurnRisk[] =>
  [
    { member: PEOPLE.noah, reason: phrase('No visit in 21 days'), riskScore: 79 },
    { member: PEOPLE.quinn, reason: phrase('Moved down to Basic last month'), riskScore: 66 },
    { member: PEOPLE.wes, reason: phrase('Attendance down 55%'), riskScore: 57 },
    { member: PEOPLE.umar, reason: phrase('Asked how to cancel'), riskScore: 48 },
  ].map((row, index) => ({ id: `${gymId}-c${index}`, ...row }));
