import { isTextField } from './isTextField.web';

export type HardwareKeyEvent = { key: string; shiftKey: boolean };

/**
 * Keys typed into a field are text, and keys pressed with a modifier belong to the browser. If the handler returns
 * true, the key does nothing else.
 */
export function subscribeToHardwareKeyDown(handler: (event: HardwareKeyEvent) => boolean | void): () => void {
  const tell = (event: KeyboardEvent) => {
    if (event.ctrlKey || event.metaKey || event.altKey || isTextField(event.target)) return;
    if (!handler({ key: event.key, shiftKey: event.shiftKey })) return;
    event.preventDefault();
    event.stopPropagation();
  };
  // This runs before the focused button, which the return key would press.
  document.addEventListener('keydown', tell, true);
  return () => document.removeEventListener('keydown', tell, true);
}
