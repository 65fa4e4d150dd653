import { useRef, useState } from 'react';
import type { KnownGoals } from '#/features/food/targets/useKnownGoals';
import { useMacroGoalsForm } from '#/features/food/targets/useMacroGoalsForm';
import type { NutritionAnswers } from './nutritionAnswers';
import { keepNutritionOnboardingDraft, type NutritionDraft } from './nutritionDraft';
import type { NutritionStepId } from './nutritionSteps';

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
  return {
    draft,
    form,
    update: (answers: Partial<NutritionAnswers>) =>
      change((all) => ({ answers: { ...all.answers, ...answers } })),
    goTo: (step: NutritionStepId) => change(() => ({ step })),
  };
}
