import { haptics } from '#/lib/haptics/haptics';
import {
  cancelRestTimerNotificationAsync,
  createRestTimerNotificationIdentifier,
  scheduleRestTimerNotificationAsync,
} from '#/lib/notifications/restTimerNotification';
import { createTurns } from '#/lib/turns/createTurns';
import { playIntervalBeginFeedback, playTimerBeep } from '#/lib/workout-sounds/workoutSounds';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { untilTick } from './untilTick';

interface RestCountdownOptions {
  endsAtMs: number;
  /** What the notification says when the rest ends while the app is closed. */
  label: string;
  /** Whenever the shown number changes. */
  onSeconds: (seconds: number) => void;
  onFinished: () => void;
}

const TICK_MS = 1000;
const COUNTED_SECONDS = 3;

/** Counts a rest down: on the screen and by sound while the person sees the app, by a notification otherwise. Returns how to close it. */
export function startRestCountdown({
  endsAtMs,
  label,
  onSeconds,
  onFinished,
}: RestCountdownOptions): () => void {
  const notification = holdNotification(endsAtMs, label);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let shown: number | null = null;
  let isFinished = false;

  const update = ({ isHeard, isEndHeard }: { isHeard: boolean; isEndHeard: boolean }) => {
    const seconds = Math.max(0, Math.ceil((endsAtMs - Date.now()) / 1000));
    if (seconds === shown) return;
    shown = seconds;
    onSeconds(seconds);
    if (seconds === 0) finish(isEndHeard);
    else if (isHeard && seconds <= COUNTED_SECONDS) countAloud();
  };
  const finish = (isHeard: boolean) => {
    isFinished = true;
    if (isHeard) announceEnd();
    onFinished();
  };
  /** Ticks where the shown seconds change. */
  const run = () => {
    clearTimeout(timer);
    if (isFinished || getAppPhase() !== 'active') return;
    timer = setTimeout(
      () => {
        update({ isHeard: true, isEndHeard: true });
        run();
      },
      untilTick(endsAtMs, TICK_MS),
    );
  };

  update({ isHeard: false, isEndHeard: true });
  run();
  const stopListening = onAppPhaseChange((phase) => {
    // If the rest ended in the meantime, the notification has already said so.
    if (phase === 'active' && !isFinished) update({ isHeard: false, isEndHeard: !notification.isPending() });
    run();
  });
  return () => {
    isFinished = true;
    clearTimeout(timer);
    stopListening();
    notification.release();
  };
}

function countAloud() {
  void playTimerBeep();
  haptics.light();
}

function announceEnd() {
  void playIntervalBeginFeedback();
  haptics.success();
}

const inTurn = createTurns();

/** One call at a time: scheduling takes a while, and a late cancelling would hit the notification of the next countdown. */
function holdNotification(endsAtMs: number, label: string) {
  let pending: string | null = null;
  let isReleased = false;
  if (endsAtMs > Date.now()) {
    void inTurn(async () => {
      if (isReleased) return;
      const identifier = createRestTimerNotificationIdentifier(endsAtMs);
      pending = await scheduleRestTimerNotificationAsync(identifier, endsAtMs, label);
    });
  }
  return {
    isPending: () => pending !== null,
    release: () => {
      isReleased = true;
      void inTurn(async () => {
        if (pending) await cancelRestTimerNotificationAsync(pending);
      });
    },
  };
}
