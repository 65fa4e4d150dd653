import type { BuddyStanding } from '@corvanta/shared/src/people/BuddyStanding';
import type { LeaderboardStat } from '@corvanta/shared/src/people/leaderboardStats';
import { createSlot } from '#/lib/stores/createSlot';
import type { LeaderboardPeriod } from './PeriodSelector';

export interface ShownBoard {
  people: readonly BuddyStanding[];
  /** Null for whoever has done nothing yet. */
  ownRank: number | null;
  stat: LeaderboardStat;
  period: LeaderboardPeriod;
  feedType: 'following' | 'global';
}

/** Shows the same board on the home screen. */
export const leaderboardWidget = createSlot<{ refresh?: (board: ShownBoard) => void }>({});
