import { type Phrase, phrase } from '../localization/phrase.ts';
import { isDueOrder } from '../payments/isDueOrder.ts';
import type { PaymentOrder } from '../payments/PaymentRecords.ts';
import { priceLine } from './practice/coachBillingStatus.ts';
import type { CoachingFormAssignment } from './forms/CoachingForm.ts';

interface Asked {
  orders: readonly PaymentOrder[];
  forms: readonly Pick<CoachingFormAssignment, 'name' | 'status' | 'dueDate'>[];
}

/** What a coach waits for on a client's day: payments first, then questionnaires. */
export const awaitedOfClient = ({ orders, forms }: Asked, day: string): Phrase[] => [
  ...orders
    .filter(isDueOrder)
    .map((order) => phrase('To pay: {price} · {title}', { title: order.title, price: priceLine(order) })),
  ...forms
    .filter(({ status, dueDate }) => status === 'PENDING' && dueDate <= day)
    .map(({ name }) => phrase('To answer: {name}', { name })),
];
