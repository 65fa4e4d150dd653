import { namesDish } from '../recipes/namesDish.ts';
import { type Chooser, createChooser, type LearnedChoice } from './learnChoice.ts';
import { openLearned } from '../../understanding/openLearned.ts';
import { type DescribedFood, describeFoods } from './describeFoods.ts';
import type { FoodPlace } from './findFoods.ts';
import type { FoodRole } from './readMarkedFoods.ts';
import { saysPlainly } from './saysPlainly.ts';

export interface NamedFood extends Pick<FoodPlace, 'name' | 'kind'> {
  start: number;
  end: number;
  /** Null where it isn't clear. */
  role: Exclude<FoodRole, 'none'> | null;
  /** From 0 to 1 */
  likely: number;
}

/** Who gets what they must never eat can die of it, and who doesn't get what they wish for asks again. */
const HARM: Readonly<Record<Exclude<FoodRole, 'wished'>, number>> = {
  never: 16,
  notNow: 1,
  mentioned: 1,
  none: 0.2,
};
/** Where one food is surely refused, the words that refuse are hardly about another. */
const BESIDE_REFUSED = 0.4;
const LIKELY = 0.5;
const SURE = 0.9;
/** It tells what somebody can't have, whatever else is said. */
const CELIAC = /^c(?:o?e|é)l[ií]a/i;

interface Guess {
  role: FoodRole | null;
  likely: number;
}

let judge: Chooser<FoodRole> | undefined;

function guess(food: DescribedFood, caution = 1): Guess {
  const { name, features, kind, before, behind, isAllergen } = food;
  const plainly = CELIAC.test(name) ? 'never' : saysPlainly(before, behind, isAllergen);
  if (plainly && kind !== 'misspelt') return { role: plainly, likely: 1 };
  judge ??= createChooser(openLearned<LearnedChoice<FoodRole>>('food-roles'));
  const all = judge(features);
  const of = (role: FoodRole) => all.get(role) ?? 0;
  // Most words that are nearly a food are something else.
  if (kind === 'misspelt' && of('never') + of('notNow') < LIKELY) return { role: 'none', likely: of('none') };
  const harm = Object.entries(HARM).reduce((sum, [role, much]) => sum + much * of(role as FoodRole), 0);
  if (of('wished') > harm * caution) return { role: 'wished', likely: of('wished') };
  const role = (['never', 'notNow', 'mentioned', 'none'] as const).find((one) => of(one) > LIKELY);
  if (role) return { role, likely: of(role) };
  // A dish harms nobody. Its foods may.
  return { role: namesDish(name) ? 'wished' : null, likely: 0 };
}

const isSurelyRefused = ({ role, likely }: Guess) => (role === 'never' || role === 'notNow') && likely > SURE;

/** The foods that a text names, and whether somebody wishes for them. */
export function readFoodRoles(text: string): NamedFood[] {
  const foods = describeFoods(text);
  const caution = foods.some((food) => isSurelyRefused(guess(food))) ? BESIDE_REFUSED : 1;
  return foods.flatMap((food) => {
    const { role, likely } = guess(food, caution);
    const { kind, start, end } = food;
    const name = CELIAC.test(food.name) ? 'gluten' : food.name;
    return role === 'none' ? [] : { name, kind, start, end, role, likely };
  });
}
