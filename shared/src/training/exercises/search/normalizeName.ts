import { withoutAccents } from '../../../text/withoutAccents.ts';

/** The light normalisation: stored names and searched texts meet in this form. Empty without latin letters or digits. */
export function normalizeName(name: string): string {
  return withoutAccents(name.toLowerCase())
    .replace(/[^a-z0-9]+/g, ' ')
    .replace(/\b(pull|push|chin|sit)ups?\b/g, '$1 up')
    .trim();
}

/** All names of an exercise as its search row holds them: normalised, distinct, framed and joined by ";". */
export function toSearchNames(names: readonly string[]): string {
  const distinct = new Set(names.map(normalizeName).filter(Boolean));
  return distinct.size > 0 ? `;${[...distinct].join(';')};` : '';
}

export const splitWords = (text: string): string[] => text.split(/\s+/).filter(Boolean);

/** Orders normalised texts. Of a to z, digits and blanks this is also the locale's order, at a fraction of its cost. */
export function compareNormalized(a: string, b: string): number {
  if (a === b) return 0;
  return a < b ? -1 : 1;
}
