import { clearPartnerLiveSession } from '@corvanta/shared/src/api/client/clearPartnerLiveSession.generated';
import { recordPartnerSessionJoin } from '@corvanta/shared/src/api/client/recordPartnerSessionJoin.generated';
import { setPartnerLiveSession } from '@corvanta/shared/src/api/client/setPartnerLiveSession.generated';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  type CollabSession,
  createCollabSession,
} from '@corvanta/shared/src/training/partner-session/createCollabSession';
import { isKeptAlone } from '@corvanta/shared/src/training/partner-session/keptAlone';
import type { CompletionStats } from '@corvanta/shared/src/training/partner-session/SessionPartner';
import { withoutCollabIds } from '@corvanta/shared/src/training/partner-session/withoutCollabIds';
import { doneSets } from '@corvanta/shared/src/training/workout/sets/doneSets';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getTrainedEntries } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { getWorkoutEntryKey, takeUpEntries } from '@corvanta/shared/src/training/workout/workoutEntries';
import { applyUpdate, encodeStateAsUpdate } from 'yjs';
import { optional } from '#/db/optional';
import {
  activeWorkoutStore,
  getActiveEntries,
  workoutViewStore,
} from '#/features/training/active-workout/activeWorkoutStore';
import { openNewLog } from '#/features/training/active-workout/openNewLog';
import { getStoredShareToFeedSync } from '#/features/training/active-workout/shareToFeed';
import { focusEntry, renameWorkout, updateEntries } from '#/features/training/active-workout/workoutActions';
import { workoutSources } from '#/features/training/active-workout/workoutSources';
import { openSharedDocument, type SharedDocument } from '#/lib/collab/openSharedDocument';
import { createUuidV4, createUuidV7 } from '#/lib/ids/recordIds';
import { reporter } from '#/lib/reporting/reporter';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';
import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { getLocalParticipant } from './localParticipant';
import { NO_SESSION, partnerSessionState, partnerStore, type SessionRole } from './partnerSessionState';
import {
  clearPersistedSession,
  loadDocumentCopy,
  saveDocumentCopy,
  savePersistedSession,
} from './persistedSession';

interface Running {
  sessionId: string;
  role: SessionRole;
  /** Null as long as somebody waits for the others' workout without one of their own. */
  workoutId: string | null;
  document: SharedDocument;
  session: CollabSession;
  stop: () => void;
}

export interface ConnectOptions {
  /** The others' workout takes the place of one's own. */
  discardLocalWorkoutOnJoin?: boolean;
  /** Nobody sees the session before a friend has joined. */
  standby?: boolean;
  /** The session goes on after a restart. */
  isResumed?: boolean;
  onJoined?: () => void;
}

const FIRST_SYNC_MS = 5000;
const NOBODY_MS = 10_000;
const COPY_DELAY_MS = 1500;
const LAST_WORD_MS = 10 * 60 * 1000;
/** Time to see how the made-up partners have finished. */
const DEMO_STAYS_MS = 6000;

let running: Running | null = null;
/** On this workout another device of the person's has the session. */
let leftToOtherDevice: string | null = null;

// After an authentication error nobody signs out, and the next person would train on in the session.
registerSignOutCleanup(() => endRunning('left'));
onUserChange(() => endRunning('left'));

const getOpenId = () => activeWorkoutStore.getSnapshot()?.workoutId ?? null;
const ignoreFailure = () => undefined;

let stopDemo = () => {};
/** Set while a demo runs. It also lets those in again who could join before. */
let endDemo: (() => void) | null = null;

/** Shows a session with made-up partners in the open workout. */
export async function startDemo() {
  const { createPartnerDemo } = await import('./demo/createPartnerDemo');
  const { standbySessionId } = partnerSessionState.getSnapshot();
  endRunning('left');
  stopDemo();
  partnerStore.reset();
  const workoutId = getOpenId();
  const demo = createPartnerDemo({
    store: partnerStore,
    getExercises: getActiveEntries,
    getMeasurementSystem: getCurrentMeasurementSystem,
    partnerCount: 2,
    onComplete: () => {
      lastLook = setTimeout(() => endDemo?.(), DEMO_STAYS_MS);
    },
  });
  let lastLook: ReturnType<typeof setTimeout> | undefined;
  const stopFollowing = activeWorkoutStore.subscribe(() => {
    if (getOpenId() !== workoutId) stopDemo();
  });
  endDemo = () => {
    stopDemo();
    if (standbySessionId) void waitForFriends();
  };
  stopDemo = () => {
    stopDemo = () => {};
    endDemo = null;
    clearTimeout(lastLook);
    stopFollowing();
    demo.stop();
    partnerStore.reset();
  };
  demo.start();
}

/** The one way to a session. It ends the one that runs. */
export async function connectSession(
  sessionId: string,
  role: SessionRole,
  { discardLocalWorkoutOnJoin = false, standby = false, isResumed = false, onJoined }: ConnectOptions = {},
): Promise<boolean> {
  const participant = getLocalParticipant();
  if (!participant) return false;
  stopDemo();
  endRunning('left');
  partnerStore.reset();
  partnerStore.setActive(!standby);
  partnerSessionState.set({
    session: standby ? null : { sessionId, role, phase: 'connecting' },
    standbySessionId: standby ? sessionId : null,
  });
  const copy = isResumed ? await loadDocumentCopy(sessionId) : null;
  if (running) return false; // another one was joined meanwhile
  // Another device of the person's may have a session with the same workout: whoever hosts leaves its names alone.
  const isLeftOut = role === 'creator' ? isKeptAlone : undefined;
  if (!isResumed) updateEntries((entries) => withoutCollabIds(entries, isLeftOut));

  const document = openSharedDocument({ kind: 'session', id: sessionId });
  if (copy) applyUpdate(document.doc, copy);
  const session = createCollabSession({
    document,
    store: partnerStore,
    localParticipant: participant,
    getExercises: () => [...getActiveEntries()],
    replaceExercises: changeWorkout,
    getTitle: () => activeWorkoutStore.getSnapshot()?.workoutTitle ?? null,
    replaceTitle: renameWorkout,
    onPhaseChange(phase) {
      if (running && running.document !== document) return;
      partnerSessionState.update((state) =>
        state.session?.sessionId === sessionId ? { ...state, session: { ...state.session, phase } } : state,
      );
    },
    ...(discardLocalWorkoutOnJoin && { adoptWorkout }),
    onJoined() {
      if (partnerSessionState.getSnapshot().session) void keepSession(own);
      onJoined?.();
    },
    trace: (message, data) =>
      reporter.addBreadcrumb({ category: 'partner-session', level: 'info', message, data }),
    onTakenOver() {
      leftToOtherDevice = getOpenId();
      session.stop();
      forget();
      document.close();
    },
  });
  const own: Running = {
    sessionId,
    role,
    workoutId: discardLocalWorkoutOnJoin ? null : getOpenId(),
    document,
    session,
    stop: () => stops.forEach((stop) => stop()),
  };
  running = own;
  const stops = [
    activeWorkoutStore.subscribe(() => followWorkout(own)),
    document.onSynced(() => void setPartnerLiveSession({ sessionId }).catch(ignoreFailure)),
    keepCopy(own),
    partnerStore.subscribeGlobal(() => goLive(own)),
  ];
  return true;
}

const keepSession = ({ sessionId, role, workoutId }: Running) =>
  workoutId === null ? undefined : savePersistedSession({ sessionId, role, workoutId });

/** The exercises that others have added to the open workout. */
const fromPartners = new Set<string>();
workoutSources.fill({ isFromPartner: (entryKey) => fromPartners.has(entryKey) });

/** What comes from partners is taken up like anything new in the workout. */
function changeWorkout(change: (current: WorkoutDataEntry[]) => WorkoutDataEntry[]) {
  const before = getActiveEntries().map(getWorkoutEntryKey);
  updateEntries((entries) => {
    const changed = change(entries);
    return changed === entries ? entries : takeUpEntries(changed, createUuidV4);
  });
  const { focusedEntryKey } = workoutViewStore.getSnapshot();
  const after = getActiveEntries().map(getWorkoutEntryKey);
  for (const entryKey of after) if (!before.includes(entryKey)) fromPartners.add(entryKey);
  if (focusedEntryKey === null || after.includes(focusedEntryKey)) return;
  focusEntry(after[before.indexOf(focusedEntryKey)] ?? after.at(-1) ?? null);
}

/** Puts the others' workout in the place of the open one, or opens it. */
async function adoptWorkout(exercises: WorkoutDataEntry[], title: string | null) {
  const open = activeWorkoutStore.getSnapshot();
  if (open) {
    changeWorkout(() => exercises);
    if (title) renameWorkout(title);
  } else {
    const now = Date.now();
    const at = new Date(now).toISOString();
    const log: Workout = {
      workoutId: createUuidV7(),
      workoutType: 'Log',
      workoutTitle: title,
      workoutData: takeUpEntries(exercises, createUuidV4),
      workoutLogStartedAt: null,
      createdAt: at,
      updatedAt: at,
    };
    for (const entry of log.workoutData ?? []) fromPartners.add(getWorkoutEntryKey(entry));
    await openNewLog(log, now);
  }
  if (running) running.workoutId = getOpenId();
}

function followWorkout(own: Running) {
  if (own !== running || own.workoutId === null) return;
  if (getOpenId() === own.workoutId) own.session.syncLocalWorkout();
  else void endWithWorkout(own);
}

/** The workout has been finished, thrown away, or has made room for another one. */
async function endWithWorkout(own: Running) {
  own.session.stop(); // an empty workout would empty everybody's
  const { workoutId } = own;
  const stored = workoutId ? await optional.getLocalWorkoutById(workoutId).catch(() => null) : null;
  if (own !== running) return;
  if (stored?.workoutLogEndedAt) endRunning('completed', toStats(stored));
  else endRunning('left');
}

function toStats({ workoutData = [], workoutLogDuration = 0 }: Workout): CompletionStats {
  const done = doneSets(getTrainedEntries(workoutData));
  return {
    durationSeconds: Math.round(workoutLogDuration ?? 0),
    exerciseCount: done.length,
    setCount: done.reduce((sum, { exerciseData = [] }) => sum + exerciseData.length, 0),
  };
}

/** Ends the session or the demo for this person. Their own workout goes on. */
export function leaveSession() {
  if (endDemo) return endDemo();
  const hadSession = running !== null;
  endRunning('left');
  if (hadSession) updateEntries((entries) => withoutCollabIds(entries));
}

function endRunning(status: 'left' | 'completed', stats?: CompletionStats) {
  if (!running) return;
  const { session, document, sessionId } = running;
  session.end(status, stats);
  forget();
  closeOnceSent(document);
  void clearPartnerLiveSession({ sessionId }).catch(ignoreFailure);
}

function forget() {
  running?.stop();
  running = null;
  partnerStore.reset();
  partnerSessionState.set(NO_SESSION);
  void clearPersistedSession();
}

/** Whoever ends without a signal still tells the others, as soon as there is one. */
function closeOnceSent(document: SharedDocument) {
  let isConnected = false;
  document.onStatus((status) => {
    isConnected = status === 'connected';
  });
  if (isConnected) return document.close();
  const giveUp = setTimeout(document.close, LAST_WORD_MS);
  document.onSynced(() => {
    clearTimeout(giveUp);
    document.close();
  });
}

/** Keeps what a restart needs. Nobody goes on with a session that nobody has joined. */
function keepCopy({ sessionId, document: { doc } }: Running) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const save = () => {
    timer = undefined;
    if (partnerSessionState.getSnapshot().session) void saveDocumentCopy(sessionId, encodeStateAsUpdate(doc));
  };
  const saveLater = () => void (timer ??= setTimeout(save, COPY_DELAY_MS));
  doc.on('update', saveLater);
  saveLater();
  return () => {
    clearTimeout(timer);
    doc.off('update', saveLater);
  };
}

/** A friend has joined the session that waited for them. Nothing connects anew, or they would be thrown out. */
function goLive(own: Running) {
  const { standbySessionId } = partnerSessionState.getSnapshot();
  if (own !== running || standbySessionId !== own.sessionId) return;
  if (!partnerStore.getPartners().some(({ status }) => status === 'active')) return;
  showStandby(own);
}

function showStandby(own: Running) {
  const { sessionId, role, document } = own;
  let phase: NonNullable<(typeof NO_SESSION)['session']>['phase'] = 'connecting';
  document.onStatus((status) => {
    phase = status;
  })();
  partnerSessionState.set({ session: { sessionId, role, phase }, standbySessionId: null });
  partnerStore.setActive(true);
  void keepSession(own);
  void saveDocumentCopy(sessionId, encodeStateAsUpdate(document.doc));
}

const whenSynced = (document: SharedDocument, patienceMs: number) =>
  new Promise<boolean>((resolve) => {
    const giveUp = setTimeout(() => settle(false), patienceMs);
    const settle = (isSynced: boolean) => {
      clearTimeout(giveUp);
      stop();
      resolve(isSynced);
    };
    let stop = () => {};
    stop = document.onSynced(() => settle(true));
  });

/** Makes a session of the open workout. Its id opens it, so nobody can guess it. */
export async function createSession({ standby = false } = {}): Promise<string | undefined> {
  const sessionId = createUuidV4();
  const isOpen = await connectSession(sessionId, 'creator', { standby });
  if (!isOpen || running?.sessionId !== sessionId) return undefined;
  // Others may only find it once the workout is in it.
  await whenSynced(running.document, FIRST_SYNC_MS);
  return sessionId;
}

/** Friends can join from now on, unless another device of the person's has a session with this workout. */
export async function waitForFriends() {
  if (running || !getOpenId() || getOpenId() === leftToOtherDevice) return;
  // Whoever keeps their workouts to themselves may have begun a session all the same, and is alone again.
  if (!getStoredShareToFeedSync()) return;
  await createSession({ standby: true });
}

/** Joins a session. False when nobody is there: then friends can join this person as before. */
export async function joinSession(sessionId: string, options: ConnectOptions): Promise<boolean> {
  const { standbySessionId } = partnerSessionState.getSnapshot();
  let onJoined = () => {};
  const joined = new Promise<boolean>((resolve) => {
    onJoined = () => resolve(true);
    setTimeout(resolve, NOBODY_MS, false);
  });
  const isOpen = await connectSession(sessionId, 'joiner', { ...options, onJoined });
  const own = running;
  if (!isOpen || own?.sessionId !== sessionId) return false;
  const hasJoined = await joined;
  if (running !== own) return false;
  if (!hasJoined) {
    leaveSession();
    if (standbySessionId) void waitForFriends();
    return false;
  }
  void recordPartnerSessionJoin({ sessionId }).catch(ignoreFailure);
  return true;
}

export const react = (emoteId: string) => running?.session.react(emoteId);

/** Tells partners which cell is typed into. Gives how to end that. */
export function publishFocus(cellKey: string) {
  partnerStore.setLocalFocus(cellKey);
  running?.session.publishFocus(cellKey);
  return () => {
    if (partnerStore.getLocalFocus() !== cellKey) return; // another cell has it by now
    partnerStore.setLocalFocus(null);
    running?.session.publishFocus(null);
  };
}

export const publishTyping = (cellKey: string, text: string) => {
  if (partnerStore.getLocalFocus() === cellKey) running?.session.publishTyping(text);
};
