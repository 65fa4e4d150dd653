import type { Recording } from '@corvanta/shared/src/activity/Recording';
import { reporter } from '#/lib/reporting/reporter';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { createRecordingRows } from './recordingRows';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Beyond so many of one kind, the oldest that the server has go from the device. */
const MOST_RECORDINGS = 200;

interface RecordingsOptions {
  /** Begins the names under which the device keeps them. */
  key: string;
  /** Names them in reports. */
  feature: string;
}

export type Recordings<Item extends Recording> = ReturnType<typeof createRecordings<Item>>;

/** The person's finished recordings of one kind, the newest first. */
export function createRecordings<Item extends Recording>({ key, feature }: RecordingsOptions) {
  const store = createPersonalStore<readonly Item[]>([], createRecordingRows<Item>(key));
  const find = (id: string) => store.getSnapshot().find((item) => item.id === id);

  /** What the server has told is told again, so a refusal of the device loses nothing. */
  const change = async (next: (items: readonly Item[]) => readonly Item[]): Promise<boolean> => {
    try {
      await store.update(next);
      return true;
    } catch (failure) {
      const extra = { sessionCount: store.getSnapshot().length };
      reporter.captureException(failure, { tags: { feature }, extra });
      return false;
    }
  };

  return {
    getSnapshot: store.getSnapshot,
    subscribe: store.subscribe,
    whenRead: store.whenRead,
    find,

    /**
     * Resolves to the recording once the device has it, and rejects when the device refuses. Until then the caller keeps
     * what it was made of. The same id replaces, so that a second try makes no second recording.
     */
    add: async (item: Item): Promise<Item> => {
      const withoutIt = (items: readonly Item[]) => items.filter(({ id }) => id !== item.id);
      try {
        await store.update((items) => withinLimit([item, ...withoutIt(items)]));
        return item;
      } catch (failure) {
        // People may discard it now, so nothing may send it.
        store.update(withoutIt).catch(reportUnexpected);
        throw failure;
      }
    },

    /** Takes a recording off this device for good. */
    remove: (id: string) => void change((items) => items.filter((item) => item.id !== id)),

    /** Resolves to whether the device holds the change. Does nothing when the recording is no longer there. */
    patch: async (
      id: string,
      toChanges: (item: Item) => Partial<Item> | Partial<Recording>,
    ): Promise<boolean> =>
      find(id) !== undefined &&
      change((items) => items.map((item) => (item.id === id ? { ...item, ...toChanges(item) } : item))),
  };
}

/** What the server still lacks is never dropped. */
function withinLimit<Item extends Recording>(items: readonly Item[]): readonly Item[] {
  const excess = items.length - MOST_RECORDINGS;
  if (excess <= 0) return items;
  const dropped = new Set(items.filter(({ syncState }) => syncState === 'synced').slice(-excess));
  return items.filter((item) => !dropped.has(item));
}
