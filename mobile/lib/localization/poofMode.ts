import { createExternalStore } from '#/lib/stores/createExternalStore';

/** A joke that replaces all texts with nonsense until the app is closed. */
const poofMode = createExternalStore({ initialValue: false });

export const isPoofModeActive = poofMode.getSnapshot;
export const setPoofModeActive = (isActive: boolean) => void poofMode.set(isActive);
export const subscribePoofMode = poofMode.subscribe;

const SHORT_WORDS = ['I', 'am', 'asf'];

export const poofify = (text: string): string =>
  text.replace(/\S+/g, (word) => SHORT_WORDS[word.length - 1] ?? `p${'o'.repeat(word.length - 2)}r`);
