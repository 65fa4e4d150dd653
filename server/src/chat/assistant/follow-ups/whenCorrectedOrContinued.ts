import { readToldMeal } from '../../../food/foods/readMeal.ts';
import type { Answer, Thread } from '../Answer.ts';
import { tellElsewhere } from '../answers/answerWish.ts';
import { ALL } from '../answers/changeMeal.ts';
import { askAgain } from '../answers/logFood.ts';
import { makeWorkout } from '../answers/suggestTraining.ts';
import type { Step, Turn } from '../Turn.ts';
import { askFurther } from './askFurther.ts';
import { correctEntry } from './correctEntry.ts';
import { type Further, readSaid } from './Further.ts';
import { goOnWithExercise } from './goOnWithExercise.ts';
import { goOnWithTraining } from './goOnWithTraining.ts';
import { goOnWithPlan } from './goOnWithPlan.ts';
import { goOnWithWeightGoal } from './goOnWithWeightGoal.ts';
import { goOnWithWorkout } from './goOnWithWorkout.ts';
import { goOnWithDish } from './goOnWithDish.ts';
import { goOnWithDishes } from './goOnWithDishes.ts';
import { goOnWithFigures } from './goOnWithFigures.ts';
import { goOnWithMeal } from './goOnWithMeal.ts';

const LIKELY = 0.4;

/** "I ran 5k!", and then "in 28 minutes" */
const ONLY_TIME =
  /^(?:(?:in|it|was|took|me|just|like|about|around|under|for|en|fueron|como|unos|por|menos de|me tard[eé]|hice) )*(?:(?:half )?an hour|(?:una|media) hora|\d+(?::\d\d|(?:[.,]\d+)? ?(?:min\w*|h|hrs?|hours?|horas?)))\W*$/i;

/** "No, that was yesterday", "make it shorter", "and last month?": said of what was logged, made, offered or told before. */
export const whenCorrectedOrContinued: Step = (turn) => {
  const { asker, asked, open, wish } = turn;
  if (wish.kind === 'care' && wish.about !== 'pain') return null;
  if (asked?.about !== 'meal' || asked.isRepeated) return goOn(turn);
  // "With oat milk" is said of the latte whose meal was just asked for, and not of the sandwich before it.
  const others = open.filter(({ about }) => about !== 'logged' && about !== 'entry');
  const answer = goOn({ ...turn, open: others });
  return answer?.leaves ? askAgain(asker, asked, answer) : answer;
};

/** The latest that it can be said of. Null for a wish of its own. */
function goOn(turn: Turn): Answer | null {
  const { asker, own, text, wish, likely, open } = turn;
  const [latest] = open;
  if (latest?.about === 'unclear' && latest.isTrained && ONLY_TIME.test(own.trim()))
    return tellElsewhere(asker, 'recorder');
  // "Delete it all" is said of the meal, though the last word on it wasn't understood.
  const isOfNothing =
    latest?.about === 'unclear' &&
    (latest.isTalk || !ALL.test(text)) &&
    readToldMeal(own, asker.language).share === 0;
  // "I stretched", which nothing was logged for, and then "no, undo": the water before it stays.
  if (isOfNothing && likely('undo') > Math.max(LIKELY, likely('-'), likely('others')))
    return { text: asker.t('I logged nothing just now, so nothing has changed.') };
  const exercise = latest?.about === 'exercise' && { exercise: latest.name };
  const further = { ...turn, ...exercise, isLatest: true };
  const ofExercise = latest?.about === 'exercise' ? goOnWithExercise(latest, further) : null;
  if (ofExercise) return ofExercise;
  const pain = latest?.about === 'pain' ? latest.said : null;
  const isOther = readSaid(further)('other') && likely('other') > likely('change');
  // "My knee hurts", and then "so what can I do instead?": what doesn't strain it.
  if (pain && (isOther || wish.kind === 'training')) return makeWorkout(asker, pain);
  const known = open.filter(({ about }) => !['unclear', 'exercise', 'pain'].includes(about));
  for (const [place, thread] of known.entries()) {
    // "Lunges hurt my knee, swap them" is said of a workout.
    if (wish.kind === 'care' && thread.about !== 'workout') continue;
    // "My knee hurts", and then "make it easier": what strains it goes as well.
    const all = pain && thread.about === 'workout' ? `${own}. ${pain}` : own;
    const answer = goOnWith(thread, { ...further, own: all, isLatest: place === 0 });
    if (answer) return answer;
  }
  // "Give me a leg workout" is a wish of its own, and the knee hurts all the same.
  return pain && wish.kind === 'workout' ? makeWorkout(asker, `${pain}. ${own}`) : null;
}

function goOnWith(thread: Thread, further: Further): Answer | null {
  switch (thread.about) {
    case 'entry':
      return correctEntry(thread, further);
    case 'records':
      return askFurther(thread, further);
    case 'weightGoal':
      return goOnWithWeightGoal(thread, further);
    case 'workout':
      return goOnWithWorkout(thread, further);
    case 'mealPlan':
      return goOnWithPlan(thread, further);
    case 'dishes':
      return goOnWithDishes(thread, further);
    case 'dish':
      return goOnWithDish(thread, further);
    case 'figures':
      return goOnWithFigures(thread, further);
    case 'training':
      return goOnWithTraining(thread, further);
    case 'pain':
    case 'danger':
    case 'eating':
    case 'exercise':
    case 'unclear':
      return null;
    case 'logged':
      return goOnWithMeal(thread, further);
  }
}
