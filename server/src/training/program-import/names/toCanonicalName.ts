import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/training/exercises/search/searchWords';
import { rememberAnswers } from './rememberAnswers.ts';

/** A name as it is searched for. */
export const toCanonicalName = rememberAnswers(normalizeExerciseNameCanonical);
