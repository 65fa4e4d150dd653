import { plain } from '@corvanta/shared/src/text/plain';
import { readMealWishes } from '../../../food/meal-plans/readMealWishes.ts';
import type { Answer, Dishes, OfferedDish } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import { showDish } from '../answers/eatDish.ts';
import { readMealName } from '../answers/logFood.ts';
import { LIGHT, MOST_KCAL, suggestDishes, toChoice, wishedFoods } from '../answers/suggestDishes.ts';
import { answerDishes } from '../answers/tellFigures.ts';
import { beginsQuestion } from '../understand/readWish.ts';
import { findByPlace } from './findByPlace.ts';
import type { Further } from './Further.ts';
import { isOwnWish, isShort } from './ownWishes.ts';
import type { FollowUp } from './readFollowUp.ts';

const LIKELY = 0.3;
const SURE = 0.6;
/** "Remind me to buy milk" names a food as well. */
const UNHEARD = 0.95;

/** Takes one of the dishes that were offered, or offers others. */
export function goOnWithDishes(dishes: Dishes, further: Further): Answer | null {
  const { asker, own, text, likely, wish, isLatest } = further;
  const isSaid = (...all: FollowUp[]) => likely(...all) > Math.max(LIKELY, likely('-'));
  const isPressed = dishes.shown.find(({ name }) => name.toLowerCase() === own.trim().toLowerCase());
  // "How do I make the first one" is said of a dish, too, as long as nothing else was spoken of.
  const isChosen = isSaid('choose') || (isLatest && likely('choose') > LIKELY);
  const chosen = isPressed ?? (isChosen ? findNamed(dishes, { own, text }) : undefined);
  if (chosen) return showDish(asker, chosen.recipeId, dishes.meal);
  if (likely('others') > LIKELY && wish.kind !== 'dish') return null;
  const isHow = tellsHow(asker, own);
  const tellsMore = isHow || wishedFoods(own, asker.language).length > 0;
  if (isLatest && isSaid('choose') && !tellsMore && readMealName(text) === null) {
    const [only, ...others] = dishes.options;
    if (only)
      return others.length > 0 ? askWhich(asker, dishes) : showDish(asker, only.recipeId, dishes.meal);
  }
  if ((isLatest || wish.kind === 'dish') && isSaid('other', 'undo') && !tellsMore) {
    return suggestDishes(asker, dishes.said, dishes);
  }
  // Whoever can't eat something hasn't to say it again.
  const refused = dishes.said.filter((one) => refuses(asker, one) || OF_THEMSELVES.test(one));
  const isAnew = beginsQuestion(text) || readMealName(text) !== null || RECIPE.test(text);
  if (isAnew && wish.kind !== 'unclear') {
    return wish.kind === 'dish' || wish.kind === 'avoids' ? answerDishes(asker, further, refused) : null;
  }
  const isOwn = isOwnWish(asker, further);
  const isOfDishes =
    likely('change', 'mealPlan', 'detail') > Math.max(isOwn ? SURE : LIKELY, likely('-')) &&
    !(isOwn && /\d/.test(own) && likely('workout') > likely('mealPlan'));
  const isHeard = wish.kind === 'avoids' || isOfDishes || (!isOwn && isShort(own));
  if (isLatest && (wish.kind === 'dish' || (isHeard && (isHow || (tellsMore && likely('-') < UNHEARD))))) {
    // "More protein" than those that were offered
    const isRicher = readMealWishes(own, asker.language).diets.includes('high-protein');
    const { meal, shown, options } = dishes;
    const others = isRicher ? { shown, richerThan: options } : {};
    return suggestDishes(asker, [...dishes.said, own], { meal, ...others });
  }
  return wish.kind === 'dish' ? answerDishes(asker, further, refused) : null;
}

/** "I'll have that" */
const askWhich = ({ t }: Asker, dishes: Dishes): Answer => ({
  text: t('Which one?'),
  cards: [toChoice(t, dishes.options)],
  leaves: [dishes],
});

const refuses = ({ language }: Asker, own: string) => {
  const { avoidFoods, unclear, unknown } = readMealWishes(own, language);
  return avoidFoods.length + unclear.length + unknown.length > 0;
};

/** "I'm vegan" */
const OF_THEMSELVES = /(?<!\p{L})(?:i['’]?m|i am|we['’]?re|soy|somos)(?!\p{L})/iu;
const RECIPE = /\brecipes?\b/i;

/** "Something quicker", "without cheese" */
function tellsHow(asker: Asker, own: string): boolean {
  const { diets, maxMinutes } = readMealWishes(own, asker.language);
  return (
    diets.length > 0 || maxMinutes !== null || LIGHT.test(own) || MOST_KCAL.test(own) || refuses(asker, own)
  );
}

/** "The second", "the one with salmon" */
function findNamed({ options, shown }: Dishes, { own, text }: Pick<Further, 'own' | 'text'>) {
  const said = plain(own)
    .split(/[^a-z]+/)
    .filter((word) => word.length > 3)
    .map((word) => word.replace(/e?s$/, ''));
  const findIn = (dishes: readonly OfferedDish[]) => {
    const named = dishes.filter(({ name }) => said.some((word) => plain(name).includes(word)));
    return named.length === 1 ? named[0] : undefined;
  };
  return findIn(options) ?? findByPlace(text, options) ?? findIn(shown);
}
