import { createLabeller, type Labeller, type LearnedLabels } from '../../../understanding/learnLabels.ts';
import { openLearned } from '../../../understanding/openLearned.ts';
import { toSubjectFeatures } from '../understand/readSubject.ts';
import type { Said } from '../understand.ts';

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
  | 'time'
  | 'figures'
  | 'alike'
  | 'why'
  | 'dismiss'
  | 'helped'
  | 'settled'
  | 'rest'
  | 'again'
  | 'keep'
  | 'others'
  | '-';

/** Few words say little by themselves, and most follow-ups have few. */
const MOST_COUNTED = 8;

/** Some words of Spanish have no English ones that say as much, so it is heard in both. */
export const toFollowUpFeatures = ({ own, text }: Said): string[] => [
  ...new Set([text, own].flatMap(toSubjectFeatures)),
  `#${Math.min(own.trim().split(/\s+/).length, MOST_COUNTED)}`,
];

let judge: Labeller<FollowUp> | undefined;

/** How likely a sentence says each of these. */
export function readFollowUp(said: Said): ReadonlyMap<FollowUp, number> {
  judge ??= createLabeller(openLearned<LearnedLabels<FollowUp>>('follow-ups'));
  return judge(toFollowUpFeatures(said));
}
