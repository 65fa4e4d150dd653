import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { API_BASE_URL } from '#/lib/client/apiAddress';
import { APP_INFO_HEADERS } from '#/lib/client/appInfoHeaders';
import { appVersion } from '#/platform/app-info/appInfo';
import { doesAppRequireUpdate } from './appVersions';
import {
  type HealthAnswer,
  getAppUpdateUrl,
  getExerciseCacheMetadata,
  getMinimumAppVersion,
} from './healthAnswer';
import { requiredUpdate } from './requiredUpdate';

const TIMEOUT_MS = 10_000;

const metadataListeners = createListeners<[metadata: unknown], void | Promise<void>>();
let refresh: Promise<void> | undefined;

/** Tells the exercise catalogue the state of the server's copy. Returns a function that stops it. */
export const onExerciseCacheMetadata = metadataListeners.add;

/**
 * Asks the server for its state. This doesn't go through the client, because a session that is being refreshed would
 * delay it.
 */
export async function checkHealth(): Promise<HealthAnswer> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), TIMEOUT_MS);
  try {
    const response = await fetch(`${API_BASE_URL}/health`, {
      headers: { ...APP_INFO_HEADERS, Accept: 'application/json' },
      signal: patience.signal,
    });
    if (!response.ok) throw new Error(`Health check failed: ${response.status}`);
    return (await response.json()) as HealthAnswer;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Checks whether the server still accepts this version of the app. Never rejects. Simultaneous calls share one
 * request.
 */
export function refreshHealth(): Promise<void> {
  refresh ??= askAndPublish()
    .catch((error: unknown) => console.info('[Health] The server could not be asked:', error))
    .finally(() => (refresh = undefined));
  return refresh;
}

async function askAndPublish() {
  const answer = await checkHealth();
  const minimumVersion = getMinimumAppVersion(answer);
  if (minimumVersion && doesAppRequireUpdate(appVersion, minimumVersion)) {
    requiredUpdate.set({ currentVersion: appVersion, minimumVersion, updateUrl: getAppUpdateUrl(answer) });
    return;
  }
  requiredUpdate.set(null);
  const metadata = getExerciseCacheMetadata(answer);
  for (const listener of metadataListeners.all()) await listener(metadata);
}
