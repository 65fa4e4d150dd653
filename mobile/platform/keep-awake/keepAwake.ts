import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the display on until the returned function is called. Several holders with tags of their own may overlap. */
export function keepAwake(tag: string): () => void {
  // A browser may refuse while its tab is hidden; the display then sleeps as always.
  const isHeld = activateKeepAwakeAsync(tag).catch(() => {});
  return () => void isHeld.then(() => deactivateKeepAwake(tag)).catch(() => {});
}
