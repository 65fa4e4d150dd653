import { isEmailAddress, toInternationalPhone } from '@corvanta/shared/src/account/contact';
import { badInput, readText } from '../api/input.ts';
import type { AccountKey } from './accounts.ts';

/** An e-mail address or phone number in the one form in which it is stored. */
export type Contact = AccountKey & { column: 'email' | 'phone' };

export function readEmail(body: Record<string, unknown>): Contact {
  const email = readText(body, 'email').trim().toLowerCase();
  if (!isEmailAddress(email)) throw badInput('email', 'is no e-mail address');
  return { column: 'email', value: email };
}

export function readPhone(body: Record<string, unknown>): Contact {
  const phone = toInternationalPhone(readText(body, 'phone'));
  if (!phone) throw badInput('phone', 'is no phone number; begin with "+" and the country code');
  return { column: 'phone', value: phone };
}

/** For operations that serve both: a phone number wins. */
export const readContact = (body: Record<string, unknown>) =>
  body.phone ? readPhone(body) : readEmail(body);
