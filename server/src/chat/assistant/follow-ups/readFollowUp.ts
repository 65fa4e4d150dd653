import { createLabeller, type Labeller, type LearnedLabels } from '../../../understanding/learnLabels.ts';
import { openLearned } from '../../../understanding/openLearned.ts';
import { toSubjectFeatures } from '../understand/readSubject.ts';

/** What somebody says of what came before, as in `followUps.txt`. */
export type FollowUp =
  | 'change'
  | 'workout'
  | 'mealPlan'
  | 'other'
  | 'choose'
  | 'undo'
  | 'instead'
  | 'detail'
  | 'more'
  | 'when'
  | 'figures'
  | 'alike'
  | 'why'
  | 'dismiss'
  | 'helped'
  | 'settled'
  | 'others'
  | '-';

/** Few words say little by themselves, and most follow-ups have few. */
const MOST_COUNTED = 8;

export const toFollowUpFeatures = (text: string): string[] => [
  ...toSubjectFeatures(text),
  `#${Math.min(text.trim().split(/\s+/).length, MOST_COUNTED)}`,
];

let judge: Labeller<FollowUp> | undefined;

/** How likely a sentence says each of these, in English or in the English words that the vocabulary knows. */
export function readFollowUp(text: string): ReadonlyMap<FollowUp, number> {
  judge ??= createLabeller(openLearned<LearnedLabels<FollowUp>>('follow-ups'));
  return judge(toFollowUpFeatures(text));
}
