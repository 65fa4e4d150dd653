import { bytesToBase64 } from '@corvanta/shared/src/utils/bytesToBase64';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import type { SessionRole } from './partnerSessionState';

/** The session that a restart of the app goes on with. */
export interface PersistedPartnerSession {
  sessionId: string;
  role: SessionRole;
  /** The workout that it belongs to. */
  workoutId: string;
  /** Epoch milliseconds. */
  savedAt: number;
}

const KEY = 'partnerSession.v2';
const DOCUMENT_KEY = `${KEY}.document`;
const VALID_MS = 12 * 60 * 60 * 1000;
/** A phone's database hands out rows of at most 2 MB. */
const MOST_SIGNS = 1_500_000;

const ignoreFailure = () => undefined;

export async function savePersistedSession(
  session: Omit<PersistedPartnerSession, 'savedAt'>,
  nowMs = Date.now(),
) {
  await keyValueStore.set(KEY, JSON.stringify({ ...session, savedAt: nowMs })).catch(ignoreFailure);
}

export async function loadPersistedSession(nowMs = Date.now()): Promise<PersistedPartnerSession | null> {
  const { sessionId, role, workoutId, savedAt = 0 } = toRecord(await readJson(KEY));
  if (typeof sessionId !== 'string' || !sessionId || typeof workoutId !== 'string') return null;
  if (role !== 'creator' && role !== 'joiner') return null;
  if (typeof savedAt !== 'number' || nowMs - savedAt > VALID_MS) {
    void clearPersistedSession();
    return null;
  }
  return { sessionId, role, workoutId, savedAt };
}

export const clearPersistedSession = () => keyValueStore.removeMany([KEY, DOCUMENT_KEY]).catch(ignoreFailure);

async function readJson(key: string): Promise<unknown> {
  try {
    return JSON.parse((await keyValueStore.get(key)) ?? 'null');
  } catch {
    return null;
  }
}

/**
 * The document as this phone had it. It tells after a restart what others have removed meanwhile, and what was added here
 * without a signal, which nobody has seen yet.
 */
export async function saveDocumentCopy(sessionId: string, content: Uint8Array) {
  const text = JSON.stringify({ sessionId, content: bytesToBase64(content) });
  if (text.length <= MOST_SIGNS) await keyValueStore.set(DOCUMENT_KEY, text).catch(ignoreFailure);
  else await keyValueStore.remove(DOCUMENT_KEY).catch(ignoreFailure);
}

export async function loadDocumentCopy(sessionId: string): Promise<Uint8Array | null> {
  const copy = toRecord(await readJson(DOCUMENT_KEY));
  if (copy.sessionId !== sessionId || typeof copy.content !== 'string') return null;
  return Uint8Array.from(atob(copy.content), (sign) => sign.charCodeAt(0));
}
