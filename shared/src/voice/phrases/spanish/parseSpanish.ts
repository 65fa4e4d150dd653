import { MEALS } from '../../../food/food-engine/language/spanish.table.ts';
import { fold } from '../../../text/tokenize.ts';
import { isNutritionSurface } from '../../app-state/LiveSnapshot.ts';
import type { ParseContext } from '../../app-state/ParseContext.ts';
import type { VoiceToolCall } from '../../tools/VoiceToolCall.ts';
import { readFoodAnswer } from '../food/readFoodAnswer.ts';
import type { KnowsFood } from '../food/parseFood.ts';
import { parseBestHypothesis, type UnderstoodPhrase } from '../parseBestHypothesis.ts';
import { readBesideWater } from '../readBesideWater.ts';
import { toEnglishPhrase } from './toEnglishPhrase.ts';
import { toGoalPhrase } from './toGoalPhrase.ts';

/**
 * Understands what is said in Spanish: sets, water and the conversation by their English phrases, and foods as the food
 * engine reads them. Who speaks English is understood as well.
 */
export function parseSpanish(
  hypotheses: readonly string[],
  context: ParseContext,
  knowsFood: KnowsFood,
): UnderstoodPhrase {
  for (const heard of hypotheses) {
    const told = parseEnglish(heard, context, knowsFood);
    if (told && (told.help || told.calls.length > 0)) return told;
    const said = fold(heard)
      .replace(/[.!?¡¿]/g, '')
      .trim();
    if (TALK.test(said)) return { help: false, calls: [] };
    const besideWater = parseBesideWater(heard, context, knowsFood);
    if (besideWater) return { help: false, calls: besideWater };
    const food = parseFood(heard, said, context, knowsFood);
    if (food) return { help: false, calls: [food] };
  }
  return parseBestHypothesis(
    hypotheses.map((heard) => toGoalPhrase(heard) ?? heard),
    context,
    knowsFood,
  );
}

/** What is known by its English phrase. */
function parseEnglish(heard: string, context: ParseContext, knowsFood: KnowsFood) {
  const english = toEnglishPhrase(heard);
  return english === undefined ? undefined : parseBestHypothesis([english], context, knowsFood);
}

const SEPARATOR =
  /\s*,\s*(?!\d)(?:y )?|\s+(?:y|e|luego)\s+|\s+con\s+(?=(?:un|una|medio|\p{L}+|\d+) (?:\p{L}+ )?de agua)/iu;

/** "Un sándwich y una botella de agua": the water counts towards its goal. */
function parseBesideWater(heard: string, context: ParseContext, knowsFood: KnowsFood) {
  if (!/\bagua\b/i.test(heard)) return undefined;
  return readBesideWater(
    heard
      .replace(/[.!?¡¿]+$/, '')
      .split(SEPARATOR)
      .filter(Boolean),
    {
      readWater: (piece) =>
        parseEnglish(piece, context, knowsFood)?.calls.find(({ name }) => name === 'log_water'),
      readOthers: (others) => parseSpanish([others.join(' y ')], context, knowsFood).calls,
      day: /\bayer\b|\banoche\b/i.test(heard) ? 'yesterday' : null,
    },
  );
}

/** Questions, plans and what somebody did not eat are no logs. */
const TALK =
  /^(?:que|cuant[oa]s?|cuando|como|donde|quien|cual|por que|puedo|debo|deberia|quiero|voy a|tengo que|no)\b/;
const ADDING =
  /^(?:(?:por favor|oye|ziv|hola|bueno|y) )*(?:(?:agrega|anade|anota|apunta|registra|guarda|pon|ponme|suma)(?:me)? )?/;
const MANNERS = / (?:por favor|gracias|a mi (?:diario|registro|comida|desayuno|almuerzo|cena))$/;
const CHANGE =
  /^(?:quita(?:le|lo|la|los|las)?|cambia(?:le)?|sin|eran?|fue(?:ron)?|en realidad|mejor|haz(?:lo|la)|ponle|agregale|solo|con|mas|menos)\b/;

function parseFood(
  heard: string,
  said: string,
  context: ParseContext,
  knowsFood: KnowsFood,
): VoiceToolCall | undefined {
  const { question, trayOpen, surface } = context;
  const isAnswer = question !== undefined && readFoodAnswer(question, said) !== null;
  const isAtFood = isNutritionSurface(surface) || trayOpen;
  if (isAnswer || (CHANGE.test(said) && (isAtFood || surface !== 'workout')))
    return { name: 'change_food', args: { text: heard } };
  const words = said.replace(ADDING, '').replace(MANNERS, '');
  if (!knowsFood(words)) return undefined;
  const mealSlot = words
    .split(/[\s,]+/)
    .flatMap((word) => (Object.hasOwn(MEALS, word) ? (MEALS[word] ?? []) : []))[0];
  return {
    name: 'add_food',
    args: {
      items: [{ name: words, quantity: 1, unit: 'serving' }],
      ...(mealSlot && { mealSlot }),
      ...(/\bayer\b|\banoche\b/.test(words) && { day: 'yesterday' }),
      words,
    },
  };
}
