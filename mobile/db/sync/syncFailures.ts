import { getT } from '#/lib/localization/chosenLanguage';
import { reporter } from '#/lib/reporting/reporter';
import type { ReportLevel } from '#/platform/crash-reporter/crashReport';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

export type SyncPhase = 'prepare' | 'push-workouts' | 'push-goals' | 'push-records' | 'pull';

export interface SyncFailure {
  phase: SyncPhase;
  /** Since the run began. */
  durationMs: number;
  continuationDepth: number;
  httpStatus?: number | undefined;
  errorName?: string | undefined;
  /** The text to show to the person. */
  friendlyMessage: string;
  detail: string;
}

const NETWORK_TEXTS = /network request failed|failed to fetch|request timed out/i;

export function extractHttpStatus(failure: unknown): number | undefined {
  const status = isRecord(failure) ? failure.status : undefined;
  const number = typeof status === 'string' ? Number.parseInt(status, 10) : status;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** Whether the server has a problem or can't be reached, so that going on is useless. */
export function isServerDistressError(failure: unknown): boolean {
  const status = extractHttpStatus(failure);
  if (status !== undefined) return status >= 500 || status === 429;
  return failure instanceof Error && failure.name === 'NetworkError';
}

export function formatUnknownError(failure: unknown): string {
  if (isRecord(failure) && typeof failure.message === 'string') return failure.message;
  return typeof failure === 'string' ? failure : (JSON.stringify(failure) ?? '');
}

export function toFriendlySyncMessage(failure: unknown): string {
  const t = getT();
  return isServerDistressError(failure)
    ? t("Corvanta can't be reached right now. Your changes are safe on this device.")
    : t("Syncing didn't work this time. Your changes are safe on this device.");
}

export function reportSyncFailure(failure: unknown, record: SyncFailure): void {
  const { phase, httpStatus, errorName, detail } = record;
  reporter.captureException(toError(failure, detail || 'Sync failed'), {
    level: toLevel(record),
    tags: {
      'sync.event': 'sync_cycle_failed',
      'sync.phase': phase,
      ...(httpStatus !== undefined && { 'sync.http_status': String(httpStatus) }),
      ...(errorName && { 'sync.error_name': errorName }),
    },
    contexts: { sync: { ...record } },
  });
}

function toLevel({ httpStatus, errorName, detail }: SyncFailure): ReportLevel {
  if (httpStatus === 401 || httpStatus === 403) return 'warning';
  return errorName === 'NetworkError' || NETWORK_TEXTS.test(detail) ? 'warning' : 'error';
}

/** Reports that one part of a run failed. The others continue. */
export function reportPushFailure(phase: SyncPhase, name: string, failure: unknown): void {
  console.warn(`[Sync ${name.toLowerCase()} push failed] ${formatUnknownError(failure)}`);
  reporter.captureException(toError(failure, `${name} push failed`), {
    level: 'warning',
    tags: { 'sync.event': 'push_failed', 'sync.phase': phase },
  });
}

const toError = (failure: unknown, message: string) =>
  failure instanceof Error ? failure : new Error(message);
