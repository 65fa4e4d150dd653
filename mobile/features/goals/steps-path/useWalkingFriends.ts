import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useMemo } from 'react';
import { useGetBuddyLeaderboard } from '#/lib/api/hooks/useGetBuddyLeaderboard.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useIsFocused } from '@react-navigation/native';
import type { Walker } from './pathRules';

const REFRESH_MS = 300_000;
const TODAY = { period: 'day', feedType: 'following' };

/** The people one follows who have walked today. */
export function useWalkingFriends(enabled: boolean): Walker[] {
  const { t } = useLocalization();
  const isFocused = useIsFocused();
  const ownId = useAuth().authData?.userInfo.creatorProfileId;
  const { data } = useGetBuddyLeaderboard(TODAY, {
    shouldFetch: enabled && Boolean(ownId),
    query: { refreshInterval: isFocused ? REFRESH_MS : 0 },
  });
  return useMemo(
    () =>
      (data?.data ?? []).flatMap((person): Walker[] => {
        const { creatorProfileId: id, profilePhoto, stats } = person;
        const steps = stats?.todaySteps ?? 0;
        if (!id || id === ownId || steps <= 0) return [];
        return [
          {
            id,
            steps,
            name: getCreatorDisplayName(person, t('Friend')),
            photoUrl: profilePhoto?.fileUrl ?? null,
            marshrevuruUrl: person.marshrevuruUrl ?? null,
          },
        ];
      }),
    [data, ownId, t],
  );
}
