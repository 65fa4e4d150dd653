import { haptics } from '#/lib/haptics/haptics';
import {
  cancelRestTimerNotificationAsync,
  createRestTimerNotificationIdentifier,
  scheduleRestTimerNotificationAsync,
} from '#/lib/notifications/restTimerNotification';
import { playIntervalBeginFeedback, playTimerBeep } from '#/lib/workout-sounds/workoutSounds';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';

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
    const untilChange = (endsAtMs - Date.now()) % TICK_MS;
    timer = setTimeout(
      () => {
        update({ isHeard: true, isEndHeard: true });
        run();
      },
      untilChange > 0 ? untilChange : TICK_MS,
    );
  };

  update({ isHeard: false, isEndHeard: true });
  run();
  const stopListening = onAppPhaseChange((phase) => {
    // The notification has told of an end that came meanwhile.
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

/** Scheduling takes a while: an answer that comes after the release takes its notification back. */
function holdNotification(endsAtMs: number, label: string) {
  let pending: string | null = null;
  let isReleased = false;
  const schedule = async () => {
    const identifier = await scheduleRestTimerNotificationAsync(
      createRestTimerNotificationIdentifier(endsAtMs),
      endsAtMs,
      label,
    );
    if (identifier && isReleased) await cancelRestTimerNotificationAsync(identifier);
    else pending = identifier;
  };
  if (endsAtMs > Date.now()) void schedule();
  return {
    isPending: () => pending !== null,
    release: () => {
      isReleased = true;
      if (pending) void cancelRestTimerNotificationAsync(pending);
    },
  };
}
