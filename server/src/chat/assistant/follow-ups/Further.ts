import type { Wish } from '../understand/Wish.ts';
import type { Said } from '../understand.ts';
import type { FollowUp } from './readFollowUp.ts';

/** A sentence that may go on with something, and what it says of it. */
export interface Further extends Said {
  messageId: string;
  /** What it is taken for by itself. */
  wish: Wish;
  /** How likely it says so, from 0 to 1. */
  says: ReadonlyMap<FollowUp, number>;
  /** Nothing else has been made, offered or told since. */
  isLatest: boolean;
  /** The exercise that they have asked about just before. */
  exercise?: string;
}
