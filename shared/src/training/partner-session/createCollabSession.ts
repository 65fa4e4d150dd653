import type { Doc } from 'yjs';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { COLLAB_ORIGIN } from './collabOrigin.ts';
import {
  areNamedElsewhere,
  createCollabId,
  restoreCollabIds,
  sharedIdsOf,
  stampCollabIds,
} from './collabIds.ts';
import { withOwnSetsLast } from './keptAlone.ts';
import { writeMyLaneToDoc } from './lanes.ts';
import { followPartnerLanes } from './partnerLanes.ts';
import type { PartnerPresenceStore } from './PartnerPresenceStore.ts';
import {
  type PartnerPresenceState,
  type PresenceChannel,
  readOthers,
  syncPresenceToStore,
} from './presence.ts';
import {
  adoptDocIdsIntoLocal,
  COLLAB_SCHEMA_VERSION,
  createDocWorkoutMerge,
  getTitleFromDoc,
  isDocEmpty,
  observeStructure,
  participantsOf,
  readParticipants,
  reconcileStructureFromLocal,
  setMeta,
  structureOf,
  writeParticipantMeta,
} from './sessionDocument.ts';
import type { CompletionStats, Participant } from './SessionPartner.ts';

export type SessionPhase = 'connecting' | 'connected' | 'reconnecting';

/** A document that others change, too. */
export interface SessionDocument {
  doc: Doc;
  presence: PresenceChannel;
  onStatus: (listener: (status: SessionPhase) => void) => () => void;
  onSynced: (listener: () => void) => () => void;
}

export interface CollabSessionOptions {
  document: SessionDocument;
  store: PartnerPresenceStore;
  localParticipant: Participant;
  getExercises: () => WorkoutDataEntry[];
  /** Changes the open workout at once. */
  replaceExercises: (change: (current: WorkoutDataEntry[]) => WorkoutDataEntry[]) => void;
  getTitle: () => string | null;
  replaceTitle: (title: string) => void;
  onPhaseChange: (phase: SessionPhase) => void;
  /**
   * Given when the document's workout takes the place of one's own. Opens it, and resolves once it is open. Without it,
   * one's own exercises come along.
   */
  adoptWorkout?: (exercises: WorkoutDataEntry[], title: string | null) => Promise<void>;
  /** Called each time that this phone has found its place in the document. */
  onJoined?: () => void;
  /** The person has taken the session up on another of their devices. */
  onTakenOver: () => void;
  /** Notes what happens, for reports of faults. */
  trace?: (message: string, data: Record<string, unknown>) => void;
  now?: () => number;
}

export type CollabSession = ReturnType<typeof createCollabSession>;

/**
 * Keeps the open workout and a session's document in step, and tells the store what partners do. A document that holds an
 * earlier run of the session is written to at once; a new one only when it is known what others have put into it.
 */
export function createCollabSession({
  document: { doc, presence, onStatus, onSynced },
  store,
  localParticipant,
  getExercises,
  replaceExercises,
  getTitle,
  replaceTitle,
  onPhaseChange,
  adoptWorkout,
  onJoined,
  onTakenOver,
  trace = () => {},
  now = Date.now,
}: CollabSessionOptions) {
  const selfId = localParticipant.id;
  /** The names of what this phone has had, and of what the document knew while it had it. */
  const ownedIds = new Set<string>();
  const syncedIds = new Set(sharedIdsOf(createDocWorkoutMerge(doc, new Set())([])));
  const seenReactions = new Set<string>();
  const lanes = followPartnerLanes(doc, store);
  let latest = getExercises();
  let title = getTitle();
  let canWrite = !isDocEmpty(doc) && !adoptWorkout;
  let hasSynced = false;
  let state: 'following' | 'applying' | 'adopting' | 'ended' = 'following';
  let isStructurePending = false;
  let phase: SessionPhase = 'connecting';
  let self: PartnerPresenceState = { participant: localParticipant, since: now() };

  const setPresence = (change: Partial<PartnerPresenceState>) => {
    self = { ...self, ...change };
    presence.setLocalState(self);
  };

  /** What the change brings comes back as a change of the workout, which is no edit of the person's. */
  function replace(change: (current: WorkoutDataEntry[]) => WorkoutDataEntry[]) {
    state = 'applying';
    try {
      replaceExercises(change);
    } finally {
      state = 'following';
      latest = getExercises();
    }
  }

  function writeLocal() {
    const current = getExercises();
    if (areNamedElsewhere(latest, current)) return onTakenOver();
    const named = toNamed(latest, current);
    if (named === current) latest = current;
    else replace(() => named);
    doc.transact(() => {
      reconcileStructureFromLocal(doc, latest, ownedIds);
      writeMyLaneToDoc(doc, selfId, latest);
    }, COLLAB_ORIGIN);
    for (const id of sharedIdsOf(latest)) {
      ownedIds.add(id);
      syncedIds.add(id);
    }
    if (title === getTitle()) return;
    title = getTitle();
    if (title) setMeta(doc, 'title', title);
  }

  function applyRemote() {
    if (state !== 'following') return;
    trace('Remote workout structure received', { exerciseCount: structureOf(doc).size });
    replace(createDocWorkoutMerge(doc, syncedIds));
    const shared = getTitleFromDoc(doc);
    if (shared !== null && shared !== getTitle()) {
      title = shared;
      replaceTitle(shared);
    }
    writeLocal();
  }

  async function adopt(open: NonNullable<typeof adoptWorkout>) {
    state = 'adopting';
    await open(createDocWorkoutMerge(doc, new Set(), selfId)([]), getTitleFromDoc(doc));
    if (state !== 'adopting') return;
    state = 'following';
    canWrite = true;
    latest = getExercises();
    title = getTitle();
    for (const id of sharedIdsOf(latest)) syncedIds.add(id);
    applyRemote(); // what has changed meanwhile
    announce();
  }

  function announce() {
    const joinedAt = readParticipants(doc).get(selfId)?.joinedAt ?? now();
    writeParticipantMeta(doc, { ...localParticipant, status: 'active', lastSeenAt: now(), joinedAt });
    store.setSelfPlayer({ id: selfId, joinedAt });
    showPartners();
    onJoined?.();
  }

  function showPartners() {
    const participants = readParticipants(doc);
    const others = readOthers(presence);
    const isElsewhere = others.some(
      ([client, one]) =>
        one.participant.id === selfId &&
        !one.status &&
        (one.since > self.since || (one.since === self.since && client > presence.clientID)),
    );
    if (isElsewhere && state !== 'ended') return onTakenOver();
    const partnerIds = new Set([
      ...participants.keys(),
      ...others.map(([, { participant }]) => participant.id),
    ]);
    partnerIds.delete(selfId);
    lanes.follow(partnerIds);
    const connected = phase === 'connected';
    syncPresenceToStore({ store, presence, participants, selfId, connected, seenReactions });
  }

  function onDocumentSynced() {
    trace('Document synced', { reconnect: hasSynced, exerciseCount: latest.length });
    hasSynced = true;
    if (state !== 'following') return;
    if (adoptWorkout && !canWrite) {
      // Until somebody is there, there is nothing to take over.
      const isOpen = [...readParticipants(doc).values()].some(({ status }) => status === 'active');
      if (isOpen) void adopt(adoptWorkout);
      return;
    }
    if (isDocEmpty(doc) && getExercises().length > 0) {
      setMeta(doc, 'schemaVersion', COLLAB_SCHEMA_VERSION);
      title = null; // so that it is written
      writeLocal();
    } else {
      if (!canWrite) replace((current) => adoptDocIdsIntoLocal(doc, current).exercises);
      applyRemote();
    }
    canWrite = true;
    announce();
  }

  const stops = [
    observeStructure(doc, (origin) => {
      lanes.readAgain();
      if (origin === COLLAB_ORIGIN || isStructurePending) return;
      isStructurePending = true;
      queueMicrotask(() => {
        isStructurePending = false;
        if (canWrite) applyRemote();
      });
    }),
    onStatus((next) => {
      trace('Connection changed', { status: next });
      phase = next;
      onPhaseChange(next);
      showPartners();
    }),
    onSynced(onDocumentSynced),
  ];
  const onPeople = () => {
    if (state === 'ended') return;
    if (hasSynced && !canWrite) onDocumentSynced();
    showPartners();
  };
  participantsOf(doc).observe(onPeople);
  presence.on('change', onPeople);
  setPresence({});
  if (canWrite) applyRemote();

  /** Nothing of the workout is written any more. Call it before the workout is closed, or everybody's gets empty. */
  function stop() {
    if (state === 'ended') return;
    state = 'ended';
    for (const end of stops) end();
    participantsOf(doc).unobserve(onPeople);
    presence.off('change', onPeople);
    lanes.stop();
  }

  return {
    /** Call it whenever the open workout has changed. */
    syncLocalWorkout() {
      if (state === 'following' && canWrite) writeLocal();
    },
    publishFocus: (cellKey: string | null) => {
      if (cellKey === (self.focusCellKey ?? null)) return;
      setPresence({ focusCellKey: cellKey, typingText: null });
    },
    publishTyping: (typingText: string) => setPresence({ typingText }),
    react: (emoteId: string) => setPresence({ reaction: { id: createCollabId(), emoteId } }),
    stop,
    /** Tells the others that one has gone, or how one's workout has come out. */
    end(status: 'left' | 'completed', completionStats?: CompletionStats) {
      stop();
      const known = readParticipants(doc).get(selfId);
      const joinedAt = known?.joinedAt ?? now();
      writeParticipantMeta(doc, {
        ...localParticipant,
        status,
        lastSeenAt: now(),
        joinedAt,
        ...(completionStats && { completionStats }),
      });
      setPresence({ status, focusCellKey: null, typingText: null });
    },
  };
}

/** The open workout with everything named, where what is one's own alone stands behind what all have. */
function toNamed(known: readonly WorkoutDataEntry[], current: WorkoutDataEntry[]): WorkoutDataEntry[] {
  const named = stampCollabIds(restoreCollabIds(known, current).exercises).exercises;
  const placed = named.map(withOwnSetsLast);
  return placed.every((entry, at) => entry === named[at]) ? named : placed;
}
