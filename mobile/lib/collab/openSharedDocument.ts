import { COLLAB_PROTOCOL, type SharedDocumentKind } from '@corvanta/shared/src/sync/collab/collabService';
import { toBearerProtocol } from '@corvanta/shared/src/sync/live/bearerProtocol';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import type { Awareness } from 'y-protocols/awareness';
import { WebsocketProvider } from 'y-websocket';
import { Doc } from 'yjs';
import { getActiveAccessToken, renewToken } from '#/lib/client/sessionTokens';
import { isOnline, subscribeOnline } from '#/lib/connectivity/connectivity';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { getCollabWsBase } from './collabAddresses';
import { measureServiceClock } from './serviceClock';

export type SharedDocumentStatus = 'connecting' | 'connected' | 'reconnecting';

export interface SharedDocument {
  doc: Doc;
  /** One state for each connected device, which ends with its connection. */
  presence: Awareness;
  /** Tells the status at once, and whenever it changes. */
  onStatus: (listener: (status: SharedDocumentStatus) => void) => () => void;
  /**
   * Called each time that the document holds what the others have written, also after the connection was lost. Write
   * nothing into a new document before that: others may have filled it.
   */
  onSynced: (listener: () => void) => () => void;
  /** The service's time in epoch milliseconds, the same for everybody in a room once it is synced. */
  now: () => number;
  close: () => void;
}

const LONGEST_PAUSE_MS = 10_000;

/**
 * Opens a document that several people change at once: a workout ("session", for those who are signed in) or a game's
 * room. Changes that are made without a connection are sent once there is one.
 */
export function openSharedDocument({ kind, id }: { kind: SharedDocumentKind; id: string }): SharedDocument {
  const doc = new Doc();
  const provider = new WebsocketProvider(`${getCollabWsBase()}/${kind}s`, encodeURIComponent(id), doc, {
    connect: false,
    disableBc: true, // pages of one browser would talk past the service
  });
  const statusListeners = createListeners<[SharedDocumentStatus]>();
  const syncListeners = createListeners();
  let status: SharedDocumentStatus = 'connecting';
  let isSynced = false;
  let isClosed = false;
  let clockAhead = 0;
  let failures = 0;
  let refusedToken: string | null = null;
  let isDialing = false;
  let nextAttempt: ReturnType<typeof setTimeout> | undefined;

  const setStatus = (next: SharedDocumentStatus) => {
    if (next === status) return;
    status = next;
    statusListeners.tell(next);
  };

  async function dial() {
    clearTimeout(nextAttempt);
    if (isClosed || isDialing || provider.ws) return;
    isDialing = true;
    try {
      provider.protocols = [COLLAB_PROTOCOL];
      if (kind === 'session') {
        // Nobody says why a connection was refused. It may have been the token, so each attempt has a good one.
        const token = await (refusedToken === null ? getActiveAccessToken() : renewToken(refusedToken));
        if (token === null) return; // signed out
        refusedToken = token;
        provider.protocols.push(toBearerProtocol(token));
      }
      if (!isClosed) provider.connect();
    } catch {
      dialLater();
    } finally {
      isDialing = false;
    }
  }

  function dialLater() {
    clearTimeout(nextAttempt);
    if (isClosed) return;
    const pause = Math.min(LONGEST_PAUSE_MS, 300 * 2 ** failures);
    failures += 1;
    nextAttempt = setTimeout(() => void dial(), pause * (0.5 + Math.random() / 2));
  }

  provider.on('status', (event) => {
    if (event.status !== 'connected') return;
    refusedToken = null;
    // Each side knows the numbers of the states from before the connection was lost, and takes only newer ones.
    const { awareness } = provider;
    for (const client of awareness.meta.keys())
      if (client !== awareness.clientID) awareness.meta.delete(client);
    awareness.setLocalState(awareness.getLocalState());
    setStatus('connected');
  });
  provider.on('connection-close', () => {
    provider.shouldConnect = false; // it would come back with the old token
    isSynced = false;
    if (isClosed) return;
    if (status === 'connected') setStatus('reconnecting');
    dialLater();
  });
  provider.on('sync', (isComplete) => {
    if (isComplete) void finishSync();
  });

  async function finishSync() {
    failures = 0;
    if (kind === 'room') clockAhead = (await measureServiceClock()) ?? clockAhead;
    if (isClosed || !provider.synced) return;
    isSynced = true;
    syncListeners.tell();
  }

  const lookAgain = () => {
    failures = 0;
    void dial();
  };
  // A connection without a network looks alive for half a minute.
  const followNetwork = () => (isOnline() ? lookAgain() : provider.disconnect());
  const stops = [
    subscribeOnline(followNetwork),
    onAppPhaseChange((phase) => phase === 'active' && lookAgain()),
  ];
  void dial();

  return {
    doc,
    presence: provider.awareness,
    onStatus(listener) {
      listener(status);
      return statusListeners.add(listener);
    },
    onSynced(listener) {
      if (isSynced) listener();
      return syncListeners.add(listener);
    },
    now: () => Date.now() + clockAhead,
    close() {
      if (isClosed) return;
      isClosed = true;
      clearTimeout(nextAttempt);
      for (const stop of stops) stop();
      provider.destroy();
      doc.destroy();
    },
  };
}
