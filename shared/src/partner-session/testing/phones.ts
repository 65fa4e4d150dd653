import { applyUpdate, Doc, encodeStateAsUpdate } from 'yjs';
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { createListeners } from '../../utils/createListeners.ts';
import { settleEntries } from '../../workout/arrangeEntries.ts';
import { createWorkoutData } from '../../workout/createWorkoutData.ts';
import { nameNewSets, takeUpEntries } from '../../workout/workoutEntries.ts';
import { type CollabSession, createCollabSession, type SessionPhase } from '../createCollabSession.ts';
import { createPartnerPresenceStore } from '../PartnerPresenceStore.ts';
import type { PartnerPresenceState } from '../presence.ts';

/** Phones in one session, without a network between them: each reaches the hub as long as it has a signal. */

export interface Hub {
  doc: Doc;
  phones: Set<Phone>;
}

export const createHub = (): Hub => ({ doc: new Doc(), phones: new Set() });

export type Phone = ReturnType<typeof createPhone>;

interface PhoneOptions {
  hub: Hub;
  name: string;
  exercises?: WorkoutDataEntry[];
  /** What the app had of the document when it was closed. */
  stored?: Uint8Array;
  /** Takes the others' workout in place of one's own. */
  isAdopting?: boolean;
}

let keys = 0;
const createKey = () => `key-${(keys += 1)}`;

export function createPhone({ hub, name, exercises = [], stored, isAdopting = false }: PhoneOptions) {
  const doc = new Doc();
  if (stored) applyUpdate(doc, stored);
  const statuses = createListeners<[SessionPhase]>();
  const syncs = createListeners();
  const presences = createListeners();
  let entries = takeUpEntries(exercises, createKey);
  let title: string | null = null;
  let isOnline = false;
  let own: PartnerPresenceState | null = null;
  let takeovers = 0;
  let stopPresence = () => {};
  let running: CollabSession | null = null;

  doc.on('update', (update: Uint8Array, origin: unknown) => {
    if (isOnline && origin !== hub) applyUpdate(hub.doc, update, doc);
  });
  const onHubUpdate = (update: Uint8Array, origin: unknown) => {
    if (isOnline && origin !== doc) applyUpdate(doc, update, hub);
  };
  hub.doc.on('update', onHubUpdate);

  const store = createPartnerPresenceStore();
  const session = createCollabSession({
    document: {
      doc,
      presence: {
        clientID: doc.clientID,
        getStates: () =>
          new Map(
            isOnline
              ? [...hub.phones].flatMap((phone) => (phone.isOnline() ? [phone.getPresence()] : []))
              : [[doc.clientID, own]],
          ),
        setLocalState(state) {
          own = state;
          if (isOnline) for (const phone of hub.phones) phone.hearPresence();
        },
        on: (_event, listener) => void (stopPresence = presences.add(listener)),
        off: () => stopPresence(),
      },
      onStatus: statuses.add,
      onSynced: syncs.add,
    },
    store,
    localParticipant: { id: name, name, color: '#EAB308', avatarUri: null, gender: null },
    getExercises: () => entries,
    replaceExercises: changeWorkout,
    getTitle: () => title,
    replaceTitle: (next) => {
      title = next;
    },
    onPhaseChange: () => {},
    onTakenOver: () => {
      takeovers += 1;
    },
    ...(isAdopting && {
      adoptWorkout: async (adopted: WorkoutDataEntry[], adoptedTitle: string | null) => {
        await Promise.resolve();
        entries = takeUpEntries(adopted, createKey);
        title = adoptedTitle;
      },
    }),
  });

  running = session;

  function changeWorkout(change: (current: WorkoutDataEntry[]) => WorkoutDataEntry[]) {
    const changed = change(entries);
    if (changed === entries) return;
    entries = nameNewSets(takeUpEntries(changed, createKey), entries, createKey);
    running?.syncLocalWorkout();
  }

  const phone = {
    name,
    doc,
    store,
    session,
    isOnline: () => isOnline,
    getPresence: (): [number, PartnerPresenceState | null] => [doc.clientID, own],
    hearPresence: presences.tell,
    getEntries: () => entries,
    getTitle: () => title,
    countTakeovers: () => takeovers,
    rename(next: string) {
      title = next;
      session.syncLocalWorkout();
    },
    /** What the person does to their workout. */
    change: changeWorkout,
    comeOnline() {
      if (isOnline) return;
      isOnline = true;
      hub.phones.add(phone);
      applyUpdate(doc, encodeStateAsUpdate(hub.doc), hub);
      applyUpdate(hub.doc, encodeStateAsUpdate(doc), doc);
      statuses.tell('connected');
      syncs.tell();
      for (const one of hub.phones) one.hearPresence();
    },
    loseSignal() {
      if (!isOnline) return;
      isOnline = false;
      hub.phones.delete(phone);
      statuses.tell('reconnecting');
      for (const one of hub.phones) one.hearPresence();
    },
    /** Closes the app. Gives what is left of it on the phone. */
    kill() {
      phone.loseSignal();
      session.stop();
      hub.doc.off('update', onHubUpdate);
      return { exercises: entries, stored: encodeStateAsUpdate(doc) };
    },
  };
  return phone;
}

/** Waits until everybody has taken in what the others wrote. */
export async function settle() {
  for (let turn = 0; turn < 20; turn += 1) await Promise.resolve();
}

const CODES = ['WEIGHT', 'REPS'];

/** A new exercise as the picker makes it, with so many sets. */
export function exercise(exerciseCode: string, setCount = 1): WorkoutDataEntry {
  const entry = createWorkoutData({
    exercise: { exerciseCode, exerciseName: exerciseCode.toLowerCase(), exerciseMeasurements: CODES },
    exerciseOrder: 0,
  });
  const [set] = entry.exerciseData ?? [];
  return {
    ...entry,
    exerciseData: Array.from({ length: setCount }, (_, at) => ({ ...set, setNumber: at + 1 })),
  };
}

export const withExercise = (entries: WorkoutDataEntry[], added: WorkoutDataEntry) =>
  settleEntries([...entries, ...takeUpEntries([added], createKey)]);
