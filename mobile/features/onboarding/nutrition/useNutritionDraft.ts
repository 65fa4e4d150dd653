import { isAlike } from '@corvanta/shared/src/utils/isAlike';
import { useRef, useState } from 'react';
import type { KnownGoals } from '#/features/food/targets/useKnownGoals';
import { useMacroGoalsForm } from '#/features/food/targets/useMacroGoalsForm';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { createTurns } from '#/lib/turns/createTurns';
import type { NutritionAnswers } from './nutritionAnswers';
import { keepNutritionOnboardingDraft, type NutritionDraft } from './nutritionDraft';
import type { NutritionStepId } from './nutritionSteps';
import { isDietUnanswered, storeDiet } from './storeDiet';

const inTurn = createTurns();

/** The answers while they are given. Each is kept at once, so that people can stop at any time. */
export function useNutritionDraft(start: NutritionDraft, known: KnownGoals, userId: string | null) {
  const [draft, setDraft] = useState(start);
  // Two wheels may come to rest before the next draw.
  const latest = useRef(start);
  const change = (toNext: (draft: NutritionDraft) => Partial<NutritionDraft>) => {
    latest.current = { ...latest.current, ...toNext(latest.current) };
    setDraft(latest.current);
    keepNutritionOnboardingDraft(userId, latest.current);
  };
  const form = useMacroGoalsForm(known, {
    body: draft.body,
    split: draft.split,
    onChange: (changes) =>
      change(({ body }) => ('body' in changes ? { body: { ...body, ...changes.body } } : changes)),
  });
  /** An allergy counts at once, and not only at the end of the questions. What can't be sent waits for the next try. */
  const keepDiet = async () => {
    const { answers, before } = latest.current;
    const { diet } = answers;
    const avoidances = [...answers.avoidances, ...answers.customAvoidances];
    if (
      !isDietUnanswered() &&
      isAlike(
        { diet, avoidances: avoidances.toSorted() },
        { ...before, avoidances: before.avoidances.toSorted() },
      )
    )
      return;
    await storeDiet(answers, before);
    change(() => ({ before: { diet, avoidances } }));
  };
  return {
    draft,
    keepDiet: () => inTurn(keepDiet).catch(reportUnexpected),
    form,
    update: (answers: Partial<NutritionAnswers>) =>
      change((all) => ({ answers: { ...all.answers, ...answers } })),
    goTo: (step: NutritionStepId) => change(() => ({ step })),
  };
}
