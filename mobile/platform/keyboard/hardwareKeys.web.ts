export type HardwareKeyEvent = { key: string; shiftKey: boolean };

/**
 * Keys typed into a field are text, and those pressed with a modifier belong to the browser. One for which the handler
 * gives back true does nothing else.
 */
export function subscribeToHardwareKeyDown(handler: (event: HardwareKeyEvent) => boolean | void): () => void {
  const tell = (event: KeyboardEvent) => {
    if (event.ctrlKey || event.metaKey || event.altKey || isTextField(event.target)) return;
    if (handler({ key: event.key, shiftKey: event.shiftKey })) event.preventDefault();
  };
  document.addEventListener('keydown', tell);
  return () => document.removeEventListener('keydown', tell);
}

const isTextField = (target: EventTarget | null) =>
  target instanceof HTMLElement &&
  (target.isContentEditable || /^(input|textarea|select)$/i.test(target.tagName));
