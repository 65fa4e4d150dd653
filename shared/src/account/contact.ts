import { HOME_NUMBERS } from './homeNumbers.table.ts';

export type IdentifierKind = 'email' | 'phone' | 'username';

/** The kind of a typed identifier. A user name always contains a letter, so digits alone are a phone number. */
export function classifyIdentifier(identifier: string): IdentifierKind {
  const text = identifier.trim();
  if (isEmailAddress(text)) return 'email';
  return /^\+?[\d\s().-]{6,}$/.test(text) ? 'phone' : 'username';
}

export function normalizeIdentifier(
  identifier: string,
  kind = classifyIdentifier(identifier),
  region?: string | null,
) {
  const text = identifier.trim();
  switch (kind) {
    case 'email':
      return text.toLowerCase();
    case 'phone':
      return toInternationalPhone(text, region) ?? text;
    case 'username':
      return text;
  }
}

const LONGEST_EMAIL = 254; // the pattern takes the square of a text's length, and a stranger's text may be megabytes long

export const isEmailAddress = (text: string) =>
  text.length <= LONGEST_EMAIL && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim());

/**
 * A typed phone number as "+" and digits, or null if it isn't one. Without a country code it belongs to the region in which
 * it is typed, such as "MX". Where that isn't known, ten digits count as a North American number.
 */
export function toInternationalPhone(text: string, region?: string | null): string | null {
  const typed = text
    .trim()
    .replace(/^00/, '+')
    .replace(/^(\+[\d\s]+)\(0\)/, '$1'); // "+44 (0)20": the 0 is dialled at home only
  if (!/^\+?[\d\s().-]+$/.test(typed)) return null;
  const digits = typed.replace(/\D/g, '');
  if (typed.startsWith('+')) return isWholeNumber(digits) ? `+${digits}` : null;
  const home = region ? HOMES.get(region) : undefined;
  if (home) {
    const { code, prefix } = home;
    // Brazil's own numbers have up to eleven digits, and one of its area codes is 55, too.
    const longest = code === '55' ? 11 : 10;
    const isWhole = digits.length > longest && digits.startsWith(code); // only the "+" is missing
    const own = digits.startsWith(prefix) ? digits.slice(prefix.length) : digits;
    const whole = isWhole ? digits : `${code}${own}`;
    return isWholeNumber(whole) ? `+${whole}` : null;
  }
  if (/^[2-9]\d{9}$/.test(digits)) return `+1${digits}`;
  return /^1[2-9]\d{9}$/.test(digits) ? `+${digits}` : null;
}

const isWholeNumber = (digits: string) => /^[1-9]\d{7,14}$/.test(digits);

const HOMES = new Map(
  Object.entries(HOME_NUMBERS).flatMap(([prefix, regions]) =>
    regions
      .trim()
      .split(/\s+/)
      .map((one) => [one.slice(0, 2), { code: one.slice(2), prefix }] as const),
  ),
);
