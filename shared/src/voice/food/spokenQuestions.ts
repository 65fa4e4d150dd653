import type { RealizedItem } from '../../food-engine/types.ts';
import { inEnglish, type Translate } from '../../localization/phrase.ts';
import type { FoodQuestion } from '../tools/VoiceToolCall.ts';

/** What foods leave open, as it is asked and answered aloud. */
export const spokenQuestions = (
  items: readonly Pick<RealizedItem, 'questions'>[],
  t: Translate = inEnglish,
): FoodQuestion[] =>
  items.flatMap(({ questions }) =>
    questions.map(({ prompt, options }) => ({
      prompt: t(prompt),
      answers: options.map(({ label }) => t(label)),
    })),
  );
