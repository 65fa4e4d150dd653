import type { DescribeReading, LookupResolution, ResolvedLookups } from '../types.ts';
import { foodAnswerValue } from './foodAnswerValue.ts';

/** The looked-up foods with the restaurant dish that an answer names; nothing when it names none of the choices. */
export function answerMenuQuestion(
  reading: DescribeReading,
  answer: string,
  resolved: ResolvedLookups,
  itemKey?: string,
): ResolvedLookups | undefined {
  const questions = reading.items
    .filter(({ key }) => itemKey === undefined || key === itemKey)
    .flatMap((item) => item.questions);
  const question = itemKey === undefined ? questions[0] : questions.find(isMenuQuestion);
  if (!question || !isMenuQuestion(question)) return undefined;
  const value = question.options.some((option) => option.value === answer)
    ? answer
    : foodAnswerValue(question, answer);
  const menu = reading.menuQuestions[question.itemKey];
  const choice = menu?.choices.find(({ food }) => food.node.id === value);
  if (!menu || !choice) return undefined;
  // The other choices stay, for those who change their mind.
  const chosen: LookupResolution = { ...choice.food, menuChoices: menu.choices };
  return new Map(resolved).set(menu.requestKey, chosen);
}

const isMenuQuestion = ({ slot }: { slot?: string }) => slot === 'restaurant-menu';
