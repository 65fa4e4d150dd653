/** Keeps the display on until the returned function is called. */
export function keepAwake(_tag: string): () => void {
  let lock: WakeLockSentinel | null = null;
  let isHeld = true;
  // The browser takes the lock back whenever its tab is hidden, and refuses one until it shows again.
  const hold = async () => {
    if (!isHeld || document.visibilityState !== 'visible' || !('wakeLock' in navigator)) return;
    lock = await navigator.wakeLock.request('screen');
    if (!isHeld) await lock.release();
  };
  const holdQuietly = () => void hold().catch(() => {});
  holdQuietly();
  document.addEventListener('visibilitychange', holdQuietly);
  return () => {
    isHeld = false;
    document.removeEventListener('visibilitychange', holdQuietly);
    void lock?.release();
  };
}
