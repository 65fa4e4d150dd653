import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';
import type { DietaryProfile } from '../nutrition/DietaryProfile.ts';
import { stem } from '../text/foodWords.ts';
import { AVOIDED_FOODS, type AvoidedFood } from './avoidedFoods.table.ts';
import { dietKey } from './dietKey.ts';
import { DIET_REFUSALS } from './dietRefusals.table.ts';
import { contentsOf, contentsOfDish } from './foodContents.ts';
import type { FoodContent } from './foodContents.table.ts';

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

const AVOIDED = new Map<string, AvoidedFood>(Object.entries(AVOIDED_FOODS));
const REFUSALS = new Map<string, readonly FoodContent[]>(
  Object.entries(DIET_REFUSALS).map(([diet, contents]) => [dietKey(diet), contents]),
);

/** Bacon of a turkey is turkey, and a burger of beans is beans. */
const OTHER_KINDS =
  /\b(turkey|chicken|beef|lamb|salmon|fish|vegan|vegetarian|veggie|plant-based|bean|tofu) (bacon|hams?|sausages?|hot dogs?|pepperoni|jerky|meatballs?|burgers?|steaks?|ribs)\b/g;

interface Rule {
  label: Phrase;
  contains: readonly FoodContent[];
  words: RegExp | null;
  /** Its own name, where nothing more is known of it. */
  stem: string | null;
}

const rules = new Map<string, Rule | null>();

/** What belongs to a food, by the word that somebody ticked or typed. Null for what names no food. */
function ruleFor(food: string): Rule | null {
  const known = rules.get(food);
  if (known !== undefined) return known;
  const key = stem(food);
  const content = CONTENTS.find((one) => stem(LABELS[one].source) === key || dietKey(one) === dietKey(food));
  const { contains = [], words } = AVOIDED.get(key) ?? { contains: content && [content] };
  const rule = key
    ? {
        label: phraseFromData(food.trim()),
        contains,
        words: words ? new RegExp(`\\b(?:${words.join('|')})\\b`) : null,
        stem: words || contains.length > 0 ? null : key,
      }
    : null;
  rules.set(food, rule);
  return rule;
}

/** What a dish has that somebody doesn't eat, by the names that they know it by. */
export function refusedIn({ name, madeOf = [], contains }: DishContents, eater: Eater | null): Phrase[] {
  const { diets = [], avoidAllergens = [], avoidFoods = [] } = eater ?? {};
  if (diets.length + avoidAllergens.length + avoidFoods.length === 0) return [];
  const names = [name, ...madeOf];
  const contents = new Set(contains ?? (madeOf.length > 0 ? contentsOf(names) : contentsOfDish(name)));
  const text = names.join(', ').toLowerCase().replace(OTHER_KINDS, '$1');
  const avoided = new Set(avoidAllergens.map(dietKey));
  const refused = new Set(diets.flatMap((diet) => REFUSALS.get(dietKey(diet)) ?? []));
  const found = [
    ...CONTENTS.filter(
      (content) => contents.has(content) && (refused.has(content) || avoided.has(dietKey(content))),
    ).map((content) => LABELS[content]),
    ...avoidFoods.flatMap((food) => {
      const rule = ruleFor(food);
      const isIn =
        rule &&
        (rule.contains.some((content) => contents.has(content)) ||
          rule.words?.test(text) ||
          (rule.stem && names.some((one) => ` ${stem(one)} `.includes(` ${rule.stem} `))));
      return isIn ? rule.label : [];
    }),
  ];
  return [...new Map(found.map((label) => [dietKey(label.source), label])).values()];
}

/** Whether there is anything that somebody doesn't eat. */
export const isPicky = (eater: Eater | null): boolean =>
  refusedIn({ name: '', contains: CONTENTS }, eater).length > 0 ||
  (eater?.avoidFoods ?? []).some((food) => ruleFor(food) !== null);
