/** A start is greeted only while it is fresh. */
export const STARTED_OVERLAY_FRESH_MS = 6000;

interface StartToPlay {
  /** When the workout started; null before. */
  startedAtMs: number | null;
  /** The start that was last handled. */
  lastSeenAtMs: number | null;
  /** The workout is what the person sees. */
  visible: boolean;
  nowMs: number;
}

/** Whether to greet a start now, to leave it for when the person comes to the workout, or to let it go. */
export function startToPlay({
  startedAtMs,
  lastSeenAtMs,
  visible,
  nowMs,
}: StartToPlay): 'wait' | 'drop' | 'play' {
  if (startedAtMs === null || startedAtMs === lastSeenAtMs) return 'wait';
  if (nowMs - startedAtMs > STARTED_OVERLAY_FRESH_MS) return 'drop';
  return visible ? 'play' : 'wait';
}
