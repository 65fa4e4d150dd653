import { addCreatorExerciseListItem } from '@corvanta/shared/src/api/client/addCreatorExerciseListItem.generated';
import { createCreatorExerciseList } from '@corvanta/shared/src/api/client/createCreatorExerciseList.generated';
import { getExercise } from '@corvanta/shared/src/api/client/getExercise.generated';
import type { ImportServer } from '@corvanta/shared/src/training/program-import/finalizeProgramImport';
import { getFailureStatus } from '#/lib/client/apiErrors';

const LIST_TIMEOUT_MS = 180_000;

interface ImportedLists {
  importId: string;
  /** Their ids, by their keys. */
  madeLists: Map<string, string>;
}

/** The server as the end of an import needs it. */
export const createImportServer = ({ importId, madeLists }: ImportedLists): ImportServer => ({
  hasExercise: (exerciseCode) => succeedsUnless(404, () => getExercise(exerciseCode)),
  madeLists,
  onListMade: (key, listId) => madeLists.set(key, listId),
  createList: async ({ key, listName, description }) => {
    const list = { exerciseListName: listName, description };
    const once = { id: encodeURIComponent(importId + key) };
    return (await createCreatorExerciseList(list, { timeoutMs: LIST_TIMEOUT_MS, once })).data.exerciseListId;
  },
  // A conflict means that an earlier attempt has added it.
  addToList: (listId, exerciseCode) =>
    succeedsUnless(409, () =>
      addCreatorExerciseListItem(listId, { exerciseCode }, { timeoutMs: LIST_TIMEOUT_MS, once: {} }),
    ),
});

async function succeedsUnless(status: number, call: () => Promise<unknown>): Promise<boolean> {
  try {
    await call();
    return true;
  } catch (failure) {
    if (getFailureStatus(failure) === status) return false;
    throw failure;
  }
}
