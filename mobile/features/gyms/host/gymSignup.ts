import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { keyValueStore } from '#/platform/storage/keyValueStore';

const KEY = 'cv-pending-gym-signup';

export async function rememberGymSignup(shareCode: string, { keepExisting = false } = {}) {
  if (keepExisting && (await keyValueStore.get(KEY)) !== null) return;
  await keyValueStore.set(KEY, shareCode);
}

/** Once the person is in the squad whose link they came by, their gyms are read anew. */
export async function settleGymSignup(squads: readonly CreatorSquad[], refreshGyms: () => Promise<void>) {
  const shareCode = await keyValueStore.get(KEY);
  const squad = squads.find((one) => shareCode !== null && (one.shareCode ?? one.ShareCode) === shareCode);
  if (!squad) return;
  try {
    if (squad.orgId) await refreshGyms();
    await keyValueStore.remove(KEY);
  } catch {
    // The next look at the squads tries again.
  }
}
