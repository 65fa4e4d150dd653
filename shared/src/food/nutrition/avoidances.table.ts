import type { Big9AllergenEnum } from '../../api/valueSets/big9AllergenEnum.generated.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';

interface Avoidance {
  /** Its English source is what profiles name the food by. */
  label: Phrase;
  /** What nobody who avoids it may get. */
  allergens?: readonly Big9AllergenEnum[];
}

/** Foods that people can say they don't eat. The first label with an allergen is the one that stands for it. */
export const AVOIDANCES: readonly Avoidance[] = [
  { label: phrase('Dairy'), allergens: ['MILK'] },
  { label: phrase('Eggs'), allergens: ['EGGS'] },
  { label: phrase('Fish'), allergens: ['FISH'] },
  { label: phrase('Shellfish'), allergens: ['SHELLFISH'] },
  { label: phrase('Tree nuts'), allergens: ['TREE_NUTS'] },
  { label: phrase('Peanuts'), allergens: ['PEANUTS'] },
  { label: phrase('Wheat'), allergens: ['WHEAT'] },
  { label: phrase('Soy'), allergens: ['SOY'] },
  { label: phrase('Sesame'), allergens: ['SESAME'] },
  { label: phrase('Gluten'), allergens: ['WHEAT'] },
  { label: phrase('Pork') },
  { label: phrase('Beef') },
  { label: phrase('Lamb') },
  { label: phrase('Mushrooms') },
  { label: phrase('Onions') },
  { label: phrase('Garlic') },
  { label: phrase('Tomatoes') },
  { label: phrase('Bell peppers') },
  { label: phrase('Eggplant') },
  { label: phrase('Cilantro') },
  { label: phrase('Coconut') },
  { label: phrase('Beans') },
  { label: phrase('Spicy food') },
  { label: phrase('Alcohol') },
];
