import { createTurns } from '#/lib/turns/createTurns';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import type { SavedWorkoutState } from './session/restoreWorkout';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The open workout's snapshot, which brings it back after a crash though the database was not reached. */

const STATE_KEY = 'workout-state-v1';
export const CHUNK_SIZE = 250_000; // a phone's database hands out rows of at most 2 MB, and a character takes up to 3 bytes
const READ_DEADLINE_MS = 2000;

const chunkKey = (index: number, revision: string | undefined) =>
  revision ? `${STATE_KEY}.${revision}.${index}` : `${STATE_KEY}.${index}`;

const inTurn = createTurns();
/** What the last save left, read at the start: a browser that is closing has time for a write, not for a reading. */
let storedHeader: ChunkHeader | null | undefined;
/** Counts the requests, so that an older save can be skipped when a newer one follows. */
let newestRequest = 0;

/** Never rejects: the database holds the workout as well. */
export function saveWorkoutState(state: object): Promise<void> {
  const request = (newestRequest += 1);
  return inTurn(async () => {
    if (request !== newestRequest) return;
    try {
      const before = storedHeader === undefined ? await readHeader() : storedHeader;
      storedHeader = await write(toSavedText(state));
      await removeChunks(before);
    } catch (error) {
      console.warn('[workoutPersistence] Failed to save workout state:', error);
    }
  });
}

/**
 * Call this before `saveWorkoutState` when the app is left. A browser page that is being closed never learns that
 * the previous write has ended. A state that is too long for one value still has to wait for its turn.
 */
export function saveWorkoutStateAtOnce(state: object) {
  const text = toSavedText(state);
  if (text.length <= CHUNK_SIZE) void keyValueStore.set(STATE_KEY, text).catch(reportUnexpected);
}

/** Removes the snapshot, and whatever was still waiting to be saved. */
export function clearWorkoutState(): Promise<void> {
  newestRequest += 1;
  return inTurn(async () => {
    const before = await readHeader();
    await keyValueStore.remove(STATE_KEY);
    storedHeader = null;
    await removeChunks(before);
  });
}

/** Returns the snapshot, or null if there is none or it can't be read in time. */
export async function loadWorkoutState(): Promise<SavedWorkoutState | null> {
  const deadline = createDeadline(READ_DEADLINE_MS);
  try {
    const text = await deadline.race(keyValueStore.get(STATE_KEY));
    if (text === 'late') {
      console.warn('[workoutPersistence] Timed out reading workout state');
      return null;
    }
    const parsed: unknown = JSON.parse(text ?? 'null');
    const header = getChunkMetadataFromParsed(parsed);
    if (storedHeader === undefined) storedHeader = header;
    if (!header) return parsed as SavedWorkoutState | null;

    const chunks: string[] = [];
    for (let index = 0; index < header.chunkCount; index += 1) {
      const chunk = await deadline.race(keyValueStore.get(chunkKey(index, header.revision)));
      if (chunk === 'late') {
        const place = `${index}/${header.chunkCount}`;
        console.warn(`[workoutPersistence] Timed out reading workout state chunk ${place}`);
        return null;
      }
      if (!chunk) return null;
      chunks.push(chunk);
    }
    return JSON.parse(chunks.join('')) as SavedWorkoutState;
  } catch (error) {
    console.warn('[workoutPersistence] Failed to load workout state:', error);
    return null;
  } finally {
    deadline.end();
  }
}

interface ChunkHeader {
  __chunked: true;
  chunkCount: number;
  revision?: string;
}

function getChunkMetadataFromParsed(parsed: unknown): ChunkHeader | null {
  if (typeof parsed !== 'object' || parsed === null || !('__chunked' in parsed) || !parsed.__chunked)
    return null;
  if (!('chunkCount' in parsed) || typeof parsed.chunkCount !== 'number') return null;
  const revision = 'revision' in parsed && typeof parsed.revision === 'string' ? parsed.revision : '';
  return { __chunked: true, chunkCount: parsed.chunkCount, ...(revision && { revision }) };
}

async function readHeader(): Promise<ChunkHeader | null> {
  try {
    return getChunkMetadataFromParsed(JSON.parse((await keyValueStore.get(STATE_KEY)) ?? 'null'));
  } catch {
    return null; // what doesn't read is replaced
  }
}

/** The header comes last, so that a reader finds either the old state or the new one. */
async function write(text: string): Promise<ChunkHeader | null> {
  if (text.length <= CHUNK_SIZE) {
    await keyValueStore.set(STATE_KEY, text);
    return null;
  }
  const chunkCount = Math.ceil(text.length / CHUNK_SIZE);
  const revision = `${Date.now().toString(36)}${Math.random().toString(36).slice(2, 8)}`;
  for (let index = 0; index < chunkCount; index += 1) {
    const chunk = text.slice(index * CHUNK_SIZE, (index + 1) * CHUNK_SIZE);
    await keyValueStore.set(chunkKey(index, revision), chunk);
  }
  const header: ChunkHeader = { __chunked: true, chunkCount, revision };
  await keyValueStore.set(STATE_KEY, JSON.stringify(header));
  return header;
}

async function removeChunks(header: ChunkHeader | null) {
  if (!header || header.chunkCount <= 0) return;
  const keys = Array.from({ length: header.chunkCount }, (_none, index) => chunkKey(index, header.revision));
  await keyValueStore.removeMany(keys);
}

const toSavedText = (state: object) => toPlainText({ ...state, savedAt: new Date().toISOString() });

/** An emoji is two code units, and a store destroys the halves that a cut between them leaves. */
const toPlainText = (state: object) =>
  JSON.stringify(state).replaceAll(
    /[\ud800-\udfff]/g,
    (unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/** One limit for all reads together. */
function createDeadline(ms: number) {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<'late'>((resolve) => {
    timer = setTimeout(() => resolve('late'), ms);
  });
  return {
    race: <Result>(read: Promise<Result>) => Promise.race([read, late]),
    end: () => clearTimeout(timer),
  };
}
