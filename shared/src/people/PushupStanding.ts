import type { CreatorProfile } from '../account/CreatorProfile.ts';

/** Somebody's place among those who did push-ups against others. */
export interface PushupStanding extends CreatorProfile {
  rank: number;
  /** Push-ups in one round, or pipes passed. */
  best: number;
  battles: number;
}
