import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { GymPlans } from './GymPlans.ts';
import { readPrice } from '../members/memberDraft.ts';
import { offerTerms, passOfferTerms } from './offerWords.ts';

/** In cents. Card processors take no less. */
export const LOWEST_PRICE = 50;
export const HIGHEST_PRICE = 9_999_999;

export const isPrice = (value: unknown): value is number =>
  Number.isSafeInteger(value) && Number(value) >= LOWEST_PRICE && Number(value) <= HIGHEST_PRICE;

/** A membership or a pass, as its gym sets its price. */
export interface PricedPlan {
  planId: string;
  name: string;
  terms: Phrase;
  priceCents: number | null;
  /** How often it is paid. 0 for once. */
  priceMonths: number;
}

export const toPricedPlans = ({ plans, passes, restart }: GymPlans): PricedPlan[] => [
  ...plans.map(({ planId, name, classLimit, classPeriod }) => {
    const option = restart.find((one) => one.planId === planId)?.options[0];
    const terms = offerTerms({
      kind: 'MEMBERSHIP',
      classes: classLimit ?? null,
      classPeriod: classPeriod ?? null,
    });
    return {
      planId,
      name,
      terms,
      priceCents: option?.priceCents ?? null,
      priceMonths: option?.priceMonths || 1,
    };
  }),
  ...passes.map((pass) => ({
    planId: pass.planId,
    name: pass.name,
    terms: passOfferTerms(pass),
    priceCents: pass.priceCents ?? null,
    priceMonths: 0,
  })),
];

/** What keeps a typed price from being saved. None at all is fine: it is given out at the desk then. */
export function priceBlocker(typed: string): Phrase | null {
  const cents = readPrice(typed);
  if (cents === undefined) return phrase('Type the price in dollars, like 15 or 15.50.');
  if (cents === null || isPrice(cents)) return null;
  return cents < LOWEST_PRICE ? phrase('Cards are charged $0.50 or more.') : phrase('That is too much.');
}
