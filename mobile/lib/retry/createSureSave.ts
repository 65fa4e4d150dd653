import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { createExternalStore } from '#/lib/stores/createExternalStore';

const RETRY_MS = 5000;

/** The saves that the device refuses at the moment. The app tells the person of them. */
export const refusedSaves = createExternalStore<readonly symbol[]>({ initialValue: [] });

/**
 * Makes a save for what people record. If it fails, it is tried again every few seconds until it succeeds, and the
 * person is told in the meantime. `save` reads the newest state each time. The returned function never rejects.
 */
export function createSureSave(save: () => Promise<unknown>): () => Promise<void> {
  const name = Symbol('save');
  let retry: ReturnType<typeof setTimeout> | undefined;

  return async function attempt() {
    let isRefused = false;
    try {
      await save();
    } catch (error) {
      isRefused = true;
      console.warn('[Records] The device refused a save; it is tried again:', error);
      if (!refusedSaves.getSnapshot().includes(name)) reportUnexpected(error);
    }
    clearTimeout(retry);
    if (isRefused) retry = setTimeout(() => void attempt(), RETRY_MS);
    if (refusedSaves.getSnapshot().includes(name) === isRefused) return;
    refusedSaves.update((all) => (isRefused ? [...all, name] : all.filter((other) => other !== name)));
  };
}
