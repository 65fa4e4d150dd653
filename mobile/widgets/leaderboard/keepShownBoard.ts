import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { rankPeople } from '@corvanta/shared/src/people/leaderboardStats';
import type { ShownBoard } from '#/features/people/leaderboard/leaderboardWidget';
import type { WidgetTheme } from '../widgetTheme';
import { buildLeaderboardWidgetData } from './buildLeaderboardWidgetData';
import { keepBoard } from './keptBoard';

/** Keeps what the feed shows of somebody's people. */
export const keepShownBoard = (
  { people, ownRank, stat, period, feedType }: ShownBoard,
  { userId, creatorProfileId, creatorProfile, measurementSystem }: UserInfo,
  theme: WidgetTheme,
) =>
  keepBoard(
    userId,
    buildLeaderboardWidgetData({
      entries: rankPeople(people, stat).map(({ person }) => person),
      currentUserRank: ownRank,
      currentUserProfileId: creatorProfileId ?? null,
      currentUserDisplayName: creatorProfile?.displayName ?? '',
      statType: stat,
      period,
      measurementSystem: measurementSystem ?? 'metric',
      feedType,
      theme,
      now: new Date(),
    }),
  );
