/*
 * Turns the states of seeding, sync and session into short texts for the debug cards. The tables
 * and switches are typed by the unions they describe, so a new phase or restore mode without a
 * text fails to compile.
 */
import type {
  ExerciseCacheBootstrapPhase,
  ExerciseCacheBootstrapResult,
} from '#/features/training/exercise-cache/exerciseCacheService';
import type { AuthRestoreMode } from '#/lib/session/sessionState';
import type { SyncState } from '#/db/sync/syncState';

/** Stands for a value that there isn't. */
export const NONE = '—';

export const sayCount = (count: number) => count.toLocaleString();

/**
 * Compares with null and undefined only, so a timestamp of 0 still prints as a date, in the
 * device's locale and time zone.
 */
export const sayTime = (at: string | number | null | undefined) =>
  at === null || at === undefined ? NONE : new Date(at).toLocaleString();

export const PHASES: Readonly<Record<ExerciseCacheBootstrapPhase['kind'], string>> = {
  idle: 'Idle',
  starting: 'Starting',
  downloading: 'Downloading',
  decrypting: 'Decrypting',
  parsing: 'Parsing',
  upserting: 'Saving',
  complete: 'Complete',
};

export const RESTORE_MODES: Readonly<Record<AuthRestoreMode, string>> = {
  none: 'None',
  server: 'Server restore',
  'app-token': 'App token restore',
  'cached-user-info': 'Cached userInfo fallback',
  'jwt-skeleton': 'JWT skeleton fallback',
  'manual-login': 'Interactive login',
  'offline-blocked': 'Blocked offline restore',
};

/**
 * Null stands for no finished run. With a total of 1200, 30 inserted and 5 updated, an English
 * locale reads “ok: 1,200 (30 new, 5 updated)”; only the total is grouped.
 */
export function saySeeding(result: ExerciseCacheBootstrapResult | null): string {
  if (!result) return NONE;
  switch (result.status) {
    case 'ok': {
      const { totalExercises, inserted, updated } = result;
      return `ok: ${sayCount(totalExercises)} (${inserted} new, ${updated} updated)`;
    }
    case 'failed':
      return `failed: ${result.error}`;
    case 'skipped-already-seeded':
      return `skipped: already seeded (${sayCount(result.count)})`;
    case 'skipped-retry-window':
      return 'skipped: retry window';
    case 'skipped-no-key':
      return 'skipped, no platform key';
    case 'skipped-wrong-platform':
      return 'skipped: wrong platform';
  }
}

/**
 * A sync that succeeded shows just its time, and one that failed shows its message in place of a
 * time.
 */
export function saySync(state: SyncState): string {
  switch (state.kind) {
    case 'never':
      return 'Not since the start';
    case 'running':
      return 'Running';
    case 'synced':
      return sayTime(state.at);
    case 'failed':
      return `failed: ${state.message}`;
  }
}

/** What a failure says of itself. */
export const sayFailure = (failure: unknown) =>
  failure instanceof Error && failure.message ? failure.message : String(failure);
