import { createSlot } from '#/lib/stores/createSlot';

interface HiddenModes {
  /** The word with which the server answers a description that holds a secret, or null. */
  readRawMode: (answer: unknown) => string | null;
  /** The hidden mode that an answer names, or null. */
  readMode: (answer: unknown) => string | null;
  /** Turns the mode on, and celebrates it. */
  activate: (mode: string) => void;
}

/** Some descriptions open a hidden mode in place of a workout. */
export const hiddenModes = createSlot<HiddenModes>({
  readRawMode: () => null,
  readMode: () => null,
  activate: () => {},
});
