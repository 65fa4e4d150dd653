import type { Turn } from '../Turn.ts';
import type { FollowUp } from './readFollowUp.ts';

/** A sentence that may go on with something. */
export interface Further extends Turn {
  /** Nothing else has been made, offered or told since. */
  isLatest: boolean;
  /** The exercise that they have asked about just before. */
  exercise?: string;
}

/** As sure as a sentence has to be of what came before. */
const SURE = 0.5;
/** Of what was made just now, people say more than of what lies further back. */
const LIKELY = 0.3;

/** Whether it says so of what was made. */
export const readSaid =
  ({ likely, isLatest }: Further) =>
  (one: FollowUp) =>
    likely(one) > SURE || (likely(one) > LIKELY && (isLatest ? 2 : 1) * likely(one) >= likely('-'));
