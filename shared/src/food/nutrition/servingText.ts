import { type Phrase, phrase } from '../../localization/phrase.ts';
import { amountPhrase } from './amountPhrase.ts';
import { formatUnitQty } from './formatUnitQty.ts';
import { parseServingCount } from './parseServingCount.ts';

/** An amount as people say it: "150 g", "2 slices", "1 serving". A serving's label tells what one of them is. */
export function servingText(quantity: number, unit: string, servingLabel?: string | null): Phrase {
  if (unit === 'g') return amountPhrase(`${Math.round(quantity)} g`);
  if (unit !== 'serving') return amountPhrase(countUnits(quantity, unit));
  const label = servingLabel?.trim();
  if (!label) {
    const count = formatUnitQty(quantity);
    return phrase(count === '1' ? '{count} serving' : '{count} servings', { count });
  }
  if (quantity === 1) return amountPhrase(label);
  const serving = parseServingCount(label, 1);
  return amountPhrase(
    serving ? countUnits(quantity * serving.count, serving.unit) : `${formatUnitQty(quantity)} × ${label}`,
  );
}

const SHORT = new Set([
  'g',
  'kg',
  'mg',
  'ml',
  'cl',
  'dl',
  'l',
  'oz',
  'fl oz',
  'lb',
  'tbsp',
  'tsp',
  'large',
  'extra large',
  'small',
  'medium',
]);

const PLURALS: [singular: RegExp, plural: string][] = [
  [/leaf$/i, 'leaves'],
  [/loaf$/i, 'loaves'],
  [/half$/i, 'halves'],
  [/(?<=[^aeiou])y$/i, 'ies'],
  [/(?<=ch|sh|s|x)$/i, 'es'],
  [/$/, 's'],
];

function countUnits(quantity: number, unit: string) {
  const count = formatUnitQty(quantity);
  const isSingular = quantity <= 1 || SHORT.has(unit.toLowerCase());
  const [end, plural] = PLURALS.find(([singular]) => singular.test(unit)) ?? ['', ''];
  return `${count} ${isSingular ? unit : unit.replace(end, plural)}`;
}
