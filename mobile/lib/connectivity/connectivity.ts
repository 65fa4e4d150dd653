import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { type NetworkReport, getNetworkReport, onNetworkReport } from '#/platform/network/network';

const RECONNECT_SETTLE_MS = 2500; // a connection that comes and goes isn't worth a round of retries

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

/** Calls the listener whenever the phone reports a change of the network. Returns a function that stops it. */
export function subscribeOnline(listener: () => void): () => void {
  startListening();
  return onlineListeners.add(listener);
}

/** Calls the listener each time the device has been back online for a moment. Returns a function that stops it. */
export function subscribeReconnect(listener: () => void): () => void {
  startListening();
  return reconnectListeners.add(listener);
}

/** Registers the one function that syncs the database. Returns a function that removes it. */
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

/** Starts a sync without waiting for it. Its result can be read from the sync state. */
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
    // A change that was reported in the meantime is newer than this answer.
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

/** The other listeners are called even if one fails. */
function callAll(listeners: readonly (() => void)[]) {
  for (const listener of listeners) {
    try {
      listener();
    } catch (error) {
      console.warn('[Connectivity] A listener failed:', error);
    }
  }
}
