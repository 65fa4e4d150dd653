import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/**
 * Keeps the display on until the returned function is called. Several callers may hold it at once, each with its own
 * tag.
 */
export function keepAwake(tag: string): () => void {
  // A browser may refuse while its tab is hidden. Then the display sleeps as usual.
  const isHeld = activateKeepAwakeAsync(tag).catch(() => {});
  return () => void isHeld.then(() => deactivateKeepAwake(tag)).catch(() => {});
}
