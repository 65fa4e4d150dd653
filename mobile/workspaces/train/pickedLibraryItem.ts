import { onUserChange } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { type LibraryItem, libraryItemKey } from './libraryItems';

/** What was chosen in the library, where its page stands beside the list. */
export const pickedLibraryItem = createExternalStore<LibraryItem | null>({
  initialValue: null,
  equals: (a, b) => (a && libraryItemKey(a)) === (b && libraryItemKey(b)),
});

onUserChange(() => void pickedLibraryItem.set(null));
