import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { toast } from '#/components/toast/toast';
import { optional } from '#/db/optional';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { haptics } from '#/lib/haptics/haptics';
import { getT } from '#/lib/localization/chosenLanguage';
import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { keepTicking } from '#/lib/workout-sounds/keepTicking';
import { scheduleTimerCues } from '#/lib/workout-sounds/timerCues';
import { playIntervalWorkoutFinishedFeedback, playCountdownBeep } from '#/lib/workout-sounds/workoutSounds';
import { mutateDayValue } from '../goal-records/dayValues';
import { GoalRefusal } from '../goal-records/GoalRefusal';

interface CountdownConfig {
  durationSeconds: number;
  title: string;
  accent: string;
  /** What is logged at the end, also when the app was closed meanwhile. */
  completion: { goalInstanceId: string; creatorProfileId: string; entryDate: string; value: number };
}

export interface Countdown extends CountdownConfig {
  /** Counted before the present stretch. */
  accumulatedMs: number;
  /** Null while it is paused or over. */
  runningStartedAt: number | null;
  isComplete: boolean;
  /** What the end brings has been logged. */
  isLogged: boolean;
}

const TICK_MS = 100;
const LAST_SECONDS = [3, 2, 1];
const MOST_LATE_MS = 250;

const isCountdown = (stored: unknown): stored is Countdown =>
  isRecord(stored) && typeof stored.durationSeconds === 'number' && isRecord(stored.completion);

/** The goal's timer that runs, kept on the device so that a closed app doesn't lose it. */
export const countdown = createPersistedExternalStore<Countdown | null>({
  ...deviceJson('goals-countdown'),
  initialValue: null,
  sanitize: (stored) => (isCountdown(stored) ? stored : null),
});

/** Whether the timer covers the page. Closed, it leaves a way back to it. */
export const isCountdownOpen = createExternalStore({ initialValue: false });

export function elapsedMs({ accumulatedMs, runningStartedAt, durationSeconds }: Countdown, now: number) {
  const counted = accumulatedMs + (runningStartedAt === null ? 0 : Math.max(0, now - runningStartedAt));
  return Math.min(counted, durationSeconds * 1000);
}

const change = (changes: Partial<Countdown>) => countdown.update((run) => run && { ...run, ...changes });

/** A new one takes the place of the one before. */
export function startCountdown(config: CountdownConfig) {
  haptics.light();
  countdown.set({ ...config, ...fromZero(), isLogged: false });
  isCountdownOpen.set(true);
  drive();
}

const fromZero = () => ({ accumulatedMs: 0, runningStartedAt: Date.now(), isComplete: false });

export function toggleCountdown() {
  const run = countdown.getSnapshot();
  if (!run || run.isComplete) return;
  haptics.light();
  change(
    run.runningStartedAt === null
      ? { runningStartedAt: Date.now() }
      : { accumulatedMs: elapsedMs(run, Date.now()), runningStartedAt: null },
  );
  drive();
}

export function restartCountdown() {
  haptics.medium();
  change({ ...fromZero(), isLogged: false });
  drive();
}

export function closeCountdown() {
  countdown.set(null);
  drive();
}

let stopDriving = () => {};

/** Sounds, ticks and the wakeful phone follow the run, whatever the screen shows. */
function drive() {
  stopDriving();
  stopDriving = () => {};
  const run = countdown.getSnapshot();
  if (!run || run.runningStartedAt === null || run.isComplete) return;
  const endsAtMs = run.runningStartedAt + run.durationSeconds * 1000 - run.accumulatedMs;
  const cues = LAST_SECONDS.map((seconds) => endsAtMs - seconds * 1000).filter(
    (atMs) => atMs >= Date.now() - MOST_LATE_MS,
  );
  const cancelCues = scheduleTimerCues(cues.map((atMs) => ({ atMs, play: () => void playCountdownBeep() })));
  const stopTicking = keepTicking({
    owner: 'countdown',
    title: run.title,
    everyMs: TICK_MS,
    onTick: endWhenDue,
  });
  stopDriving = () => {
    cancelCues();
    stopTicking();
  };
}

function endWhenDue() {
  const run = countdown.getSnapshot();
  if (!run || run.isComplete || elapsedMs(run, Date.now()) < run.durationSeconds * 1000) return;
  complete(run);
  haptics.medium();
  // The background audio ends with the run, and would take the sound with it.
  void playIntervalWorkoutFinishedFeedback().finally(drive);
}

function complete({ durationSeconds }: Countdown) {
  change({ accumulatedMs: durationSeconds * 1000, runningStartedAt: null, isComplete: true });
  void logCompletion();
}

/** Sets the day's value, so a repeat changes nothing. More that was entered by hand stays. */
async function logCompletion() {
  const run = countdown.getSnapshot();
  if (!run?.isComplete || run.isLogged) return;
  const { goalInstanceId, creatorProfileId, value, entryDate } = run.completion;
  try {
    await mutateDayValue({ goalInstanceId }, creatorProfileId, entryDate, (now) => Math.max(now, value));
    triggerBackgroundSync(optional.syncDatabase);
  } catch (error) {
    const t = getT();
    const isRefused = error instanceof GoalRefusal;
    toast.error(t('Not logged'), isRefused ? t(error.reason) : t('Please try again.'));
    // What the device could not write is written when the app is next started.
    if (!isRefused) return;
  }
  if (countdown.getSnapshot()?.completion === run.completion) change({ isLogged: true });
}

let isInitialized = false;

/** Call this once the records can be written. It takes up the run that the app was closed over. */
export function initCountdown() {
  if (isInitialized) return;
  isInitialized = true;
  registerSignOutCleanup(closeCountdown);
  onUserChange(closeCountdown); // after an auth error it goes on
  const run = countdown.getSnapshot();
  if (!run) return;
  if (run.isComplete) void logCompletion();
  else if (elapsedMs(run, Date.now()) >= run.durationSeconds * 1000) complete(run);
  else drive();
}
