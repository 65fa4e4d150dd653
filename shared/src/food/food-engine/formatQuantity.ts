import { type Phrase, phrase } from '../../localization/phrase.ts';
import { formatUnitQty } from '../nutrition/formatUnitQty.ts';
import type { Quantity } from './types.ts';

/** An amount as people read it: "2 slices", "1.5 cups", "30 g". A piece is just its number. */
export function formatQuantity({ amount, unit }: Quantity): Phrase {
  // Nobody weighs half a gram of rice.
  const isFine = amount < 10 || (unit !== 'g' && unit !== 'ml');
  const count = formatUnitQty(isFine ? amount : Math.round(amount));
  const isOne = amount <= 1;
  switch (unit) {
    case 'g':
      return phrase('{count} g', { count });
    case 'ml':
      return phrase('{count} ml', { count });
    case 'oz':
      return phrase('{count} oz', { count });
    case 'fl-oz':
      return phrase('{count} fl oz', { count });
    case 'tbsp':
      return phrase('{count} tbsp', { count });
    case 'tsp':
      return phrase('{count} tsp', { count });
    case 'piece':
      return phrase('{count}', { count });
    case 'cup':
      return isOne ? phrase('{count} cup', { count }) : phrase('{count} cups', { count });
    case 'slice':
      return isOne ? phrase('{count} slice', { count }) : phrase('{count} slices', { count });
    case 'serving':
      return isOne ? phrase('{count} serving', { count }) : phrase('{count} servings', { count });
  }
}
