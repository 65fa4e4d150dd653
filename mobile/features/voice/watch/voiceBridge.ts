/** Starts and ends listening when the watch asks for it. */
interface WatchVoiceController {
  /** Whether listening could be started. A promise counts as yes. */
  start: () => unknown;
  stop: () => void;
  /** Does what a text asks for, as if it had been heard. */
  run?: (command: string) => Promise<WatchVoiceAnswer>;
}

export interface WatchVoiceAnswer {
  ok: boolean;
  /** What was done, or why it wasn't. */
  message: string;
}

let registered: WatchVoiceController | null = null;

/** There is one controller: the last. Returns a function that takes it back. */
export function registerWatchVoiceController(controller: WatchVoiceController): () => void {
  registered = controller;
  return () => {
    if (registered === controller) registered = null;
  };
}

/** False when nobody could do it. */
export function dispatchWatchVoiceListening(isActive: boolean): boolean {
  if (!registered) return false;
  try {
    if (isActive) return Boolean(registered.start());
    registered.stop();
    return true;
  } catch {
    return false;
  }
}

export const dispatchWatchVoiceCommand = async (command: string): Promise<WatchVoiceAnswer> =>
  (await registered?.run?.(command)) ?? { ok: false, message: 'voice-unavailable' };
