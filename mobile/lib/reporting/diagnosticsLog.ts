import { uploadClientDiagnosticsLogs } from '@corvanta/shared/src/api/client/uploadClientDiagnosticsLogs.generated';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { onUserChange } from '#/lib/session/userChange';
import { createTurns } from '#/lib/turns/createTurns';
import { appBuild, appVersion } from '#/platform/app-info/appInfo';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { deviceModel, osVersion } from '#/platform/device-info/deviceInfo';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { createStoredSwitch } from '../stores/createStoredSwitch';
import { interceptLogs } from './interceptLogs';
import { toLogText } from './toLogText';

export type DiagnosticsLevel = 'info' | 'warn' | 'error' | 'fatal';

type DiagnosticsEntry = { at: string; level: DiagnosticsLevel; tag: string; message: string; data?: string };

const PENDING_KEY = 'diagnostics-pending';
const MOST_PENDING = 500;
const CAPACITY = 1000;
const FLUSH_THRESHOLD = 100;
const BATCH = 200;
const FLUSH_INTERVAL_MS = 60_000;
const MESSAGE_LENGTH = 2000;
const DATA_LENGTH = 4000;

const sessionId = createUuidV4();
const inTurn = createTurns(); // runs in order, so that no write of pending entries comes after their removal

const isEnabled = createStoredSwitch('cv-diagnostics-enabled', false);

let buffer: DiagnosticsEntry[] = [];
let isFlushing = false;
let newEntries = 0; // counted since the last upload began, so that an unreachable server isn't asked again for every line
let stopIntercepting: (() => void) | undefined;

/** Whether the person has allowed the app to send us its log. */
export const diagnosticsLogEnabled = { getSnapshot: isEnabled.getSnapshot, subscribe: isEnabled.subscribe };

/** Call this once, at the start. */
export function initDiagnosticsLog() {
  onAppPhaseChange((phase) => {
    if (phase !== 'active' && isEnabled.getSnapshot()) void flushDiagnosticsLog();
  });
  onUserChange(({ previousUserId }) => (previousUserId === null ? undefined : forgetPerson()));
  if (!isEnabled.getSnapshot()) return;
  startIntercepting();
  void restorePending();
}

export function setDiagnosticsLogEnabled(enabled: boolean) {
  if (enabled) {
    startIntercepting();
    append('info', 'diagnostics', 'Diagnostics logging enabled');
  } else {
    append('info', 'diagnostics', 'Diagnostics logging disabled');
    void flushDiagnosticsLog();
    stopIntercepting?.();
    stopIntercepting = undefined;
  }
  isEnabled.set(enabled);
}

/** The next person hasn't agreed, and the rest of the last one's log would be sent in their name. */
function forgetPerson() {
  stopIntercepting?.();
  stopIntercepting = undefined;
  isEnabled.set(false);
  buffer = [];
  return inTurn(() => keyValueStore.remove(PENDING_KEY));
}

export function logDiagnosticsEvent(tag: string, message: string, data?: unknown) {
  if (isEnabled.getSnapshot()) append('info', tag, message, data);
}

/** Uploads the oldest entries. Only one upload runs at a time. The next log entry starts the next one. */
export async function flushDiagnosticsLog() {
  if (isFlushing || buffer.length === 0) return;
  isFlushing = true;
  newEntries = 0;
  const sent = new Set(buffer.slice(0, BATCH));
  try {
    await uploadClientDiagnosticsLogs({
      appVersion: `${appVersion || '?'}-${appBuild ?? '?'}`,
      platform: 'android',
      deviceModel,
      osVersion,
      sessionId,
      entries: [...sent],
    });
    // The buffer may have dropped old entries during the upload, so the sent ones are removed by identity.
    buffer = buffer.filter((entry) => !sent.has(entry));
    await inTurn(() => keyValueStore.remove(PENDING_KEY)).catch(() => {});
  } catch {
    await storePending();
  }
  isFlushing = false;
}

function append(level: DiagnosticsLevel, tag: string, message: string, data?: unknown) {
  const detail = toLogText(data).slice(0, DATA_LENGTH);
  const entry = { at: new Date().toISOString(), level, tag, message: message.slice(0, MESSAGE_LENGTH) };
  buffer = [...buffer, detail ? { ...entry, data: detail } : entry].slice(-CAPACITY);
  newEntries += 1;
  if (newEntries >= FLUSH_THRESHOLD) void flushDiagnosticsLog();
}

function startIntercepting() {
  if (stopIntercepting) return;
  const restore = interceptLogs({
    onLine: (level, parts) => append(level, 'console', parts.map(toLogText).join(' ')),
    onUncaughtError: (error, isFatal) => {
      append(isFatal ? 'fatal' : 'error', 'global-error', toLogText(error));
      void flushDiagnosticsLog();
      void storePending(); // the app may be closed before the upload is answered
    },
  });
  const timer = setInterval(() => void flushDiagnosticsLog(), FLUSH_INTERVAL_MS);
  stopIntercepting = () => {
    restore();
    clearInterval(timer);
  };
}

const storePending = () =>
  inTurn(() => keyValueStore.set(PENDING_KEY, JSON.stringify(buffer.slice(-MOST_PENDING)))).catch(() => {});

async function restorePending() {
  try {
    const pending: unknown = JSON.parse((await keyValueStore.get(PENDING_KEY)) ?? '[]');
    if (!Array.isArray(pending) || pending.length === 0) return;
    buffer = [...(pending as DiagnosticsEntry[]), ...buffer].slice(-MOST_PENDING);
    await inTurn(() => keyValueStore.remove(PENDING_KEY));
  } catch {
    // The entries stay stored for the next start.
  }
}
