import { keepTrying } from '#/lib/retry/keepTrying';
import { sessionState } from '#/lib/session/sessionState';
import { getLastPerson } from '#/lib/session/userCache';
import { onUserChange } from '#/lib/session/userChange';
import { createTurns } from '#/lib/turns/createTurns';
import { createExternalStore, type ExternalStore } from './createExternalStore';

/** What one person keeps on this device. Another person never sees it, and it is there at the owner's next sign-in. */
export interface PersonalStore<Value> extends Pick<ExternalStore<Value>, 'getSnapshot' | 'subscribe'> {
  /**
   * Changes the value at once. Resolves when the device holds it, and rejects when the device refuses. A change made
   * before the stored value has been read is made to that one as well, so `change` must be a plain function.
   */
  update: (change: (current: Value) => Value) => Promise<void>;
  /** Resolves once the stored value is there. */
  whenRead: () => Promise<void>;
  /** Resolves when the device holds the newest value. After a refusal this tries again. */
  whenKept: () => Promise<void>;
}

export interface PersonalStorage<Value> {
  load: (personId: string) => Promise<Value>;
  save: (value: Value, personId: string) => Promise<void>;
}

const RETRY_MS = 1000;

export function createPersonalStore<Value>(
  empty: Value,
  { load, save }: PersonalStorage<Value>,
): PersonalStore<Value> {
  const store = createExternalStore({ initialValue: empty });
  const inTurn = createTurns();
  /** Made before the stored value was read. Null from then on. */
  let early: ((current: Value) => Value)[] | null = [];
  let owner: string | null = null;
  let [newest, kept] = [0, 0];

  async function read(findOwner: () => Promise<string | null>) {
    const personId = await keepTrying(findOwner, RETRY_MS);
    const stored = personId === null ? empty : await keepTrying(() => load(personId), RETRY_MS);
    return { personId, stored };
  }

  function open(findOwner: () => Promise<string | null>): Promise<void> {
    const opening: Promise<void> = read(findOwner).then(({ personId, stored }) => {
      if (opening !== opened) return opened; // somebody else has signed in meanwhile
      if (personId === null) return undefined; // changes wait for the first person
      const changes = early ?? [];
      early = null;
      owner = personId;
      store.set(changes.reduce((value, change) => change(value), stored));
      return undefined;
    });
    return opening;
  }
  let opened = open(getLastPerson);
  // Somebody who signs in while this module is being loaded is announced too early to be heard here.
  sessionState.subscribe(() => {
    if (owner === null && sessionState.getSnapshot().authData) opened = open(getLastPerson);
  });

  async function whenKept() {
    const wanted = newest;
    await opened;
    await inTurn(async () => {
      if (kept >= wanted) return;
      if (owner === null) throw new Error('Nobody has signed in on this device.');
      const saved = newest;
      await save(store.getSnapshot(), owner);
      kept = saved;
    });
  }

  onUserChange(async ({ userId }) => {
    if (owner !== null && early === null) await whenKept();
    early = [];
    store.set(empty);
    opened = open(async () => userId);
    await opened;
  });

  return {
    getSnapshot: store.getSnapshot,
    subscribe: store.subscribe,
    update: (change) => {
      early?.push(change);
      if (store.update(change) || early) newest += 1;
      return whenKept();
    },
    whenRead: () => opened,
    whenKept,
  };
}
