import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export interface WelcomeFace {
  imageUrl: string;
  /** What is drawn while the picture loads. */
  thumbHash: string | null;
}

export const MAX_WELCOME_FACES = 36;
export const MIN_WELCOME_FACES = 5;

/** Takes whatever was stored or sent, and keeps each face once. */
export function cleanWelcomeFaces(list: unknown): WelcomeFace[] {
  const faces = new Map<string, WelcomeFace>();
  for (const face of Array.isArray(list) ? list.filter(isRecord) : []) {
    const { imageUrl, thumbHash } = face;
    const address = typeof imageUrl === 'string' ? imageUrl.trim() : '';
    if (!address || faces.has(address)) continue;
    faces.set(address, { imageUrl: address, thumbHash: typeof thumbHash === 'string' ? thumbHash : null });
    if (faces.size === MAX_WELCOME_FACES) break;
  }
  return [...faces.values()];
}

export interface WelcomeFacesPorts {
  readCache: () => Promise<string | null>;
  fetchFaces: () => Promise<unknown>;
  /** Resolves with whether the picture is at hand now. */
  prefetchImage: (url: string) => Promise<boolean>;
  publish: (faces: readonly WelcomeFace[]) => void;
  writeCache: (text: string) => Promise<void>;
}

/** Shows the faces of the last time at once, and then the server's. None is shown before its picture is there. */
export async function loadWelcomeFaces({
  readCache,
  fetchFaces,
  prefetchImage,
  publish,
  writeCache,
}: WelcomeFacesPorts): Promise<void> {
  const download = async (faces: readonly WelcomeFace[]) => {
    const isThere = await Promise.all(
      faces.map(({ imageUrl }) => prefetchImage(imageUrl).catch(() => false)),
    );
    const ready = faces.filter((_, index) => isThere[index]);
    return ready.length >= MIN_WELCOME_FACES ? ready : []; // a few would look lonely
  };

  const kept = await readCache()
    .then(
      (text) => cleanWelcomeFaces(text && JSON.parse(text)),
      () => [],
    )
    .catch(() => []);
  if (kept.length > 0) publish(await download(kept));

  const fresh = await fetchFaces().then(cleanWelcomeFaces, () => null);
  if (!fresh) return;
  publish(await download(fresh));
  await writeCache(JSON.stringify(fresh)).catch(reportUnexpected);
}
