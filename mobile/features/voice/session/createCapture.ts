import type { Microphone } from '#/platform/microphone/microphoneModel';

/** The microphone, opened once however many ask for it. */
export function createCapture({ open }: Pick<Microphone, 'open'>, onChunk: (chunk: string) => void) {
  let opening: Promise<Awaited<ReturnType<Microphone['open']>> | null> | null = null;
  return {
    /** False when something else holds the microphone, or it was given back meanwhile. */
    async open(): Promise<boolean> {
      opening ??= open(onChunk).catch(() => null);
      const own = opening;
      const stop = await own;
      if (opening !== own) return false;
      if (!stop) opening = null;
      return stop !== null;
    },
    /** Resolves once others can have the microphone. */
    async close(): Promise<void> {
      const own = opening;
      opening = null;
      await (
        await own
      )?.();
    },
  };
}
