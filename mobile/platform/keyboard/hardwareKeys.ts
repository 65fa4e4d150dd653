/** A key pressed on a keyboard with real keys. */
export type HardwareKeyEvent = { key: string; shiftKey: boolean };

/** React Native tells Android apps nothing of such key presses outside text fields, so none arrive. */
export function subscribeToHardwareKeyDown(
  _handler: (event: HardwareKeyEvent) => boolean | void,
  _options?: { isLast?: boolean },
): () => void {
  return () => {};
}
