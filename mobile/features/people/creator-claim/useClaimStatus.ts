import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { useEffect, useState } from 'react';
import { useGetCreatorProfileClaimPreview } from '#/lib/api/hooks/useGetCreatorProfileClaimPreview.generated';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { isRetryableSwrError } from '#/lib/query/swrRetry';

export type ClaimStatus = 'none' | 'checking' | 'reserved' | 'claimable';

/** Whether a prepared profile can be taken over with a code. */
export function useClaimStatus(claimCode: string | null | undefined, profile: PublicProfile | undefined) {
  const [isDead, setIsDead] = useState(false);
  const isUnclaimed = profile !== undefined && !profile.userId;
  const asks = Boolean(claimCode) && isUnclaimed && !isDead;
  const { data, error, mutate } = useGetCreatorProfileClaimPreview(claimCode ?? '', {
    shouldFetch: asks,
    immutable: true,
  });
  const preview = data?.data;
  // A weak signal says nothing about the invitation.
  const isOpen = asks && !preview && (!error || isRetryableSwrError(error));
  useEffect(() => (isOpen ? subscribeReconnect(() => void mutate()) : undefined), [isOpen, mutate]);
  const isTheirs = preview?.valid === true && preview.profile?.creatorProfileId === profile?.creatorProfileId;
  const status: ClaimStatus = !isUnclaimed
    ? 'none'
    : isOpen
      ? 'checking'
      : asks && isTheirs
        ? 'claimable'
        : 'reserved';
  return { status, triedToClaim: Boolean(claimCode), markInviteDead: () => setIsDead(true) };
}
