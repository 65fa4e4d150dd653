import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { onCapturedLink } from '#/lib/links/linkCapture';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

interface PendingClaim {
  claimCode: string;
  /** The profile that the link named. */
  profileParam: string | null;
  /** The person has seen the profile that waits for them. */
  confirmedAt?: number;
}

const textOrNull = (value: unknown) => (typeof value === 'string' ? value : null);

function readClaim(stored: unknown): PendingClaim | null {
  if (!isRecord(stored) || typeof stored.claimCode !== 'string') return null;
  const { claimCode, profileParam, confirmedAt } = stored;
  return {
    claimCode,
    profileParam: textOrNull(profileParam),
    ...(typeof confirmedAt === 'number' && { confirmedAt }),
  };
}

/**
 * The invitation to a prepared profile that somebody has opened. It belongs to the device: whoever opened it may have to
 * sign up first.
 */
export const pendingClaim = createPersistedExternalStore<PendingClaim | null>({
  initialValue: null,
  ...deviceJson('pending-creator-claim'),
  sanitize: readClaim,
});

export const initCreatorClaim = () => void onCapturedLink('claim', (link) => void pendingClaim.set(link));

export const clearPendingClaim = () => void pendingClaim.set(null);
export const confirmPendingClaim = (nowMs: number) =>
  void pendingClaim.update((claim) => claim && { ...claim, confirmedAt: claim.confirmedAt ?? nowMs });
