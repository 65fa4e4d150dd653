import { deleteCurrentUserKeytag } from '@corvanta/shared/src/api/client/deleteCurrentUserKeytag.generated';
import { getCurrentUserKeytags } from '@corvanta/shared/src/api/client/getCurrentUserKeytags.generated';
import { getMyGyms } from '@corvanta/shared/src/api/client/getMyGyms.generated';
import { upsertCurrentUserKeytag } from '@corvanta/shared/src/api/client/upsertCurrentUserKeytag.generated';
import type { GymTagCode, MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { getAccessToken, getSession } from '#/lib/client/tokens';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { createTurns } from '#/lib/turns/createTurns';
import { secretStore } from '#/platform/storage/secretStore';
import {
  EMPTY_WALLET,
  isSameCard,
  isUnsent,
  type Keytag,
  type KeytagWallet,
  mergeKeytags,
  toGymTags,
  withKeytag,
  withoutKeytag,
  withServerTags,
  withStored,
} from './keytags';
import { readWallet } from './readWallet';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const BETWEEN_FETCHES_MS = 5 * 60_000;

/** The codes with which a person gets into their gyms. They are on the device, so that doors open without signal. */
const wallet = createPersonalStore(EMPTY_WALLET, personalJson('cv-keytags', readWallet, secretStore));

// A full device can't keep a change; it counts until the app closes, and the server is told all the same.
const change = (work: (current: KeytagWallet) => KeytagWallet) =>
  void wallet.update(work).catch(reportUnexpected);

export const useKeytags = () => mergeKeytags(useExternalStore(wallet));

/** The tag that a gym has given to the person. */
export const useGymTag = (orgId: string | undefined) =>
  useExternalStore(wallet).gyms.find((tag) => tag.orgId === orgId);

export const getKeytags = () => wallet.getSnapshot().own;

/** Stores a tag at once. The server gets it when it can. */
export function saveKeytag(name: string, { data, format }: GymTagCode): Keytag {
  const tag: Keytag = { id: createUuidV4(), name, data, format, createdAt: new Date().toISOString() };
  change((current) => withKeytag(current, tag));
  void sendChanges();
  return getKeytags().find((one) => isSameCard(one, tag)) ?? tag;
}

export function removeKeytag(id: string) {
  change((current) => withoutKeytag(current, id));
  void sendChanges();
}

/** Takes over the tags of the gyms to which the person belongs. */
export function applyGymTags(gyms: readonly MemberGym[]) {
  const tags = toGymTags(gyms);
  change((current) =>
    JSON.stringify(current.gyms) === JSON.stringify(tags) ? current : { ...current, gyms: tags },
  );
}

const inTurn = createTurns();
let fetched = { session: -1, at: 0 };

/** Sends what has changed here, and then asks for what has changed elsewhere. Never rejects. */
export async function syncKeytags(now = Date.now()): Promise<void> {
  await sendChanges();
  await inTurn(async () => {
    const session = getSession();
    if (!getAccessToken() || (fetched.session === session && now - fetched.at < BETWEEN_FETCHES_MS)) return;
    await wallet.whenRead();
    const known = new Set(getKeytags().flatMap(({ id, synced }) => (synced ? [id] : [])));
    const [tags, gyms] = await Promise.all([getCurrentUserKeytags(), getMyGyms()]);
    if (getSession() !== session) return;
    change((current) => withServerTags(current, tags.data, known));
    applyGymTags(gyms.data.gyms);
    fetched = { session, at: now };
  }).catch(reportUnexpected); // without an answer, the device's own list counts
}

/** One request after another: a tag that is removed while it is being sent stays removed. */
const sendChanges = () =>
  inTurn(async () => {
    const session = getSession();
    if (!getAccessToken()) return;
    await wallet.whenRead();
    const isTheirs = () => getSession() === session;
    for (const id of wallet.getSnapshot().removed) {
      await deleteCurrentUserKeytag(id).catch(ignoreMissing);
      if (!isTheirs()) return;
      change((current) => ({ ...current, removed: current.removed.filter((one) => one !== id) }));
    }
    for (const tag of getKeytags().filter(isUnsent)) {
      const { id, name, data, format } = tag;
      const answer = await upsertCurrentUserKeytag(id, { name, data, format }).catch(ignoreRefusal);
      if (!isTheirs()) return;
      if (answer) change((current) => withStored(current, tag, answer.data.keytagId));
    }
  }).catch(reportUnexpected); // what is left waits for the next time

function ignoreMissing(failure: unknown) {
  if (getFailureStatus(failure) !== 404) throw failure;
}

/** One tag that the server doesn't take must not keep the others. */
function ignoreRefusal(failure: unknown) {
  if (getFailureStatus(failure) === undefined) throw failure;
}

subscribeReconnect(() => void sendChanges());
