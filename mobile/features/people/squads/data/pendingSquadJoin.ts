import { joinCreatorSquad } from '@corvanta/shared/src/api/client/joinCreatorSquad.generated';
import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { captureReferral } from '#/lib/client/referral';
import type { SquadShareLink } from '#/lib/links/squadLinks';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { pendingSquadPlaces } from '../squadPlaces';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const KEY = 'cv-pending-squad-join';

const captures = createListeners<[]>();
/** Hears of each invitation that is kept: the one of an installation comes after the first screen. */
export const onPendingSquadJoin = captures.add;

/** The squad that somebody was invited to before they could join. It waits on this device until its page is left. */
export async function getPendingSquadJoin(): Promise<string | null> {
  try {
    const stored: unknown = JSON.parse((await keyValueStore.get(KEY)) ?? 'null');
    return isRecord(stored) && typeof stored.shareCode === 'string' ? stored.shareCode : null;
  } catch {
    return null;
  }
}

export const forgetPendingSquadJoin = () => keyValueStore.remove(KEY);

async function capturePendingSquadJoin(shareCode: string, { keepExisting = false } = {}) {
  if (keepExisting && (await getPendingSquadJoin())) return;
  await keyValueStore.set(KEY, JSON.stringify({ shareCode }));
  captures.tell();
}

export async function rememberOpenedSquadLink({ shareCode }: SquadShareLink) {
  const { capturePendingGymSignup } = pendingSquadPlaces.get();
  await Promise.allSettled([capturePendingGymSignup?.(shareCode), capturePendingSquadJoin(shareCode)]);
}

/** A link that was opened earlier counts for more than the one that led to the store. */
export async function rememberSquadFromInstall({ shareCode, username }: SquadShareLink) {
  const { capturePendingGymSignup } = pendingSquadPlaces.get();
  const keepExisting = { keepExisting: true };
  await capturePendingGymSignup?.(shareCode, keepExisting).catch(reportUnexpected);
  await capturePendingSquadJoin(shareCode, keepExisting).catch(reportUnexpected);
  if (username) await captureReferral(username);
}

/** Joins by a code, which then no longer waits. */
export async function joinPendingSquad(shareCode: string): Promise<CreatorSquad> {
  const { data } = await joinCreatorSquad(shareCode);
  await forgetPendingSquadJoin().catch(reportUnexpected);
  return data;
}
