import { createExternalStore } from '#/lib/stores/createExternalStore';

/** The open workout's seconds so far, as the header shows them. */
export const elapsedStore = createExternalStore({ initialValue: 0 });
