import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { createTurns } from '#/lib/turns/createTurns';
import { keyValueStore } from '#/platform/storage/keyValueStore';

/** Ids of logs that this device still has to do something with, kept with blanks between them. */
export function createWorkoutNotes(key: string) {
  const inTurn = createTurns();
  const read = async () => (await keyValueStore.get(key))?.split(' ').filter(Boolean) ?? [];
  const change = (next: (ids: readonly string[]) => readonly string[]) =>
    inTurn(async () => {
      const ids = next(await read());
      await (ids.length > 0 ? keyValueStore.set(key, ids.join(' ')) : keyValueStore.remove(key));
    });
  return {
    read,
    /** Never fails: without the note only an app that dies in this moment leaves something undone. */
    add: (workoutId: string) => change((ids) => [...new Set([...ids, workoutId])]).catch(reportUnexpected),
    remove: (workoutId: string) => change((ids) => ids.filter((id) => id !== workoutId)),
  };
}
