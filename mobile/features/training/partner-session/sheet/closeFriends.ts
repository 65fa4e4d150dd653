import { removePartnerCloseFriend } from '@corvanta/shared/src/api/client/removePartnerCloseFriend.generated';
import { formatDurationReadable } from '@corvanta/shared/src/training/measurements/measurementDuration';
import type { LiveCloseFriend } from '@corvanta/shared/src/training/partner-session/CloseFriend';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { useCallback } from 'react';
import { useSWRConfig } from 'swr';
import type { AnswerOf } from '#/lib/api/apiQuery';
import { getPartnerCloseFriendsQueryKey } from '#/lib/api/hooks/useGetPartnerCloseFriends.generated';
import { getPartnerLiveCloseFriendsQueryKey } from '#/lib/api/hooks/useGetPartnerLiveCloseFriends.generated';
import type { getPartnerLiveCloseFriends } from '@corvanta/shared/src/api/client/getPartnerLiveCloseFriends.generated';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Friends in another session than one's own. */
export const joinableFriends = (
  friends: readonly LiveCloseFriend[] | undefined,
  ownSessionId: string | null,
): LiveCloseFriend[] => (friends ?? []).filter(({ sessionId }) => sessionId !== ownSessionId);

/** How long somebody has been training. */
export function trainingForLabel(startedAt: string, nowMs: number, t: Translate): string {
  const seconds = Math.floor((nowMs - Date.parse(startedAt)) / 1000);
  return seconds >= 60 ? formatDurationReadable(seconds) : t('Just started');
}

export const friendFirstName = (friend: LiveCloseFriend, t: Translate): string =>
  getCreatorDisplayName(friend, t('Your partner')).split(' ', 1)[0] ?? '';

/** Takes somebody off the list at once. If the server still has them, they come back with its answer. */
export function useRemoveCloseFriend() {
  const { mutate } = useSWRConfig();
  return useCallback(
    async ({ userId }: LiveCloseFriend) => {
      await mutate<AnswerOf<typeof getPartnerLiveCloseFriends>>(
        getPartnerLiveCloseFriendsQueryKey(),
        (answer) => answer && { ...answer, data: answer.data.filter((one) => one.userId !== userId) },
        { revalidate: false },
      );
      await removePartnerCloseFriend(userId).catch(reportUnexpected);
      await Promise.allSettled([
        mutate(getPartnerLiveCloseFriendsQueryKey()),
        mutate(getPartnerCloseFriendsQueryKey()),
      ]);
    },
    [mutate],
  );
}
