import type { PaymentInterval } from '@corvanta/shared/src/payments/PaymentRecords';

/** When a subscription is next paid after a moment: on the day from which it counts, or the last one of a shorter month. */
export function renewalAfter(
  countedFrom: string,
  interval: Exclude<PaymentInterval, 'ONCE'>,
  after: number,
): string {
  const first = new Date(countedFrom);
  const step = interval === 'YEAR' ? 12 : 1;
  for (let months = 0; ; months += step) {
    const next = new Date(first);
    next.setUTCMonth(first.getUTCMonth() + months);
    if (next.getUTCDate() !== first.getUTCDate()) next.setUTCDate(0);
    if (next.getTime() > after) return next.toISOString();
  }
}
