import { useCallback, useEffect, useRef } from 'react';
import { sendTyping } from '../store/typing';

const REPEAT_MS = 3000;
const PAUSE_MS = 4000;

/** Tells the others that the person is writing: now and then while they do, and when they have stopped. */
export function useTypingSignal(conversationId: string | null) {
  const state = useRef<{ saidAt: number; stop: ReturnType<typeof setTimeout> | undefined }>({
    saidAt: 0,
    stop: undefined,
  });
  const stop = useCallback(() => {
    clearTimeout(state.current.stop);
    if (state.current.saidAt > 0 && conversationId) sendTyping(conversationId, false);
    state.current.saidAt = 0;
  }, [conversationId]);
  useEffect(() => stop, [stop]);
  return useCallback(
    (text: string) => {
      if (!conversationId) return;
      if (!text.trim()) return stop();
      const now = Date.now();
      if (now - state.current.saidAt > REPEAT_MS) {
        state.current.saidAt = now;
        sendTyping(conversationId, true);
      }
      clearTimeout(state.current.stop);
      state.current.stop = setTimeout(stop, PAUSE_MS);
    },
    [conversationId, stop],
  );
}
