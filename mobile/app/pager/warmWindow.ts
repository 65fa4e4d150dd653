import { createExternalStore } from '#/lib/stores/createExternalStore';
import { WARM_HOLD_DEFAULT_MS } from './pagerMotion';

export interface Warmth {
  /** A swipe is under way, or has only just ended. */
  isSwiping: boolean;
  /** The pager's tour runs. */
  tourWarm: boolean;
}

/** The time around a swipe in which the neighbouring panes are kept awake, so that they are drawn when they slide in. */
export function createWarmWindow() {
  const warmth = createExternalStore<Warmth>({
    initialValue: { isSwiping: false, tourWarm: false },
  });
  let closing: ReturnType<typeof setTimeout> | undefined;
  let warmUntil = 0;

  const cancel = () => {
    clearTimeout(closing);
    closing = undefined;
  };
  return {
    subscribe: warmth.subscribe,
    getSnapshot: warmth.getSnapshot,
    begin: () => {
      cancel();
      warmth.update((current) => ({ ...current, isSwiping: true }));
    },
    /** Closes the window after this time. Of two times the longer one counts. */
    end: (holdMs = WARM_HOLD_DEFAULT_MS) => {
      const deadline = Date.now() + holdMs;
      if (closing !== undefined && deadline <= warmUntil) return;
      cancel();
      warmUntil = deadline;
      closing = setTimeout(() => {
        closing = undefined;
        warmth.update((current) => ({ ...current, isSwiping: false }));
      }, holdMs);
    },
    setTourWarm: (tourWarm: boolean) => void warmth.update((current) => ({ ...current, tourWarm })),
    cancel,
  };
}
