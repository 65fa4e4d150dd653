import type { PaymentInterval, PaymentOrder, PaymentRecord } from '../../payments/PaymentRecords.ts';
import type { CoachingPerson } from '../CoachingRecords.ts';

/** What a coach takes for something. It never changes: another amount is another price. */
export interface CoachPrice {
  id: string;
  name: string;
  amountCents: number;
  interval: PaymentInterval;
}

/** What a coach has asked somebody to pay. */
export interface CoachOrder extends PaymentOrder {
  /** Null once they have deleted their account. */
  client: CoachingPerson | null;
}

export interface CoachPayment extends PaymentRecord {
  client: CoachingPerson | null;
}

/** Newest first, as everything below. */
export interface CoachBilling {
  prices: CoachPrice[];
  orders: CoachOrder[];
  payments: CoachPayment[];
}

/** What one client was asked for and has paid, for both sides. */
export interface ClientBilling {
  orders: PaymentOrder[];
  payments: PaymentRecord[];
}

export interface CoachPaymentRequest extends PaymentOrder {
  /** Leads the client to it, and nobody else. */
  url: string;
}
