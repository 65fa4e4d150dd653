/** How often something is paid. */
export type PaymentInterval = 'MONTH' | 'YEAR' | 'ONCE';

/** All that the card processor tells of a payment. It may check one for days. */
export type PaymentState = 'pending' | 'failed' | 'paid';

/** What somebody is asked to pay, pays again and again, or has paid. */
export interface PaymentOrder {
  id: string;
  kind: 'SUBSCRIPTION' | 'PAYMENT';
  title: string;
  amountCents: number;
  interval: PaymentInterval;
  /**
   * PENDING waits for the first payment, and INCOMPLETE for another one after that has failed. PAST_DUE is a subscription
   * whose last payment failed. WITHDRAWN was taken back before it was paid.
   */
  status: 'PENDING' | 'INCOMPLETE' | 'PAID' | 'ACTIVE' | 'PAST_DUE' | 'CANCELLED' | 'WITHDRAWN';
  /** How the newest payment stands. Null before the first one. */
  payment: PaymentState | null;
  createdAt: string;
  paidAt: string | null;
  currentPeriodEnd: string | null;
  cancelAtPeriodEnd: boolean;
  /** Whoever sells it has ended it: its payer can't keep it after all. */
  endedBySeller?: boolean;
  /** Its payer had ended it before the seller did. */
  endedByPayer?: boolean;
  /** Nothing is charged meanwhile. Its days are given once it is over. An open end is null. */
  pause?: { from: string; until: string | null } | null;
  /** The day from which renewals are counted, where it isn't that of the first payment. */
  countedFrom?: string;
}

/** One payment, or one that was given back. */
export interface PaymentRecord {
  id: string;
  orderId: string;
  kind: 'PAYMENT' | 'INVOICE';
  title: string;
  status: PaymentState;
  amountCents: number;
  refundedCents: number;
  createdAt: string;
}

/** The account at the card processor into which somebody is paid. */
export interface PaymentAccount {
  /** Whether payments can be set up on this server at all. */
  configured: boolean;
  status: 'NOT_CONNECTED' | 'PENDING' | 'RESTRICTED' | 'ENABLED' | 'DISCONNECTED';
  stripeAccountId: string | null;
  /** The processor's forms are finished. */
  detailsSubmitted: boolean;
  /** What the processor still wants to know. */
  requirements: string[];
  disabledReason: string | null;
  feeAcceptanceRequired: boolean;
  /** What Corvanta keeps of each payment, in hundredths of a percent. */
  platformFeeBasisPoints: number;
  ready: boolean;
}

/** A page of the card processor, made for one visit. */
export interface HostedPage {
  url: string;
}
