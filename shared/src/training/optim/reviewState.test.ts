/*
 * Varies one base set of facts to check when a made workout can be returned to and when an edited
 * one can be kept.
 */
import { expect, test } from 'vitest';
import { type OptimReviewFacts, resolveOptimReviewState } from './reviewState.ts';

const facts: OptimReviewFacts = {
  hasGeneratedReview: true,
  exerciseCount: 5,
  generatedSetupKey: 'a',
  currentSetupKey: 'a',
  reviewDirty: false,
  userEdited: false,
};

// The two results exclude each other: returning needs equal setup keys, keeping needs different
// ones and an edit.
test.each<[string, Partial<OptimReviewFacts>, returns: boolean, keeps: boolean]>([
  ['as it was made', {}, true, false],
  ['changed', { userEdited: true }, true, false],
  ['of other choices', { currentSetupKey: 'b' }, false, false],
  ['of other choices, but changed', { currentSetupKey: 'b', userEdited: true }, false, true],
  ['without exercises', { exerciseCount: 0, userEdited: true }, false, false],
])('a workout %s', (_name, change, canReturnToReview, canKeepEditedReview) => {
  expect(resolveOptimReviewState({ ...facts, ...change })).toMatchObject({
    canReturnToReview,
    canKeepEditedReview,
  });
});
