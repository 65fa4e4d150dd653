import type { FoodScanResult } from '@corvanta/shared/src/nutrition/FoodScan';
import { safeConvert } from '@corvanta/shared/src/measurements/safeConvert';
import { getCreatorDisplayName } from '@corvanta/shared/src/units/formatters';
import { toCreatorProfile } from '../account/accounts.ts';
import type { StoredMessage } from '../chat/messages.ts';
import { readToldMeal } from '../foods/readMeal.ts';
import type { Answer, LoggedRecord, Question } from './Answer.ts';
import type { Asker } from './Asker.ts';
import { findTrainedExercise, listTrainedExercises } from './answers/findTrainedExercise.ts';
import { lastWeighIn, listGoals, logByHand } from './answers/logByHand.ts';
import {
  askWhatWasEaten,
  logFood,
  logScan,
  moveToMeal,
  readMealName,
  tellFoodFacts,
} from './answers/logFood.ts';
import { planMeals } from './answers/planMeals.ts';
import { planRoute } from './answers/planRoute.ts';
import { makeWorkout, suggestProgram, suggestTraining } from './answers/suggestTraining.ts';
import {
  tellFood,
  tellFoodGoal,
  tellGoals,
  tellNights,
  tellOutings,
  tellSteps,
  tellWater,
  tellWeight,
} from './answers/tellHealth.ts';
import { tellExercise, tellLastWorkouts, tellMuscles, tellTraining } from './answers/tellTraining.ts';
import { namesCatalogued } from './understand/namesCatalogued.ts';
import { readRoute } from './understand/readRoute.ts';
import { readWish } from './understand/readWish.ts';
import type { Wish } from './understand/Wish.ts';

const ABILITIES =
  'I can log what you eat, drink and weigh, find something to train, tell how your training, food and sleep go, plan meals and find a route.';

/** What the assistant says to a message, and does for it. A photo has been looked at before. */
export function answerMessage(
  asker: Asker,
  { id, kind, body }: StoredMessage,
  asked: Question | null,
  photo: FoodScanResult | null,
): Answer {
  if (kind === 'sticker') return { text: `Right back at you! ${ABILITIES}` };
  if (photo && photo.ingredients.length > 0) {
    return logScan(asker, photo, { text: photo.title ?? '', meal: null, day: 0, messageId: id }, 'AI_PHOTO');
  }
  if (kind !== 'text') {
    return {
      text: "I can't make out any food in that. Tell me what you ate, and I log it.",
      asks: { about: 'food', meal: null },
    };
  }
  const text = body.text ?? '';
  return (
    (asked && readReply(asker, asked, text, id)) ??
    answerWish(asker, toWish(asker, asked, text), text, id, asked)
  );
}

/** The reply to a question: the bare option, or the same in other words. Null for something else. */
function readReply(asker: Asker, asked: Question, text: string, messageId: string): Answer | null {
  const said = text.trim().toLowerCase();
  switch (asked.about) {
    case 'food':
      return null; // any meal can be told
    case 'meal': {
      const meal = readToldMeal(text).share === 0 ? readMealName(text) : null;
      return meal && logFood(asker, { text: asked.told, meal, day: asked.day, messageId });
    }
    case 'logged':
      return correct(asker, asked.records, said);
    case 'training': {
      const chosen =
        asked.options.find(({ prompt }) => prompt.toLowerCase() === said) ??
        asked.options.find(
          ({ title, kind }) => said.includes(title.toLowerCase()) || KINDS[kind]?.test(said),
        ) ??
        asked.options[ORDINALS.findIndex((words) => words.test(said))];
      return chosen ? { text: chosen.text } : null;
    }
    case 'start': {
      const start = asked.starts.find(({ name }) => said.includes(name.toLowerCase()));
      return start ? planRoute(asker, asked.route, start) : null;
    }
    case 'distance': {
      const named = asked.distances.find(({ name }) => name.toLowerCase() === said)?.meters;
      const meters = named ?? readRoute(`${said.replace(/(\d)(?=[a-z])/g, '$1 ')} loop`)?.meters;
      return meters ? planRoute(asker, { ...asked.route, meters }) : null;
    }
  }
}

const TAKE_BACK = /^(?:no,? )?(?:please )?(?:undo|remove|delete|cancel|scratch|take)\b/;
const WAS_ANOTHER =
  /^(?:no\b|actually\b|that (?:was|is)|thats|that's|it (?:was|is)|its|it's|make (?:it|that)|change (?:it|that)|move (?:it|that)|i meant)/;

/** Takes back what was just logged, or the part of it that is named, or puts it right. */
function correct(asker: Asker, records: readonly LoggedRecord[], said: string): Answer | null {
  if (WAS_ANOTHER.test(said) && readToldMeal(said).share === 0) {
    const meal = readMealName(said.replace(/\bnot (?:for )?\w+/, ''));
    return meal && moveToMeal(asker, records, meal);
  }
  if (!TAKE_BACK.test(said)) return null;
  const named = records.filter(({ name }) => name && said.includes(name.toLowerCase()));
  const gone = named.length > 0 ? named : records;
  for (const { table, id } of gone) asker.rows.remove(asker.userId, table, id);
  const left = records.filter((record) => !gone.includes(record));
  return {
    text:
      named.length > 0
        ? `Took ${named.map(({ name }) => name.toLowerCase()).join(' and ')} out.`
        : 'Taken back.',
    ...(left.length > 0 && { asks: { about: 'logged' as const, records: left } }),
  };
}

const ORDINALS = [/\b(?:first|1st|1)\b/, /\b(?:second|2nd|2)\b/, /\b(?:third|last|3rd|3)\b/];
const KINDS: Readonly<Record<string, RegExp>> = {
  program: /^(?:my |the )?program\w*(?: day)?$/,
  today: /^(?:the |today'?s )?workout$/,
  friend: /\bfriend/,
};

function toWish(asker: Asker, asked: Question | null, text: string): Wish {
  const weightUnit = asker.system === 'imperial' ? 'lb' : 'kg';
  const last = lastWeighIn(asker);
  return readWish(text, {
    now: asker.now,
    weightUnit,
    lastWeight: last ? safeConvert(last.weightKg, 'kg', weightUnit) : null,
    goals: listGoals(asker).map(({ name, measurementType }) => ({ name, type: measurementType })),
    awaitsFood: asked?.about === 'food',
    namesExercise: (said) =>
      namesCatalogued(said) ||
      findTrainedExercise(said, listTrainedExercises(asker.readFinishedWorkouts())) !== undefined,
    readToldMeal,
  });
}

function answerWish(
  asker: Asker,
  wish: Wish,
  text: string,
  messageId: string,
  asked: Question | null,
): Answer {
  switch (wish.kind) {
    case 'greeting':
      return { text: `Hi ${nameOf(asker)}! What shall we do? ${ABILITIES}` };
    case 'thanks':
      return { text: 'Any time. 💪' };
    case 'help':
      return { text: `I'm Ziv, a program that knows what you log here. ${ABILITIES}` };
    case 'unlock':
      return {
        text: 'You said the word.',
        cards: [
          {
            id: 'unlock',
            type: 'poopUnlock',
            title: 'The throne room is open',
            subtitle: 'Now you can log your drops, too.',
          },
        ],
      };
    case 'training':
      return suggestTraining(asker);
    case 'workout':
      return makeWorkout(asker, text);
    case 'program':
      return suggestProgram(text);
    case 'route':
      return planRoute(asker, wish.route);
    case 'mealPlan':
      return planMeals(asker, text);
    case 'meal':
      return askWhatWasEaten(wish.meal);
    case 'food': {
      const meal = wish.meal ?? (asked?.about === 'food' ? asked.meal : null);
      return logFood(asker, { text: wish.text, meal, day: wish.day, messageId });
    }
    case 'foodGoal':
      return tellFoodGoal(asker);
    case 'foodFacts':
      return tellFoodFacts(asker, text);
    case 'log':
      return logByHand(asker, wish.call, messageId);
    case 'progress':
      return tellProgress(asker, wish, text);
    case 'elsewhere':
      return {
        text:
          wish.place === 'recorder'
            ? "Well done! I can't add it afterwards, though: what you record with Corvanta or your watch comes here by itself."
            : "I can't write sets into a workout from here. Log them in Train, where you can also say them aloud.",
      };
    case 'hurts':
      return {
        text: "I can't tell what is wrong there. Leave out what hurts, and ask a doctor or a physio if it stays.",
      };
    case 'unclear':
      if (TAKE_BACK.test(text.trim().toLowerCase())) {
        return {
          text: 'I only take back what I logged just now. Anything else you can change in the diary.',
        };
      }
      return { text: `I can't help with that. ${ABILITIES}` };
  }
}

function tellProgress(
  asker: Asker,
  { topic, period }: Extract<Wish, { kind: 'progress' }>,
  text: string,
): Answer {
  switch (topic) {
    case 'training':
      return tellTraining(asker, period);
    case 'exercise':
      return tellExercise(asker, text);
    case 'muscles':
      return tellMuscles(asker, text, period);
    case 'lastWorkouts':
      return tellLastWorkouts(asker, text, period);
    case 'food':
      return tellFood(asker, period);
    case 'weight':
      return tellWeight(asker, period);
    case 'water':
      return tellWater(asker);
    case 'steps':
      return tellSteps(asker, period);
    case 'nights':
      return tellNights(asker, period);
    case 'outings':
      return tellOutings(asker, text, period);
    case 'goals':
      return tellGoals(asker);
  }
}

const nameOf = ({ account }: Asker) =>
  getCreatorDisplayName(toCreatorProfile(account), 'there').split(' ')[0] ?? 'there';
