import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { type CountryCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/min';

/**
 * People are found by digests of their addresses and numbers, never by these themselves. App and server must write them
 * in the same form, or the digests don't meet. A digest can be guessed back: it reaches no log.
 */
export const sha256Hex = (text: string): string => bytesToHex(sha256(utf8ToBytes(text)));

export function normalizeEmail(email: string | null | undefined): string | null {
  const address = email?.trim().toLowerCase() ?? '';
  return address.includes('@') ? address : null;
}

/** A number without a country code belongs to the region of the device. */
export function normalizePhoneE164(number: string | null | undefined, region?: string | null): string | null {
  const country = region && isSupportedCountry(region) ? (region satisfies CountryCode) : undefined;
  const parsed = parsePhoneNumberFromString(number ?? '', country);
  return parsed?.isPossible() ? parsed.number : null;
}

interface Identifiers {
  emails: readonly string[];
  phoneNumbers: readonly string[];
}

export function hashContactIdentifiers(
  { emails, phoneNumbers }: Identifiers,
  region: string | null,
): string[] {
  const known = [
    ...emails.map(normalizeEmail),
    ...phoneNumbers.map((number) => normalizePhoneE164(number, region)),
  ];
  return [...new Set(known.flatMap((identifier) => (identifier ? [sha256Hex(identifier)] : [])))];
}
