import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { type NetworkReport, getNetworkReport, onNetworkReport } from '#/platform/network/network';

const RECONNECT_SETTLE_MS = 2500; // a connection that flaps is not worth a round of retries

type DatabaseSync = () => void;

let online = true;
let isListening = false;
let settling: ReturnType<typeof setTimeout> | undefined;
let isSyncDeferred = false;
let databaseSync: DatabaseSync | undefined;
const onlineListeners = createListeners();
const reconnectListeners = createListeners();

/** The last known connectivity; true until the phone has reported otherwise. */
export function isOnline(): boolean {
  startListening();
  return online;
}

/** Calls the listener whenever the phone reports on its network. Returns the function that stops it. */
export function subscribeOnline(listener: () => void): () => void {
  startListening();
  return onlineListeners.add(listener);
}

/** Calls the listener each time the device has been back online for a moment. Returns the function that stops it. */
export function subscribeReconnect(listener: () => void): () => void {
  startListening();
  return reconnectListeners.add(listener);
}

/** Names the one function that syncs the database. Returns the function that takes it back. */
export function registerDatabaseSyncOnReconnect(sync: DatabaseSync): () => void {
  startListening();
  databaseSync = sync;
  return () => {
    if (databaseSync === sync) databaseSync = undefined;
  };
}

/** Asks for a database sync: now, or once when the device is back online. */
export function requestDeferredDatabaseSync() {
  if (isOnline()) databaseSync?.();
  else isSyncDeferred = true;
}

/** Starts a sync that nobody waits for; whoever wants to know how it went follows the sync's own state. */
export function triggerBackgroundSync(sync?: (options: Record<string, never>) => Promise<unknown>) {
  sync?.({}).catch(() => {});
}

function startListening() {
  if (isListening) return;
  isListening = true;
  let hasChanged = false;
  onNetworkReport((report) => {
    hasChanged = true;
    handleReport(report);
  });
  getNetworkReport().then(
    // A change that was announced meanwhile is newer than this answer.
    (report) => hasChanged || handleReport(report),
    () => {},
  );
}

function handleReport({ isConnected = true, isInternetReachable = true }: NetworkReport) {
  const wasOnline = online;
  online = isConnected && isInternetReachable;
  callAll(onlineListeners.all());
  if (!online) clearTimeout(settling);
  else if (!wasOnline) settling = setTimeout(announceReconnect, RECONNECT_SETTLE_MS);
}

function announceReconnect() {
  callAll(reconnectListeners.all());
  if (!isSyncDeferred || !databaseSync) return;
  isSyncDeferred = false;
  callAll([databaseSync]);
}

/** One listener's failure is no reason to leave out the others. */
function callAll(listeners: readonly (() => void)[]) {
  for (const listener of listeners) {
    try {
      listener();
    } catch (error) {
      console.warn('[Connectivity] A listener failed:', error);
    }
  }
}
