/*
 * Builds phones in memory around a collab session, each with its own yjs document and list of
 * exercises. A person's change replaces the list and then asks the session to sync it; updates of
 * the document that didn't come from the hub are sent there. What the hub delivers is applied to
 * the document, and the session changes the list through callbacks. Without a connection a phone
 * goes on alone, until `comeOnline` exchanges what both sides hold.
 */
import { applyUpdate, Doc, encodeStateAsUpdate } from 'yjs';
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { createListeners } from '../../../utils/createListeners.ts';
import { settleEntries } from '../../workout/arrangeEntries.ts';
import { createWorkoutData } from '../../workout/createWorkoutData.ts';
import { nameNewSets, takeUpEntries } from '../../workout/workoutEntries.ts';
import { type CollabSession, createCollabSession, type SessionPhase } from '../createCollabSession.ts';
import { createPartnerPresenceStore } from '../PartnerPresenceStore.ts';
import type { PartnerPresenceState } from '../presence.ts';
import type { Connection, Hub } from './createHub.ts';

/** People's phones in one session: each reaches the hub as long as it has a signal. */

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

/**
 * Counted across all phones, so no two of them make the same key, also after a restart.
 */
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
  let connection: Connection | null = null;
  let takeovers = 0;
  let stopPresence = () => {};
  // Null while `createCollabSession` runs: if `changeWorkout` is called then, reading the const
  // `session` would throw.
  let running: CollabSession | null = null;
  /** What each connected device tells, as far as this one has heard. */
  const states = new Map<number, PartnerPresenceState>();

  doc.on('update', (update: Uint8Array, origin: unknown) => {
    // Updates from the hub carry it as their origin and would otherwise go straight back. Those
    // made offline are dropped here, as `greet` sends the whole document later.
    if (origin !== hub) connection?.sendUpdate(update);
  });

  const store = createPartnerPresenceStore();
  const session = createCollabSession({
    document: {
      doc,
      presence: {
        clientID: doc.clientID,
        getStates: () => states,
        setLocalState(state) {
          if (state) states.set(doc.clientID, state);
          connection?.sendPresence(state);
          presences.tell();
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
      // Sets the list directly, without `changeWorkout`, so adopting asks for no sync of its own.
      adoptWorkout: async (adopted: WorkoutDataEntry[], adoptedTitle: string | null) => {
        await Promise.resolve();
        entries = takeUpEntries(adopted, createKey);
        title = adoptedTitle;
      },
    }),
  });

  running = session;

  function changeWorkout(change: (current: WorkoutDataEntry[]) => WorkoutDataEntry[]) {
    // The same array means no change, and no sync follows. Otherwise the list is replaced first,
    // because the session reads it through `getExercises`.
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
      if (connection) return;
      connection = hub.connect(doc.clientID, {
        onUpdate: (update) => applyUpdate(doc, update, hub),
        onPresence(clients) {
          for (const [client, state] of clients) {
            // The hub tells a phone its own presence too, perhaps late: taking it would put an
            // older state over a newer one.
            if (client === doc.clientID) continue;
            if (state) states.set(client, state);
            else states.delete(client);
          }
          presences.tell();
        },
        onSynced: syncs.tell,
      });
      // Told before `greet`: on a network without delay the hub answers within that call, and
      // `onSynced` would come first.
      statuses.tell('connected');
      connection.greet(encodeStateAsUpdate(doc));
      connection.sendPresence(states.get(doc.clientID) ?? null);
    },
    loseSignal() {
      connection?.cut();
      connection = null;
      for (const client of states.keys()) if (client !== doc.clientID) states.delete(client);
      statuses.tell('reconnecting');
    },
    /** Closes the app. Gives what is left of it on the phone. */
    kill() {
      // Cut off first, so that nothing `stop` may write reaches the hub. The document is encoded
      // last, with whatever `stop` left in it.
      phone.loseSignal();
      session.stop();
      return { exercises: entries, stored: encodeStateAsUpdate(doc) };
    },
  };
  return phone;
}

const CODES = ['WEIGHT', 'REPS'];

/** A new exercise as the picker makes it, with so many sets. */
export function exercise(exerciseCode: string, setCount = 1): WorkoutDataEntry {
  const entry = createWorkoutData({
    exercise: { exerciseCode, exerciseName: exerciseCode.toLowerCase(), exerciseMeasurements: CODES },
    exerciseOrder: 0,
  });
  const [set] = entry.exerciseData ?? [];
  // Copies the first set, so a `setCount` of 3 gives sets numbered 1, 2 and 3. They share one
  // `setMeasurements` array, which a change must replace, not write into.
  return {
    ...entry,
    exerciseData: Array.from({ length: setCount }, (_, at) => ({ ...set, setNumber: at + 1 })),
  };
}

export const withExercise = (entries: WorkoutDataEntry[], added: WorkoutDataEntry) =>
  settleEntries([...entries, ...takeUpEntries([added], createKey)]);
