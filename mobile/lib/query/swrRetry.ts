import { clamp } from '@corvanta/shared/src/utils/clamp';
import type { SWRConfiguration } from 'swr';
import { isOnline } from '#/lib/connectivity/connectivity';

export const SWR_ERROR_RETRY_COUNT = 4;
export const SWR_ERROR_RETRY_INTERVAL_MS = 2000;
export const SWR_ERROR_RETRY_MAX_DELAY_MS = 30_000;

const RETRYABLE_REFUSALS = [408, 425, 429]; // these statuses mean "not now" rather than "no"
const MAX_DOUBLINGS = 8;

export type RetryDecision =
  | { retry: true; delayMs: number }
  | { retry: false; reason: 'offline' | 'not-retryable' | 'exhausted' };

type RetryQuestion = {
  error: unknown;
  retryCount: number;
  maxRetryCount?: number | undefined;
  online: boolean;
  /** A number from 0 up to but not including 1. */
  random?: () => number;
};

export function decideSwrRetry(question: RetryQuestion): RetryDecision {
  const { error, retryCount, maxRetryCount = SWR_ERROR_RETRY_COUNT, online, random } = question;
  if (!online) return { retry: false, reason: 'offline' };
  if (!isRetryableSwrError(error)) return { retry: false, reason: 'not-retryable' };
  if (retryCount > maxRetryCount) return { retry: false, reason: 'exhausted' };
  return { retry: true, delayMs: swrRetryDelayMs(retryCount, random) };
}

/** Doubles with each retry and varies by half, so that many phones don't come back at the same moment. */
export function swrRetryDelayMs(retryCount: number, random: () => number = Math.random): number {
  const doublings = clamp(retryCount, 0, MAX_DOUBLINGS);
  const delay = (random() + 0.5) * SWR_ERROR_RETRY_INTERVAL_MS * 2 ** doublings;
  return Math.min(Math.round(delay), SWR_ERROR_RETRY_MAX_DELAY_MS);
}

export function isRetryableSwrError(error: unknown): boolean {
  const status = swrErrorStatus(error);
  return status === undefined || status >= 500 || RETRYABLE_REFUSALS.includes(status);
}

export function swrErrorStatus(error: unknown): number | undefined {
  if (typeof error !== 'object' || error === null || !('status' in error)) return undefined;
  return typeof error.status === 'number' ? error.status : undefined;
}

export const swrOnErrorRetry: NonNullable<SWRConfiguration['onErrorRetry']> = (
  error,
  _key,
  { errorRetryCount },
  revalidate,
  options,
) => {
  const decision = decideSwrRetry({
    error,
    retryCount: options.retryCount,
    maxRetryCount: errorRetryCount,
    online: isOnline(),
  });
  if (decision.retry) setTimeout(() => void revalidate(options), decision.delayMs);
};
