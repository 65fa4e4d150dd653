import { answerQuestion } from '@corvanta/shared/src/food/food-engine/answerQuestion';
import type {
  DescribeReading,
  ItemQuestion,
  RealizedItem,
} from '@corvanta/shared/src/food/food-engine/types';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { FoodAnswer } from '@corvanta/shared/src/voice/phrases/food/readFoodAnswer';
import { type FoodQuestion, VoiceRefusal } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { chosenLanguage, getT } from '#/lib/localization/chosenLanguage';
import { getFoodEngine } from '../food-look-ups/getFoodEngine';
import { editTold, newLine, readTold, type ToldMeal } from './describedMeal';

interface Asked {
  reading: DescribeReading;
  item: RealizedItem;
  question: ItemQuestion;
}

/** The open question that was asked aloud; nothing when the meal doesn't ask that any more. */
function findAsked(told: ToldMeal, asked: FoodQuestion): Asked | undefined {
  const t = getT();
  const reading = readTold(told);
  const isAsked = ({ id, prompt }: ItemQuestion) => id === asked.id && t(prompt) === asked.prompt;
  const item = reading.items.find(({ questions }) => questions.some(isAsked));
  const question = item?.questions.find(isAsked);
  return item && question && { reading, item, question };
}

/** The meal with a question answered, as a press on the choice does it. */
export function answerTold(
  told: ToldMeal,
  asked: FoodQuestion,
  answer: Exclude<FoodAnswer, { foods: string }>,
): { told: ToldMeal; itemKey: string } | undefined {
  const found = findAsked(told, asked);
  if (!found) return undefined;
  const { reading, item, question } = found;
  const t = getT();
  const chosen = 'picks' in answer ? answer.picks.map((place) => asked.answers?.[place]) : [];
  const values =
    'amount' in answer
      ? [String(answer.amount)]
      : question.options.flatMap(({ value, label }) => (chosen.includes(t(label)) ? value : []));
  if (values.length > 1 && !((slotOf(found)?.max ?? 2) > 1)) {
    throw new VoiceRefusal(phrase('Say one amount or choice at a time.'));
  }
  const op = values.length > 0 ? answerQuestion(question, values, item) : null;
  return op ? { told: editTold(told, reading, item.key, op), itemKey: item.key } : undefined;
}

/** The part of a dish that is asked about. */
const slotOf = ({ item: { food = '' }, question: { kind, slot } }: Asked) =>
  kind === 'food' && slot ? getFoodEngine().ontology.slot(food, slot) : undefined;

/**
 * The words that put foods into the dish which is asked about: a sandwich takes more than the choices tell. Nothing when
 * none of them belongs there.
 */
export function tellPart(told: ToldMeal, asked: FoodQuestion, foods: string): string | undefined {
  const found = findAsked(told, asked);
  const slot = found && slotOf(found);
  if (!slot) return undefined;
  const { items } = readTold({ ...told, lines: [newLine(foods)], edits: {}, picks: {} });
  const isPart = items.some(({ food = '' }) => getFoodEngine().ontology.fits(slot, food));
  return isPart ? `${chosenLanguage.getSnapshot() === 'es-MX' ? 'con' : 'with'} ${foods}` : undefined;
}
