import type { GymMembershipStatusEnum } from '../../api/valueSets/gymMembershipStatusEnum.generated.ts';

export interface GymPayment {
  paymentId: string;
  title: string;
  /** Null until it is settled. */
  amountCents: number | null;
  currency?: string;
  status: 'PAID' | 'PENDING' | 'FAILED' | 'REFUNDED';
  /** ISO 8601 text. */
  createdAt: string;
}

/** A fee for a class that a member has dropped. */
export interface GymDue {
  dueId: string;
  /** Of the class. */
  title: string;
  status: 'LATE_CANCEL' | 'NO_SHOW';
  amountCents: number;
  currency?: string;
  dueOn: string;
}

export interface BilledMembership {
  planId?: string | null;
  name: string;
  status: GymMembershipStatusEnum;
  priceCents?: number | null;
  priceMonths?: number | null;
  /** The next charge. Null for what isn't charged by itself. */
  renewsOn?: string | null;
  /** It is paid until then, and isn't charged again. */
  endsOn?: string | null;
  /** The plan that begins with the next charge. */
  next?: { planId?: string; name: string; priceCents: number; priceMonths: number } | null;
  /** When a break is over, if anybody knows it. */
  frozenUntil?: string | null;
  /** What the card processor couldn't charge, and is still owed. */
  failedCents?: number | null;
}

/** What a gym charges the signed-in member. */
export interface MyGymBilling {
  membership: BilledMembership | null;
  due: GymDue[];
  payments: GymPayment[];
  /** The gym takes payments through the card processor. */
  canPay: boolean;
}

/** The server knows the price. With the same id the same page comes again. */
export type GymCheckoutBody = { requestId: string } & ({ planId: string } | { dueIds: readonly string[] });

/** A page of the card processor. */
export interface HostedPage {
  url: string;
}

/** The payments of a gym, as those see it who run it. */
export interface GymBilling {
  status: 'NOT_CONNECTED' | 'PENDING' | 'READY';
  /** What the card processor still asks for. */
  requirements: string[];
  /** Since the first of the month. */
  paidCents: number;
  dueCents: number;
  currency: string;
  pastDueCount: number;
  payments: MemberPayment[];
  /** Whose fees these are. Whoever owes most stands first. */
  owing: OwingMember[];
}

export interface MemberPayment extends GymPayment {
  memberName: string;
}

export interface OwingMember {
  memberId: string;
  name: string;
  amountCents: number;
  fees: GymDue[];
}
