import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const KEY = 'language-requests-v1';

let known: ReadonlySet<string> | undefined;

/** The languages that somebody has asked for on this device. */
export async function readRequestedLanguages(): Promise<ReadonlySet<string>> {
  known ??= new Set(await readStored());
  return known;
}

/** Remembered until the app closes, also when it can't be written down. */
export async function markLanguageRequested(code: string): Promise<void> {
  const requested = await readRequestedLanguages();
  if (requested.has(code)) return;
  known = new Set([...requested, code]);
  await keyValueStore.set(KEY, JSON.stringify([...known])).catch(reportUnexpected);
}

async function readStored(): Promise<string[]> {
  try {
    const stored: unknown = JSON.parse((await keyValueStore.get(KEY)) ?? '[]');
    return Array.isArray(stored) ? stored.filter((code) => typeof code === 'string') : [];
  } catch {
    return [];
  }
}
