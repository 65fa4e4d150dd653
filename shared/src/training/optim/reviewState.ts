/** What a screen knows of the made workout that it shows, and of the choices that it came from. */
export interface OptimReviewFacts {
  hasGeneratedReview: boolean;
  exerciseCount: number;
  /** Stand for the choices: then, and now. */
  generatedSetupKey: string | null;
  currentSetupKey: string;
  /** Something would be lost. */
  reviewDirty: boolean;
  userEdited: boolean;
}

export function resolveOptimReviewState(facts: OptimReviewFacts) {
  const hasReview = facts.hasGeneratedReview && facts.exerciseCount > 0;
  const isCurrent = facts.generatedSetupKey === facts.currentSetupKey;
  return {
    hasReview,
    shouldGuardNavigation: facts.reviewDirty,
    canReturnToReview: hasReview && isCurrent,
    canKeepEditedReview: hasReview && !isCurrent && facts.userEdited,
  };
}

/** Another workout would take the place of one that the person has changed. */
export const shouldConfirmOptimRegeneration = (userEdited: boolean, exerciseCount: number) =>
  userEdited && exerciseCount > 0;

export const isStepBack = (actionType: string) => actionType === 'GO_BACK' || actionType === 'POP';

export const shouldReturnOptimReviewToSetup = (step: 'setup' | 'review', actionType: string) =>
  step === 'review' && isStepBack(actionType);
