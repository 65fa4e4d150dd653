import { createExternalStore } from '#/lib/stores/createExternalStore';

/** The game that is on the screen: it says by itself whose turn it is. */
export const watchedGame = createExternalStore<string | null>({ initialValue: null });
