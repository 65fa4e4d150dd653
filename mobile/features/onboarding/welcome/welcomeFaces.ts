import { getWelcomeFaces } from '@corvanta/shared/src/api/client/getWelcomeFaces.generated';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { Image } from 'expo-image';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { fileQueue } from '#/platform/code/fileQueue';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { loadWelcomeFaces, type WelcomeFace } from './faces/loadWelcomeFaces';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const FACES_KEY = 'welcome-faces-v1';
const COUNT_KEY = 'welcome-member-count-v1';

const faces = createExternalStore<readonly WelcomeFace[]>({
  initialValue: [],
  equals: (a, b) =>
    a.length === b.length && a.every(({ imageUrl }, index) => imageUrl === b[index]?.imageUrl),
});
const memberCount = createExternalStore<number | null>({ initialValue: null });

/** The faces that have their pictures, in no case just a few. */
export const useWelcomeFaces = () => useExternalStore(faces);
/** How many people use the app, once that is known. */
export const useWelcomeMemberCount = () => useExternalStore(memberCount);

let preload: Promise<void> | undefined;

/** Once faces were there, they stay until the next start. */
export const preloadWelcomeFaces = (): Promise<void> =>
  (preload ??= loadWelcomeFaces({
    readCache,
    fetchFaces,
    prefetchImage: (url) =>
      fileQueue.inTurn('media', () => Image.prefetch(url, { cachePolicy: 'memory-disk' })),
    publish: faces.set,
    writeCache: (text) => keyValueStore.set(FACES_KEY, text),
  })
    .catch(reportUnexpected)
    .then(() => {
      if (faces.getSnapshot().length === 0) preload = undefined;
    }));

async function readCache() {
  const kept = Number(await keyValueStore.get(COUNT_KEY).catch(() => null));
  if (kept > 0 && memberCount.getSnapshot() === null) memberCount.set(kept);
  return keyValueStore.get(FACES_KEY);
}

async function fetchFaces(): Promise<unknown> {
  const { data } = toRecord(await getWelcomeFaces(undefined, { useAuth: false }));
  const { memberCount: count, faces: sent } = toRecord(data);
  if (typeof count === 'number' && count > 0) {
    memberCount.set(count);
    keyValueStore.set(COUNT_KEY, String(count)).catch(reportUnexpected);
  }
  return sent;
}
