/*
 * Runs the whole seeding against a started server and the app's database, with fetch wrapped so
 * that requests can be counted or replaced. Each test resets the seed record and the rows, but the
 * service's module state, such as its newest forced run, lives on from one to the next. Where the
 * order of starts matters, a test waits until the download was called before it begins the next
 * run. The last two check the gate's pure functions by themselves.
 */
import { createCipheriv, randomBytes } from 'node:crypto';
import { CATALOGUE_VERSION } from '@corvanta/shared/src/training/exercises/catalogueVersion.generated';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { database } from '#/db/database';
import { clearLocalExercises, countExercises, getExercisesByCodes } from '#/db/exercises/localExercises';
import { listExercisePictures } from '#/db/exercises/listExercisePictures';
import { upsertExercises } from '#/db/exercises/upsertExercises';
import { type RunningServer, start } from '../../../../server/src/start';
import { EXERCISE_CACHE_KEY_BASE64 } from './cacheKey.generated';
import { type BootstrapGateInput, decideBootstrapGate, isCachePayloadComplete } from './exerciseCacheGate';
import {
  bootstrapExerciseCacheIfNeeded as bootstrap,
  isExerciseCacheSeeded,
  reconcileExerciseCacheMetadata as reconcile,
  subscribeBootstrapStatus,
} from './exerciseCacheService';
import { clearBootstrapRetryWindow, resetExerciseCacheBootstrapState } from './seedRecord';

const { schemaVersion, cacheVersion, exerciseCount } = CATALOGUE_VERSION;
const NOW = Date.now();

let server: RunningServer;
let download: ReturnType<typeof vi.fn<(url: string) => Promise<Response>>>;

/** Whichever server the app means, the one of this test answers. */
beforeEach(async () => {
  server = await start();
  // Taken before the stub goes in, or the wrapper would call itself.
  const reach = fetch;
  download = vi.fn<(url: string) => Promise<Response>>((url) =>
    reach(url.replace(/^http:..[^/]+/, server.url)),
  );
  vi.stubGlobal('fetch', download);
  // An attempt noted by the test before would make an unforced run skip.
  await resetExerciseCacheBootstrapState();
  await clearLocalExercises();
});
afterEach(async () => {
  vi.unstubAllGlobals();
  await server.close();
});

test('a fresh install downloads the catalogue once, whoever asks for it', async () => {
  const phases: string[] = [];
  const stop = subscribeBootstrapStatus(({ kind }) => phases.push(kind));
  const announced = { schemaVersion, cacheVersion };
  // The second call gets the promise of the first. Reconciling finds that run under way for the
  // same version, waits for it and then has nothing left to load.
  const results = await Promise.all([bootstrap(), bootstrap(), reconcile(announced)]);
  stop();
  const seeded = { status: 'ok', totalExercises: exerciseCount, inserted: exerciseCount, updated: 0 };
  expect(results).toEqual([seeded, seeded, { status: 'skipped-current' }]);
  expect(download).toHaveBeenCalledOnce();
  // Each phase comes once, since the three callers share one run.
  expect(phases).toEqual(['starting', 'downloading', 'decrypting', 'parsing', 'upserting', 'complete']);
  expect(await bootstrap()).toEqual({ status: 'skipped-already-seeded', count: exerciseCount });
  expect(await isExerciseCacheSeeded()).toBe(true);
  expect((await listExercisePictures(1))[0]).toMatch(/content.media.exercises.BARBELL\.BENCH\.PRESS\.webp$/);
});

test('nor does it when the server is heard first', async () => {
  const forced = reconcile({ schemaVersion, cacheVersion });
  // Once the download is called, the forced run is under way. The unforced one then waits for it
  // and finds the rows and the marker in place.
  await vi.waitFor(() => expect(download).toHaveBeenCalledOnce());
  expect(await bootstrap()).toEqual({ status: 'skipped-already-seeded', count: exerciseCount });
  expect(await forced).toMatchObject({ status: 'ok' });
  expect(download).toHaveBeenCalledOnce();
});

test('a failed download is tried again after a while, or when the person is back', async () => {
  // The attempt is noted before the download, so a 503 starts the retry window too.
  server.moods.status = 503;
  const failure = { status: 'failed', error: expect.stringContaining('(503 Service Unavailable), url=') };
  expect(await bootstrap()).toEqual(failure);
  delete server.moods.status;
  // The server answers again, yet the window still holds the run back.
  expect(await bootstrap()).toEqual({ status: 'skipped-retry-window' });
  await clearBootstrapRetryWindow();
  expect(await bootstrap()).toMatchObject({ status: 'ok' });
});

test('a catalogue that a full device refuses is loaded once, however often it is tried', async () => {
  const write = vi.spyOn(database, 'write').mockRejectedValue(new Error('database or disk is full'));
  for (let again = 0; again < 3; again += 1) {
    // Reconciling forces its run, so the retry window does not stop the second and third try.
    expect(await reconcile({ schemaVersion, cacheVersion })).toMatchObject({ status: 'failed' });
  }
  write.mockRestore();
  // Writes the file kept from the refused tries, which is why one download is enough.
  expect(await reconcile({ schemaVersion, cacheVersion })).toMatchObject({ status: 'ok' });
  expect(download).toHaveBeenCalledOnce();
});

/**
 * Its date is old enough that a catalogue entry with the same code replaces it, unless a test
 * gives another.
 */
const exercise = (exerciseCode: string, more: Partial<Exercise> = {}): Exercise => ({
  exerciseCode,
  exerciseName: 'As it was',
  publishStatusCode: 'PUBLISHED',
  updatedAt: '2020-01-01T00:00:00Z',
  ...more,
});

test('a new catalogue takes out what it lacks, but nothing of the person’s and nothing newer', async () => {
  // Four cases: gone from the catalogue, the person's own, newer than the catalogue's entry, and
  // older than it.
  await upsertExercises([
    exercise('WITHDRAWN'),
    exercise('MINE', { publishStatusCode: 'UNREVIEWED', ownerUserId: 'me' }),
    exercise('PLANK', { updatedAt: new Date(NOW).toISOString() }),
    exercise('CRUNCH'),
  ]);
  // Keys are read as spelled, so SchemaVersion with a capital counts as no version.
  expect(await reconcile({ SchemaVersion: 1 })).toEqual({ status: 'skipped-no-metadata' });
  expect(await reconcile({ schemaVersion: 99 })).toEqual({ status: 'skipped-unsupported-schema' });
  // PLANK and CRUNCH have rows already, so two fewer are inserted. Only CRUNCH is updated, as the
  // row of PLANK is newer.
  const seeded = { status: 'ok', inserted: exerciseCount - 2, updated: 1 };
  expect(await reconcile({ schemaVersion: '2', objectVersion: 7 })).toMatchObject(seeded);
  const left = await getExercisesByCodes(['WITHDRAWN', 'MINE', 'PLANK', 'CRUNCH']);
  expect(Object.fromEntries([...left].map(([code, { exerciseName }]) => [code, exerciseName]))).toEqual({
    MINE: 'As it was',
    PLANK: 'As it was',
    CRUNCH: 'Crunch',
  });
  // Versions are compared as text, so the 7 from before and '7' are the same.
  expect(await reconcile({ schemaVersion: '2', objectVersion: '7' })).toEqual({ status: 'skipped-current' });
});

/**
 * Builds a file in the form that the app opens: a 12-byte nonce, the AES-GCM ciphertext, then the
 * 16-byte tag. The text inside has one JSON object per line, the header first.
 */
function sealed(lines: object[]) {
  const nonce = randomBytes(12);
  const cipher = createCipheriv('aes-256-gcm', Buffer.from(EXERCISE_CACHE_KEY_BASE64, 'base64'), nonce);
  const text = lines.map((line) => JSON.stringify(line)).join('\n');
  return new Response(Buffer.concat([nonce, cipher.update(text), cipher.final(), cipher.getAuthTag()]));
}

test('a file that is incomplete or was tampered with changes nothing', async () => {
  await upsertExercises([exercise('OLD')]);
  // The header announces two exercises and one follows, so the run fails before it writes, and OLD
  // stays although it was to be replaced.
  download.mockResolvedValueOnce(sealed([{ schemaVersion: 2, exerciseCount: 2 }, exercise('NEW')]));
  expect(await bootstrap({ force: true, replaceExisting: true })).toMatchObject({ status: 'failed' });
  // Random bytes do not pass the check of the GCM tag.
  download.mockResolvedValueOnce(new Response(randomBytes(500)));
  expect(await bootstrap({ force: true, replaceExisting: true })).toMatchObject({ status: 'failed' });
  expect([...(await getExercisesByCodes(['OLD', 'NEW'])).keys()]).toEqual(['OLD']);
  // A row alone is not enough, the completion marker is needed too.
  expect(await isExerciseCacheSeeded()).toBe(false);
});

test('a run that a forced one has overtaken ends with its result', async () => {
  const file = (code: string) => sealed([{ schemaVersion: 2, exerciseCount: 1 }, exercise(code)]);
  // Holds back the answer to the first download until the forced run is through.
  let arrive = (_response: Response) => {};
  download.mockReturnValueOnce(new Promise((done) => (arrive = done)));
  const slow = bootstrap();
  await vi.waitFor(() => expect(download).toHaveBeenCalledOnce());
  download.mockResolvedValueOnce(file('NEWER'));
  const forced = bootstrap({ force: true });
  await forced;
  arrive(file('OLDER'));
  // The very same object: the slow run sees that a newer forced one exists, writes nothing and
  // hands on its result.
  expect(await slow).toBe(await forced);
  expect(await countExercises()).toBe(1);
});

// Each case is laid over a device without rows or markers, with a minimum of 100 rows and an
// interval of 1000 ms. An attempt exactly 1000 ms old is over. One from 5000 ms ahead is not,
// since -5000 is less than 1000.
test.each<[string, Partial<BootstrapGateInput>, string]>([
  ['forced', { force: true, hasCompletionMarker: true, existingCount: 999 }, 'seed'],
  ['seeded', { hasCompletionMarker: true, existingCount: 100 }, 'skip-already-seeded'],
  ['seeded, then emptied', { hasCompletionMarker: true, existingCount: 99 }, 'seed'],
  [
    'of an older version',
    { hasLegacyMarker: true, existingCount: 1, lastAttemptedAtMs: NOW },
    'legacy-migration',
  ],
  ['of an older version, emptied', { hasLegacyMarker: true, lastAttemptedAtMs: NOW }, 'skip-retry-window'],
  ['tried a while ago', { lastAttemptedAtMs: NOW - 1000 }, 'seed'],
  ['tried in the future', { lastAttemptedAtMs: NOW + 5000 }, 'skip-retry-window'],
  ['tried at no time', { lastAttemptedAtMs: Number.NaN }, 'seed'],
])('a device %s: %o leads to %s', (_name, gate, decision) => {
  const fresh = {
    force: false,
    hasCompletionMarker: false,
    existingCount: 0,
    minSeededExerciseCount: 100,
    hasLegacyMarker: false,
    nowMs: NOW,
    retryIntervalMs: 1000,
  };
  expect(decideBootstrapGate({ ...fresh, ...gate })).toBe(decision);
});

test('a payload is complete when it holds as many as it says', () => {
  // Pairs of the count held and the count announced. Nothing held is not complete even if 0 was
  // announced, and a missing announcement is no objection.
  const cases: [number, unknown][] = [[0, 0], [5, undefined], [5, 6], [6, 6]]; // prettier-ignore
  expect(cases.map(([count, expected]) => isCachePayloadComplete(count, expected))).toEqual([
    false,
    true,
    false,
    true,
  ]);
});
