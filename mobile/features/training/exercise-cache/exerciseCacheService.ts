/*
 * Fills the device's exercises from one encrypted catalogue file: ask the gate, note the attempt,
 * download, decrypt, parse, check the count, write the rows and record the version last. Unforced
 * callers share one run. A forced run starts at once, and an earlier run that has yet to write
 * gives way and returns the newer one's result. Module state holds the shared run, the newest
 * forced one and a file whose writing failed. Failures come back as results, and a store tells
 * subscribers the phase.
 */
import { countSeededExercises, seedExercises } from '#/db/exercises/seedExercises';
import { APP_INFO_HEADERS } from '#/lib/client/appInfoHeaders';
import { CONTENT_BASE_URL, MEDIA_BASE_URL } from '#/lib/content/contentHost';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { createPauses } from '#/lib/turns/createPauses';
import { contentPlatform } from '#/platform/app-info/appInfo';
import { decryptSealed } from '#/platform/cipher/cipher';
import { EXERCISE_CACHE_KEY_BASE64 } from './cacheKey.generated';
import {
  DEFAULT_CACHE_VERSION,
  EXERCISE_CACHE_OBJECT_KEY,
  EXERCISE_CACHE_PLATFORM,
  MIN_SEEDED_EXERCISE_COUNT,
  RETRY_INTERVAL_MS,
  SUPPORTED_SCHEMA_VERSIONS,
} from './exerciseCacheConstants';
import { decideBootstrapGate, isCachePayloadComplete } from './exerciseCacheGate';
import { readCachePayload } from './readCachePayload';
import {
  getExerciseCacheSeedVersionInfo,
  markAttempt,
  markSeeded,
  readLastAttempt,
  readMarkers,
} from './seedRecord';

/**
 * The total is what the file holds. Rows left alone because they are newer count as neither
 * inserted nor updated.
 */
export type ExerciseCacheBootstrapResult =
  | { status: 'ok'; totalExercises: number; inserted: number; updated: number }
  | { status: 'failed'; error: string }
  | { status: 'skipped-already-seeded'; count: number }
  | { status: 'skipped-retry-window' | 'skipped-no-key' | 'skipped-wrong-platform' };

export type ExerciseCacheBootstrapPhase =
  | { kind: 'idle' | 'starting' | 'downloading' | 'decrypting' | 'parsing' }
  | { kind: 'upserting'; exercises: number }
  | { kind: 'complete'; result: ExerciseCacheBootstrapResult };

export type ExerciseCacheReconcileResult =
  | ExerciseCacheBootstrapResult
  | { status: 'skipped-no-metadata' | 'skipped-unsupported-schema' | 'skipped-current' };

/** Enough for the file on the slowest line on which anything else still works. */
const DOWNLOAD_MS = 180_000;

interface BootstrapOptions {
  force?: boolean;
  cacheVersion?: string | number;
  replaceExisting?: boolean;
}

interface Run {
  /**
   * Passes the gate unasked and takes precedence over runs begun earlier.
   */
  isForced: boolean;
  cacheVersion: string;
  replaceExisting: boolean;
}

const phase = createExternalStore<ExerciseCacheBootstrapPhase>({ initialValue: { kind: 'idle' } });
export const getBootstrapPhase = phase.getSnapshot;
export const subscribeBootstrapStatus = (listener: (phase: ExerciseCacheBootstrapPhase) => void) =>
  phase.subscribe(() => listener(phase.getSnapshot()));

interface StartedRun {
  run: Run;
  result: Promise<ExerciseCacheBootstrapResult>;
}
/**
 * Shared by unforced callers until it ends, whatever the outcome.
 */
let unforced: StartedRun | undefined;
/**
 * Stays after success, so that a slower run from before it can still see that it was overtaken.
 */
let newestForced: StartedRun | undefined;

/** What a full device has refused. It is tried again whenever the person returns, and loaded only once. */
let refused: { cacheVersion: string; file: Uint8Array<ArrayBuffer> } | undefined;

/** Fills the device's exercises from the catalogue file, unless that was done or tried a short while ago. */
export function bootstrapExerciseCacheIfNeeded({
  force,
  cacheVersion,
  replaceExisting,
}: BootstrapOptions = {}): Promise<ExerciseCacheBootstrapResult> {
  const run: Run = {
    isForced: force === true,
    cacheVersion: toVersionText(cacheVersion) ?? DEFAULT_CACHE_VERSION,
    replaceExisting: replaceExisting === true,
  };
  if (run.isForced) return startForced(run);
  // The options of a later caller have no effect here, the run under way keeps its own.
  if (unforced) return unforced.result;
  const started = {
    run,
    result: bootstrap(run).finally(() => {
      if (unforced === started) unforced = undefined;
    }),
  };
  unforced = started;
  return started.result;
}

/** While it runs, and once it has succeeded, no earlier run writes any more. */
function startForced(run: Run) {
  const started = {
    run,
    result: bootstrap(run).then((result) => {
      // A failed run must not keep an earlier one from writing. If a newer run has taken its place
      // meanwhile, that one stays.
      if (result.status !== 'ok' && newestForced === started) newestForced = undefined;
      return result;
    }),
  };
  newestForced = started;
  return started.result;
}

async function bootstrap(run: Run): Promise<ExerciseCacheBootstrapResult> {
  phase.set({ kind: 'starting' });
  // newestForced is read here before startForced puts the new run there, so a forced run is given
  // its predecessor and not itself.
  const result = await seed(run, newestForced).catch((failure: unknown): ExerciseCacheBootstrapResult => ({
    status: 'failed',
    error: failure instanceof Error ? failure.message : String(failure),
  }));
  phase.set({ kind: 'complete', result });
  return result;
}

async function seed(run: Run, forcedBefore: StartedRun | undefined): Promise<ExerciseCacheBootstrapResult> {
  if (contentPlatform !== EXERCISE_CACHE_PLATFORM) return { status: 'skipped-wrong-platform' };
  if (!EXERCISE_CACHE_KEY_BASE64) return { status: 'skipped-no-key' };
  // A forced run may have done everything a moment ago.
  if (!run.isForced) await forcedBefore?.result;
  // A skip ends before the attempt is noted, so it does not prolong the retry window.
  const skipped = await askGate(run);
  if (skipped) return skipped;

  // Noted before the download, so a try that fails or is cut off counts too. After one at 10:00,
  // unforced runs on a device without exercises skip until 16:00.
  await markAttempt(Date.now());
  phase.set({ kind: 'downloading' });
  const { cacheVersion } = run;
  const file =
    refused?.cacheVersion === cacheVersion
      ? refused.file
      : await downloadEncryptedCache({ cacheVersion, cacheBust: run.isForced });
  phase.set({ kind: 'decrypting' });
  const pause = createPauses();
  const opened = await decryptSealed(file, EXERCISE_CACHE_KEY_BASE64);
  await pause();
  phase.set({ kind: 'parsing' });
  const { schemaVersion, exerciseCount, exercises, payloads } = await readCachePayload(
    opened,
    MEDIA_BASE_URL,
  );
  // Checked before the write, so a file with 1 of 2 announced exercises leaves the rows as they
  // were.
  if (!isCachePayloadComplete(exercises.length, exerciseCount)) {
    throw new Error(`The exercise cache is incomplete: ${exercises.length} of ${exerciseCount}`);
  }

  phase.set({ kind: 'upserting', exercises: exercises.length });
  // Kept only after it was opened and counted, so a damaged file is downloaded anew next time. If
  // the write throws, it stays for the next run of the same version.
  refused = { cacheVersion, file };
  const seeded = await seedExercises(exercises, {
    payloads,
    replaceExisting: run.replaceExisting,
    // Only a forced run begun after this one wins. This run itself does not, nor does the one that
    // was newest when it started.
    findWinner: () => (newestForced?.run === run || newestForced === forcedBefore ? undefined : newestForced),
  });
  refused = undefined;
  // Returns without a marker, or the older version would be recorded over the newer rows.
  if ('winner' in seeded) return seeded.winner.result;
  // Comes after the rows, so a write that breaks off is not recorded as a finished seed of this
  // version.
  await markSeeded(schemaVersion, run.cacheVersion, Date.now());
  return { status: 'ok', totalExercises: exercises.length, ...seeded.counts };
}

async function askGate({ isForced }: Run): Promise<ExerciseCacheBootstrapResult | null> {
  const [markers, existingCount, lastAttemptedAtMs] = await Promise.all([
    readMarkers(),
    countSeededExercises(),
    readLastAttempt(),
  ]);
  const decision = decideBootstrapGate({
    force: isForced,
    hasCompletionMarker: markers.current !== null,
    existingCount,
    minSeededExerciseCount: MIN_SEEDED_EXERCISE_COUNT,
    hasLegacyMarker: markers.legacy !== null,
    lastAttemptedAtMs,
    nowMs: Date.now(),
    retryIntervalMs: RETRY_INTERVAL_MS,
  });
  switch (decision) {
    case 'skip-already-seeded':
      return { status: 'skipped-already-seeded', count: existingCount };
    case 'skip-retry-window':
      return { status: 'skipped-retry-window' };
    case 'legacy-migration': // rows of the old file are brought up to the new one
    case 'seed':
      return null;
  }
}

export async function downloadEncryptedCache({
  cacheVersion = DEFAULT_CACHE_VERSION,
  cacheBust = false,
}: { cacheVersion?: string | number; cacheBust?: boolean } = {}): Promise<Uint8Array<ArrayBuffer>> {
  const version = encodeURIComponent(toVersionText(cacheVersion) ?? DEFAULT_CACHE_VERSION);
  // Gives each forced download a new address, so that a cache keyed by address does not answer
  // with an earlier file.
  const fresh = cacheBust ? `&cb=${Date.now()}` : '';
  const url = `${CONTENT_BASE_URL}/${EXERCISE_CACHE_OBJECT_KEY}?v=${version}${fresh}`;
  // A signal that dies without an error would keep all later tries waiting.
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), DOWNLOAD_MS);
  try {
    const response = await fetch(url, {
      headers: { ...APP_INFO_HEADERS, Accept: 'application/octet-stream' },
      signal: patience.signal,
    });
    // fetch resolves for a 404 or 503 as well, and such a body is no catalogue.
    if (!response.ok) {
      throw new Error(
        `Failed to download exercise cache from CDN (${response.status} ${response.statusText}), url=${url}`,
      );
    }
    // Awaited inside the try, so the time limit covers the body and not just the headers.
    return new Uint8Array(await response.arrayBuffer());
  } finally {
    clearTimeout(timer);
  }
}

/** Whether a whole catalogue was written, and is still there. */
export async function isExerciseCacheSeeded(): Promise<boolean> {
  // One row is enough here, while the gate asks for 150 before it skips.
  const [{ current }, count] = await Promise.all([readMarkers(), countSeededExercises()]);
  return current !== null && count > 0;
}

/** Loads the catalogue again when the server has another one than this device. */
export async function reconcileExerciseCacheMetadata(
  metadata: unknown,
): Promise<ExerciseCacheReconcileResult> {
  const announced = (metadata ?? {}) as Record<string, unknown>;
  // Takes 2 and '2' alike. A missing version becomes NaN and ends as no metadata.
  const schemaVersion = Number(toVersionText(announced.schemaVersion) ?? Number.NaN);
  if (!Number.isInteger(schemaVersion)) return { status: 'skipped-no-metadata' };
  if (!SUPPORTED_SCHEMA_VERSIONS.includes(schemaVersion)) return { status: 'skipped-unsupported-schema' };
  // The first of the three that is given: schemaVersion '2' with objectVersion 7 makes '7'.
  const cacheVersion =
    toVersionText(announced.cacheVersion) ?? toVersionText(announced.objectVersion) ?? String(schemaVersion);

  // Asks for rows as well, since the recorded version alone would hide that the device was
  // emptied.
  const isCurrent = async () => {
    const [count, seeded] = await Promise.all([countSeededExercises(), getExerciseCacheSeedVersionInfo()]);
    return (
      count > 0 && seeded.schemaVersion === String(schemaVersion) && seeded.cacheVersion === cacheVersion
    );
  };
  if (await isCurrent()) return { status: 'skipped-current' };
  if (unforced?.run.cacheVersion === cacheVersion) {
    // At the first start the same file is on its way already.
    await unforced.result;
    // Asked again, because the run may have failed or been skipped. In that case a forced one
    // follows.
    if (await isCurrent()) return { status: 'skipped-current' };
  }
  // Replacing takes out the rows that the new catalogue lacks, but not the person's own.
  return bootstrapExerciseCacheIfNeeded({ force: true, cacheVersion, replaceExisting: true });
}

/** Reads a version as servers write it, as text or number. Null if there is none. */
function toVersionText(version: unknown): string | null {
  // NaN and infinite numbers count as no version, and so does blank text.
  if (typeof version === 'number' && Number.isFinite(version)) return String(version);
  return typeof version === 'string' && version.trim() ? version.trim() : null;
}
