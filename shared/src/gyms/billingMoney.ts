import { type Phrase, phrase } from '../localization/phrase.ts';

const MOST_CENTS = 99_999_999;

/** Cents of an amount that somebody types, such as "12", "12.5" or "12.05". Null for anything else. */
export function parseBillingAmount(typed: string): number | null {
  const [, dollars, fraction = ''] = /^(\d+)(?:\.(\d{1,2}))?$/.exec(typed.trim()) ?? [];
  if (dollars === undefined) return null;
  const cents = Number(dollars) * 100 + Number(fraction.padEnd(2, '0'));
  return cents <= MOST_CENTS ? cents : null;
}

/** An amount that was or will be paid. It has none until the payment is settled. */
export const billingMoney = (cents: number | null | undefined, currency = 'usd'): Phrase | string =>
  cents == null
    ? phrase('Pending settlement')
    : (cents / 100).toLocaleString('en-US', { style: 'currency', currency: currency.toUpperCase() });
