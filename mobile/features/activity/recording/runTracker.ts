import type { GpsProfile } from '@corvanta/shared/src/activity/recording/gpsProfiles';
import {
  createRunTrackingDraft,
  finishRunTrackingDraft,
  pauseRunTrackingDraft,
  resumeRunTrackingDraft,
} from '@corvanta/shared/src/activity/recording/runDraft';
import type { RunTrackingDraft } from '@corvanta/shared/src/activity/recording/RunTrackingDraft';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';
import {
  changeActiveRunDraft,
  clearActiveRunDraft,
  getActiveRunDraft,
  getActiveRunDraftSnapshot,
  writeActiveRunDraft,
} from './activeRunDraft';
import { endCardioLiveActivity, syncCardioLiveActivity } from './cardioActivity';
import {
  isRunLocationUpdatesAvailableAsync,
  startRunLocationUpdates,
  stopRunLocationUpdates,
} from './runLocation';
import { restartRunWatch } from './runPosition';

/** What a recording is of, beside its positions. */
type RunSubject = Pick<RunTrackingDraft, 'activityId' | 'guidedRun' | 'followedRouteId'>;

/** Returns false where the device can't follow the person, or another recording still waits to be saved. */
export async function startRunRecording(
  gps: GpsProfile,
  subject: RunSubject = {},
  startedAtMs = Date.now(),
): Promise<boolean> {
  if (!(await isRunLocationUpdatesAvailableAsync()) || (await getActiveRunDraft())) return false;
  const units = getCurrentMeasurementSystem();
  const draft = {
    ...createRunTrackingDraft({ id: `run-${startedAtMs}`, units, startedAtMs, gps }),
    ...subject,
  };
  /** Somebody may have ended it, or even begun another, while the device was busy. */
  const isUnderWay = () => {
    const current = getActiveRunDraftSnapshot();
    return current?.id === draft.id && current.phase === 'recording';
  };
  const isKept = await writeActiveRunDraft(draft).then(
    () => true,
    () => false,
  );
  if (!isUnderWay()) return true;
  const isFollowed = isKept && (await startRunLocationUpdates(gps));
  if (!isUnderWay()) {
    void follow();
    return true;
  }
  if (!isFollowed) {
    await clearActiveRunDraft();
    return false;
  }
  syncCardioLiveActivity(draft);
  restartRunWatch();
  return true;
}

/** The phone follows nobody during a pause. */
export function pauseRunRecording(now = Date.now()) {
  void changeActiveRunDraft((draft) => pauseRunTrackingDraft(draft, now));
  void follow();
}

/** Returns whether the device also follows the person while another app is open. */
export function resumeRunRecording(now = Date.now()): Promise<boolean> {
  void changeActiveRunDraft((draft) => resumeRunTrackingDraft(draft, now));
  return follow();
}

/** What was recorded stays until it is saved or discarded. */
export function finishRunRecording(now = Date.now()) {
  void changeActiveRunDraft((draft) => finishRunTrackingDraft(draft, now));
  void follow();
}

/** Call this to discard a recording, and once a finished one is stored elsewhere. */
export async function endRunRecording(): Promise<void> {
  endCardioLiveActivity();
  const isCleared = clearActiveRunDraft();
  void follow();
  await isCleared;
}

/** Follows the person exactly while something is recorded. */
async function follow(): Promise<boolean> {
  const draft = getActiveRunDraftSnapshot();
  if (draft) syncCardioLiveActivity(draft);
  restartRunWatch();
  if (draft?.phase === 'recording') return startRunLocationUpdates(draft.gps);
  await stopRunLocationUpdates();
  return false;
}

/** Nothing has come in for so long: the device followed nobody, and the time since then is no part of the recording. */
const LEFT_ALONE_MS = 10 * 60_000;

/** Takes up what the person recorded when the app was closed, or when they signed out. */
export async function takeUpRunRecording(now = Date.now()): Promise<void> {
  const draft = await getActiveRunDraft();
  if (!draft) return;
  if (draft.phase === 'recording' && now - draft.updatedAt > LEFT_ALONE_MS)
    pauseRunRecording(draft.updatedAt);
  else await follow();
}

/** Nobody is followed once they have signed out. At their return they find the recording paused. */
export async function leaveRunRecording(now = Date.now()): Promise<void> {
  await stopRunLocationUpdates();
  if (getActiveRunDraftSnapshot()?.phase !== 'recording') return;
  await changeActiveRunDraft((draft) => pauseRunTrackingDraft(draft, now));
  endCardioLiveActivity();
  restartRunWatch();
}
