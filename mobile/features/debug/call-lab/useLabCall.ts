/*
 * Creates one call per mounted screen and disposes of it on unmount; the newest onEnd is used when
 * a call ends, while Place stays the one from the first render.
 */
import { useEffect, useState } from 'react';
import type { Conversation } from '#/features/voice/dock/Conversation';
import { useLatest } from '#/hooks/useLatest';
import { type CallResult, createLabCall } from './createLabCall';

/** The calls of a screen. They end with it. */
export function useLabCall(onEnd: (result: CallResult) => void, Place: Conversation['Place']) {
  const latest = useLatest(onEnd);
  const [call] = useState(() => createLabCall((result) => latest.current(result), Place));
  useEffect(() => () => call.dispose(), [call]);
  return call;
}
