import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { sessionState } from '#/lib/session/sessionState';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';

const currentUserId = () => sessionState.getSnapshot().authData?.userInfo.userId ?? '';

/** Something that this device remembers for each person who uses it. `read` turns any stored value into a valid one. */
export function createPersonalStore<Value>(key: string, none: Value, read: (stored: unknown) => Value) {
  const people = createPersistedExternalStore<Readonly<Record<string, Value>>>({
    ...secureJson(key),
    initialValue: {},
    sanitize: (stored) =>
      isRecord(stored)
        ? Object.fromEntries(Object.entries(stored).map(([userId, value]) => [userId, read(value)]))
        : {},
  });
  const get = (): Value => people.getSnapshot()[currentUserId()] ?? none;
  return {
    /** Of the person who is signed in. */
    get,
    /** Does nothing while nobody is signed in. */
    update: (change: (value: Value) => Value) => {
      const userId = currentUserId();
      const value = change(get());
      if (userId && value !== get()) people.update((all) => ({ ...all, [userId]: value }));
    },
  };
}
