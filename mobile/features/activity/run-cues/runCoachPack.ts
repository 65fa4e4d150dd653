import { createSlot } from '#/lib/stores/createSlot';

interface RunCoachPack {
  /** The recording's address on the device, or null while it isn't there. */
  find: (key: string) => string | null;
  /** Fetches the missing recordings. Never rejects. */
  prepare: () => Promise<void>;
}

/** The coach's recorded voice. Without it only the beeps and the phone's own voice are heard. */
export const runCoachPack = createSlot<RunCoachPack>({ find: () => null, prepare: async () => {} });

export const runCoachAudioUri = (key: string) => runCoachPack.get().find(key);
export const prepareRunCoach = () => runCoachPack.get().prepare();
