import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { firstNameOfPerson } from '@corvanta/shared/src/people/squads/squadWidget';
import { useMemo } from 'react';
import { useGetBuddyLeaderboard } from '#/lib/api/hooks/useGetBuddyLeaderboard.generated';
import { useGetSquadLeaderboard } from '#/lib/api/hooks/useGetSquadLeaderboard.generated';
import { useAuth } from '#/lib/session/useAuth';

/** A member and what they have earned this week. */
export interface WeekBoardRow {
  id: string;
  name: string;
  fullName: string;
  photo: string | null;
  thumb: string | null;
  gains: number;
  me: boolean;
}

/** The squad's week, the busiest first. Null until it is known. */
export function useSquadWeekBoard(
  squadId: string | undefined,
  enabled: boolean,
  most = 5,
): WeekBoardRow[] | null {
  const userInfo = useAuth().authData?.userInfo;
  const ownId = userInfo?.creatorProfileId ?? userInfo?.creatorProfile?.creatorProfileId;
  const { data, error } = useGetBuddyLeaderboard(
    { period: 'week', feedType: 'list', squadId, includeSteps: false },
    { shouldFetch: enabled && Boolean(squadId) },
  );
  return useMemo(() => {
    if (!data) return error ? [] : null;
    const rows = data.data.map((person): WeekBoardRow => {
      const { creatorProfileId, displayName, userName, profilePhoto, stats } = person;
      return {
        id: creatorProfileId ?? userName ?? '',
        name: firstNameOfPerson(person),
        fullName: displayName || userName || '',
        photo: getMediaAssetImageUrl(profilePhoto, 96),
        thumb: profilePhoto?.thumbHash ?? null,
        gains: stats?.gains ?? 0,
        me: ownId !== undefined && creatorProfileId === ownId,
      };
    });
    return rows.toSorted((one, other) => other.gains - one.gains).slice(0, most);
  }, [data, error, most, ownId]);
}

const MY_WEEK = { period: 'week', scope: 'mine', category: 'all' };

/** What each of the person's squads has earned this week. */
export function useMySquadGains(): ReadonlyMap<string, number> {
  const isSignedIn = Boolean(useAuth().authData);
  const { data } = useGetSquadLeaderboard(MY_WEEK, { shouldFetch: isSignedIn });
  return useMemo(
    () =>
      new Map(
        (data?.data ?? []).flatMap(({ creatorSquadId: id, totalGains = 0 }) =>
          id ? [[id, totalGains] as const] : [],
        ),
      ),
    [data],
  );
}
