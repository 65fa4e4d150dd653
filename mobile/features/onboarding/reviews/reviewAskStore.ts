import { isQuietMoment } from '#/components/sheet/quietMoment';
import { trackReviewAsk } from '#/lib/reporting/productAnalytics';
import { createTurns } from '#/lib/turns/createTurns';
import { navigateToRateApp } from '#/shell/navigation/navigateFromAnywhere';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { isInAppReviewDisabledInRuntime } from '#/platform/store/storeReview';
import {
  markReviewAskShown,
  migrateLegacyReviewState,
  normalizeReviewAskState,
  recordWorkoutFinished,
  reviewAskEligibility,
  type ReviewAskState,
} from './reviewAsk';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const REVIEW_ASK_STORAGE_KEY = 'corvanta-review-ask-v2';
const LEGACY_REVIEW_REQUEST_STORAGE_KEY = 'corvanta-review-request-state-v1';

/** After the summary has gone. */
const ASK_DELAY_MS = 900;

const inTurn = createTurns();

function parse(text: string | null): unknown {
  try {
    return text === null ? null : JSON.parse(text);
  } catch {
    return null; // nonsense is replaced
  }
}

/** Rejects when the device can't read it: somebody may have asked to be left alone. */
async function read(): Promise<ReviewAskState> {
  const stored = await keyValueStore.get(REVIEW_ASK_STORAGE_KEY);
  if (stored !== null) return normalizeReviewAskState(parse(stored));
  return migrateLegacyReviewState(parse(await keyValueStore.get(LEGACY_REVIEW_REQUEST_STORAGE_KEY)));
}

/** Changes what is remembered, one change after another. Null when it can't be read, and then nothing is written. */
export const updateReviewAskState = (
  change: (state: ReviewAskState) => ReviewAskState,
): Promise<ReviewAskState | null> =>
  inTurn(async () => {
    let state;
    try {
      state = change(await read());
    } catch {
      return null;
    }
    await keyValueStore.set(REVIEW_ASK_STORAGE_KEY, JSON.stringify(state)).catch(reportUnexpected);
    return state;
  });

function mayAsk(state: ReviewAskState, source: string, release: string | null): boolean {
  const verdict = reviewAskEligibility(state, { source, release, nowMs: Date.now() });
  if (!verdict.eligible) trackReviewAsk('skipped', { source, reason: verdict.reason });
  return verdict.eligible;
}

/** Whether somebody may be asked now. Nothing is counted yet. */
export async function mayAskForReview(source: string, release: string | null): Promise<boolean> {
  if (isInAppReviewDisabledInRuntime()) return false;
  try {
    return mayAsk(await inTurn(read), source, release);
  } catch {
    return false;
  }
}

/** Counts a finished workout, and asks for a rating once in a while. */
export async function askForReviewAfterWorkout(): Promise<void> {
  const source = 'workout-finished';
  const state = await updateReviewAskState(recordWorkoutFinished);
  if (!state || isInAppReviewDisabledInRuntime() || !mayAsk(state, source, null)) return;
  setTimeout(() => {
    if (!isQuietMoment()) return; // another workout will come
    void updateReviewAskState((last) =>
      markReviewAskShown(last, { source, release: null, nowMs: Date.now() }),
    );
    navigateToRateApp(source);
  }, ASK_DELAY_MS);
}
