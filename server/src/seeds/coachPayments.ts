import { openPaymentAccounts } from '../payments/openPaymentAccounts.ts';
import { openPayments } from '../payments/openPayments.ts';
import type { ServerContext } from '../context.ts';

const DAY_MS = 86_400_000;

const MONTHLY = {
  priceId: 'monthly-coaching',
  name: 'Monthly coaching',
  amountCents: 15_000,
  interval: 'MONTH',
} as const;
const TALK = {
  priceId: 'technique-check',
  name: 'Technique check',
  amountCents: 4000,
  interval: 'ONCE',
} as const;

/** The coach is paid by some, one of whom is late, and has just asked the first one for something. */
export function giveCoachPayments(context: ServerContext, coachId: string, clientIds: readonly string[]) {
  const seller = `coach:${coachId}` as const;
  const accounts = openPaymentAccounts(context);
  accounts.begin(seller);
  accounts.sendForms(seller, 'done');
  const addPrice = context.database.prepare(
    'INSERT INTO coach_prices (price_id, coach_id, name, amount_cents, interval) VALUES (?, ?, ?, ?, ?)',
  );
  for (const { priceId, name, amountCents, interval } of [MONTHLY, TALK]) {
    addPrice.run(priceId, coachId, name, amountCents, interval);
  }

  const ask = (
    payerId: string,
    { priceId, name, ...price }: typeof MONTHLY | typeof TALK,
    daysAgo: number,
  ) => {
    const payments = openPayments({ ...context, now: () => context.now() - daysAgo * DAY_MS });
    const id = `${priceId}-${payerId}`;
    payments.ask({ id, seller, payerId, subject: priceId, title: name, ...price });
    return { id, payments };
  };
  const [first = '', ...others] = clientIds;
  for (const [place, payerId] of others.slice(0, 3).entries()) {
    const { id, payments } = ask(payerId, MONTHLY, 75 - place * 11);
    payments.pay(id, 'paid');
  }
  // A second month is due today, and the card has run out.
  const [, , , latePayer] = others;
  if (latePayer) {
    const monthAgo = new Date(context.now());
    monthAgo.setUTCMonth(monthAgo.getUTCMonth() - 1);
    const { id, payments } = ask(latePayer, MONTHLY, (context.now() - monthAgo.getTime()) / DAY_MS - 0.01);
    const paid = payments.pay(id, 'paid');
    if (paid) openPayments(context).failRenewal(paid);
  }
  ask(first, TALK, 1);
}
