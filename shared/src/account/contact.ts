export type IdentifierKind = 'email' | 'phone' | 'username';

/** The kind of a typed identifier. A user name always contains a letter, so digits alone are a phone number. */
export function classifyIdentifier(identifier: string): IdentifierKind {
  const text = identifier.trim();
  if (isEmailAddress(text)) return 'email';
  return /^\+?[\d\s().-]{6,}$/.test(text) ? 'phone' : 'username';
}

export function normalizeIdentifier(identifier: string, kind = classifyIdentifier(identifier)) {
  const text = identifier.trim();
  switch (kind) {
    case 'email':
      return text.toLowerCase();
    case 'phone':
      return toInternationalPhone(text) ?? text;
    case 'username':
      return text;
  }
}

const LONGEST_EMAIL = 254; // the pattern takes the square of a text's length, and a stranger's text may be megabytes long

export const isEmailAddress = (text: string) =>
  text.length <= LONGEST_EMAIL && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim());

/**
 * A typed phone number as "+" and digits, or null if it isn't one. Ten digits without a country code count as a
 * North American number.
 */
export function toInternationalPhone(text: string): string | null {
  const typed = text
    .trim()
    .replace(/^00/, '+')
    .replace(/^(\+[\d\s]+)\(0\)/, '$1'); // "+44 (0)20": the 0 is dialled at home only
  if (!/^\+?[\d\s().-]+$/.test(typed)) return null;
  const digits = typed.replace(/\D/g, '');
  if (typed.startsWith('+')) return /^[1-9]\d{7,14}$/.test(digits) ? `+${digits}` : null;
  if (/^[2-9]\d{9}$/.test(digits)) return `+1${digits}`;
  return /^1[2-9]\d{9}$/.test(digits) ? `+${digits}` : null;
}
