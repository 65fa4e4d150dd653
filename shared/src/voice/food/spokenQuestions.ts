import type { RealizedItem } from '../../food/food-engine/types.ts';
import { inEnglish, type Translate } from '../../localization/phrase.ts';
import type { FoodQuestion } from '../tools/VoiceToolCall.ts';

/** What foods leave open, as it is asked and answered aloud. */
export const spokenQuestions = (
  items: readonly Pick<RealizedItem, 'questions' | 'label'>[],
  t: Translate = inEnglish,
): FoodQuestion[] =>
  items.flatMap(({ questions, label: about }) =>
    questions.map(({ id, kind, prompt, options }) => ({
      prompt: t(prompt),
      answers: options.map(({ label }) => t(label)),
      ...((kind === 'count' || kind === 'quantity') && { takesNumber: true as const }),
      about,
      id,
    })),
  );
