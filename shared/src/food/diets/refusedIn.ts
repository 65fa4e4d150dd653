import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';
import type { DietaryProfile } from '../nutrition/DietaryProfile.ts';
import { dietKey } from './dietKey.ts';
import { DIET_REFUSALS } from './dietRefusals.table.ts';
import { contentsOfDish } from './foodContents.ts';
import type { FoodContent } from './foodContents.table.ts';
import { foodKey, readAvoidedFoods } from './readAvoidedFoods.ts';

/** What is known of a food that not everybody eats. */
export interface DishContents {
  name: string;
  /** Its ingredients, as far as they are told. */
  madeOf?: readonly string[];
  /** Read from the names when nobody says. */
  contains?: readonly FoodContent[];
}

export type Eater = Pick<DietaryProfile, 'diets' | 'avoidAllergens' | 'avoidFoods'>;

/** As people name it when they say what they avoid. */
const LABELS: Record<FoodContent, Phrase> = {
  MILK: phrase('Dairy'),
  EGGS: phrase('Eggs'),
  FISH: phrase('Fish'),
  SHELLFISH: phrase('Shellfish'),
  TREE_NUTS: phrase('Tree nuts'),
  PEANUTS: phrase('Peanuts'),
  WHEAT: phrase('Wheat'),
  SOY: phrase('Soy'),
  SESAME: phrase('Sesame'),
  GLUTEN: phrase('Gluten'),
  RED_MEAT: phrase('Meat'),
  POULTRY: phrase('Meat'),
  HONEY: phrase('Honey'),
  OLIVE_OIL: phrase('Olive oil'),
  GRAIN: phrase('Grains'),
  LEGUME: phrase('Beans'),
  SUGAR: phrase('Sugar'),
};
const CONTENTS = Object.keys(LABELS) as FoodContent[];

const REFUSALS = new Map<string, readonly FoodContent[]>(
  Object.entries(DIET_REFUSALS).map(([diet, contents]) => [dietKey(diet), contents]),
);

/** Bacon of a turkey is turkey, and a burger of beans is beans. */
const OTHER_KINDS =
  /\b(turkey|chicken|beef|lamb|salmon|fish|vegan|vegetarian|veggie|plant-based|bean|tofu|tempeh|soy|seitan|impossible|beyond) (bacon|hams?|sausages?|hot dogs?|kielbasa|bologna|pepperoni|jerky|meatballs?|burgers?|steaks?|ribs)\b/g;

/** "Wheat crackers, low salt" suit whoever avoids salt better than all others. */
const HARDLY_ANY = /(?<!\p{L})(?:low|lower|less|reduced|no|without|sin|menos|baj[oa]s? en) \p{L}+/giu;

/** What a dish has that somebody doesn't eat, by the names that they know it by. */
export function refusedIn({ name, madeOf = [], contains }: DishContents, eater: Eater | null): Phrase[] {
  const { diets = [], avoidAllergens = [], avoidFoods = [] } = eater ?? {};
  if (diets.length + avoidAllergens.length + avoidFoods.length === 0) return [];
  const names = [name, ...madeOf];
  const contents = new Set(contains ?? contentsOfDish(name, madeOf));
  const text = names.join(', ').toLowerCase().replace(OTHER_KINDS, '$1');
  let known: string[] | undefined;
  const keys = () => (known ??= names.map((one) => foodKey(one.replace(HARDLY_ANY, ''))));
  const avoided = new Set(avoidAllergens.map(dietKey));
  const refused = new Set(diets.flatMap((diet) => REFUSALS.get(dietKey(diet)) ?? []));
  const found = [
    ...CONTENTS.filter(
      (content) => contents.has(content) && (refused.has(content) || avoided.has(dietKey(content))),
    ).map((content) => LABELS[content]),
    ...avoidFoods.flatMap(readAvoidedFoods).flatMap((rule) => {
      const isIn =
        rule.contains.some((content) => contents.has(content)) ||
        rule.words?.test(text) ||
        keys().some((one) => rule.names.includes(one)) ||
        rule.keys.some((key) => keys().some((one) => ` ${one} `.includes(` ${key} `)));
      return isIn ? phraseFromData(rule.label) : [];
    }),
  ];
  return [...new Map(found.map((label) => [dietKey(label.source), label])).values()];
}

/** Whether there is anything that somebody doesn't eat. */
export const isPicky = (eater: Eater | null): boolean =>
  refusedIn({ name: '', contains: CONTENTS }, eater).length > 0 ||
  (eater?.avoidFoods ?? []).some((food) => readAvoidedFoods(food).length > 0);
