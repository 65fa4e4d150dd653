import { isTextField } from './isTextField.web';

export type HardwareKeyEvent = { key: string; shiftKey: boolean };

/**
 * Keys typed into a field are text, and those pressed with a modifier belong to the browser. One for which the handler
 * gives back true does nothing else.
 */
export function subscribeToHardwareKeyDown(handler: (event: HardwareKeyEvent) => boolean | void): () => void {
  const tell = (event: KeyboardEvent) => {
    if (event.ctrlKey || event.metaKey || event.altKey || isTextField(event.target)) return;
    if (!handler({ key: event.key, shiftKey: event.shiftKey })) return;
    event.preventDefault();
    event.stopPropagation();
  };
  // Before the button that has the focus, which the return key would press.
  document.addEventListener('keydown', tell, true);
  return () => document.removeEventListener('keydown', tell, true);
}
