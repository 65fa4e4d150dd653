import type { Reading } from './Reading.ts';

/** Who writes "lbs" once means pounds in the other lines, too. */
export function findOnlyUnit(text: string): Reading['weightUnit'] | undefined {
  const hasPounds = /(?<![a-z])(?:lbs?|pounds?|libras?)\b/i.test(text);
  const hasKilos = /(?<![a-z])(?:kgs?|kilos?)\b/i.test(text);
  if (hasPounds === hasKilos) return undefined;
  return hasPounds ? 'LB' : 'KG';
}
