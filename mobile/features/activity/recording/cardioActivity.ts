import type { RunTrackingDraft } from '@corvanta/shared/src/activity/recording/RunTrackingDraft';
import { createSlot } from '#/lib/stores/createSlot';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface CardioActivity {
  /** Called when a recording starts, pauses and goes on. */
  sync?: (draft: RunTrackingDraft) => Promise<void>;
  end?: () => Promise<void>;
}

/** What the lock screen shows of a recording with a route. */
export const cardioActivity = createSlot<CardioActivity>({});

export const syncCardioLiveActivity = (draft: RunTrackingDraft) =>
  void cardioActivity.get().sync?.(draft).catch(reportUnexpected);

export const endCardioLiveActivity = () => void cardioActivity.get().end?.().catch(reportUnexpected);
