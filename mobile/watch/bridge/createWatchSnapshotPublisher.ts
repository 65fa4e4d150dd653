import type { WatchSnapshot } from '@corvanta/shared/src/watch/WatchSnapshot';
import { createTurns } from '#/lib/turns/createTurns';
import type { WatchTransport } from '#/platform/watch/createWatchTransport';

const DEBOUNCE_MS = 300;
const ACTIVATED = 2;

interface PublisherOptions {
  transport: WatchTransport;
  buildSnapshot: () => Promise<WatchSnapshot>;
  onError: (error: unknown, tag: string) => void;
}

/** Two snapshots that differ only in when they were sent show the same. */
const snapshotSignature = (snapshot: WatchSnapshot) => JSON.stringify({ ...snapshot, sentAtMs: 0 });

/** Brings the watch up to date, one snapshot after another, whenever there is something new. */
export function createWatchSnapshotPublisher({ transport, buildSnapshot, onError }: PublisherOptions) {
  const inTurn = createTurns();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let sent: string | null = null;
  let isStopped = false;

  function canPublish() {
    if (isStopped || !transport.isAvailable) return false;
    const { supported, activationState, isPaired, isWatchAppInstalled } = transport.getState();
    return supported && activationState === ACTIVATED && isPaired && isWatchAppInstalled;
  }

  async function publish(isWanted: boolean) {
    try {
      if (!canPublish()) return;
      const snapshot = await buildSnapshot();
      const signature = snapshotSignature(snapshot);
      if (!canPublish() || (signature === sent && !isWanted)) return;
      await transport.updateApplicationContext(JSON.stringify(snapshot));
      sent = signature;
    } catch (error) {
      onError(error, 'watch-snapshot-publish');
    }
  }

  /** With `isWanted` also what was sent before: a watch app that was just installed has nothing. */
  function publishNow({ isWanted = false } = {}): Promise<void> {
    clearTimeout(timer);
    return inTurn(() => publish(isWanted));
  }

  /** Sends once nothing has changed for a moment. */
  const schedule = () => {
    if (isStopped || !transport.isAvailable) return;
    clearTimeout(timer);
    timer = setTimeout(() => void publishNow(), DEBOUNCE_MS);
  };
  const stop = () => {
    isStopped = true;
    clearTimeout(timer);
  };
  return { publishNow, schedule, stop };
}
