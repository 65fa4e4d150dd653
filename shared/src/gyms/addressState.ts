import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';
import { SHORTEST_GYM_ADDRESS } from './gymAddress.ts';
import type { OrgSlugCheck } from './OrgDetail.ts';

/** What is known of a public address while somebody types it. */
export type AddressState =
  | { status: 'idle' }
  | { status: 'checking' | 'free' | 'failed'; slug: string }
  | { status: 'taken'; slug: string; reason: Phrase };

export const isLongEnough = (slug: string) => slug.length >= SHORTEST_GYM_ADDRESS;

export const ADDRESS_TOO_SHORT = phrase('The public address needs at least 3 letters or numbers.');

export const slugStateFrom = ({ isFree, reason }: OrgSlugCheck, slug: string): AddressState =>
  isFree
    ? { status: 'free', slug }
    : {
        status: 'taken',
        slug,
        reason: reason ? phraseFromData(reason) : phrase('Another gym has this address.'),
      };

/** The line below the field. `toAddress` gives the whole address of the gym's page. */
export function slugLine(state: AddressState, toAddress: (slug: string) => string, current?: string): Phrase {
  switch (state.status) {
    case 'idle':
      return phrase('At least 3 letters or numbers, held for your public page.');
    case 'checking':
      return phrase('Checking {address}', { address: toAddress(state.slug) });
    case 'free':
      return state.slug === current
        ? phrase('{address} is yours, held for your public page.', { address: toAddress(state.slug) })
        : phrase('{address} is free, held for your public page.', { address: toAddress(state.slug) });
    case 'taken':
      return state.reason;
    case 'failed':
      return phrase('Couldn’t check that address right now. It’s checked again when you save.');
  }
}

/** Why an address can't be had. One that is still being checked, or couldn't be, may be tried. */
export const takenReason = (state: AddressState, slug: string): Phrase | undefined =>
  state.status === 'taken' && state.slug === slug ? state.reason : undefined;
