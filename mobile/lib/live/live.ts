import type { LiveEvent, LiveRequest } from '@corvanta/shared/src/LiveEvent';
import {
  LIVE_PATH,
  LIVE_PROTOCOL,
  LIVE_SIGN,
  LIVE_SIGN_EVERY_MS,
} from '@corvanta/shared/src/sync/live/liveProtocol';
import { API_BASE_URL } from '#/lib/client/apiAddress';
import { getActiveAccessToken, renewToken } from '#/lib/client/sessionTokens';
import { getSession } from '#/lib/client/tokens';
import { subscribeOnline } from '#/lib/connectivity/connectivity';
import { sessionState } from '#/lib/session/sessionState';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { openSocket } from '#/platform/socket/socket';
import type { Socket } from '#/platform/socket/socketModel';

export interface LiveUser {
  onEvent: (event: LiveEvent) => void;
  /** "connected" each time that the connection stands, also again: ask for what was missed meanwhile. */
  onStatus?: ((status: LiveStatus) => void) | undefined;
}

export type LiveStatus = 'connected' | 'disconnected';

export interface LiveConnection {
  /** Returns false when nobody can hear it now. */
  publish: (event: LiveRequest) => boolean;
  disconnect: () => void;
}

const LONGEST_PAUSE_MS = 30_000;
const REPLY_MS = 6000;

const users = new Set<LiveUser>();
let socket: Socket | null = null;
let status: LiveStatus = 'disconnected';
let attempt = 0; // counts up, so that a late answer of an earlier one changes nothing
let failures = 0;
let failedToken: string | null = null;
let session = -1;
let nextSign: ReturnType<typeof setTimeout> | undefined;
let giveUp: ReturnType<typeof setTimeout> | undefined;
let nextAttempt: ReturnType<typeof setTimeout> | undefined;

/**
 * The person's one connection to the server, over which it tells what others do. It stands for as long as somebody uses
 * it, comes back by itself, and never outlives the session.
 */
export function connectLive(user: LiveUser): LiveConnection {
  followDevice();
  users.add(user);
  if (status === 'connected') user.onStatus?.(status);
  else if (users.size === 1) void dial();
  return {
    publish: (event) => users.has(user) && (socket?.send(JSON.stringify(event)) ?? false),
    disconnect() {
      if (users.delete(user) && users.size === 0) hangUp();
    },
  };
}

async function dial() {
  hangUp();
  const own = attempt;
  session = getSession();
  let token: string | null;
  try {
    // A browser doesn't say why a server refused. It may have been the token, so each attempt has a good one.
    token = await (failedToken === null ? getActiveAccessToken() : renewToken(failedToken));
  } catch {
    if (own === attempt) dialLater();
    return;
  }
  if (own !== attempt || token === null) return; // a sign-in begins anew
  failedToken = token;
  socket = openSocket(`${API_BASE_URL}${LIVE_PATH}`, {
    protocols: [LIVE_PROTOCOL],
    token,
    onOpen() {
      failedToken = null;
      failures = 0;
      setStatus('connected');
      signLater();
    },
    onText(text) {
      clearTimeout(giveUp);
      giveUp = undefined;
      if (text === LIVE_SIGN) return;
      const event = JSON.parse(text) as LiveEvent;
      for (const user of users) user.onEvent(event);
    },
    onClose: dialLater,
  });
}

function hangUp() {
  attempt += 1;
  for (const timer of [nextSign, giveUp, nextAttempt]) clearTimeout(timer);
  giveUp = undefined;
  socket?.close();
  socket = null;
  setStatus('disconnected');
}

function dialLater() {
  hangUp();
  const pause = Math.min(LONGEST_PAUSE_MS, 500 * 2 ** failures);
  failures += 1;
  // Phones that a server has lost all at once don't come back all at once.
  nextAttempt = setTimeout(() => void dial(), pause * (0.5 + Math.random() / 2));
}

function signLater() {
  clearTimeout(nextSign);
  nextSign = setTimeout(sign, LIVE_SIGN_EVERY_MS);
}

/** A connection without a network looks alive for minutes. An answer shows that it is. */
function sign() {
  if (!socket?.send(LIVE_SIGN)) return;
  giveUp ??= setTimeout(() => void dial(), REPLY_MS);
  signLater();
}

function setStatus(next: LiveStatus) {
  if (next === status) return;
  status = next;
  for (const user of users) user.onStatus?.(next);
}

let isFollowing = false;

function followDevice() {
  if (isFollowing) return;
  isFollowing = true;
  const look = () => {
    if (users.size === 0) return;
    if (status === 'connected') return sign();
    failures = 0;
    void dial();
  };
  subscribeOnline(look);
  onAppPhaseChange((phase) => phase === 'active' && look());
  sessionState.subscribe(() => {
    if (users.size === 0 || getSession() === session) return;
    failedToken = null;
    void dial();
  });
}
