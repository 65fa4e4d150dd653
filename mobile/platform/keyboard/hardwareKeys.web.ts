import { isTextField } from './isTextField.web';

export type HardwareKeyEvent = { key: string; shiftKey: boolean };

type Handler = (event: HardwareKeyEvent) => boolean | void;

/** The newest first: what was opened last hears a key before what it covers. */
let handlers: { handler: Handler; isLast: boolean }[] = [];

/**
 * Keys typed into a field are text, and keys pressed with a modifier belong to the browser. If the handler returns
 * true, the key does nothing else. One that `isLast` hears only what all others leave, whenever they came.
 */
export function subscribeToHardwareKeyDown(handler: Handler, { isLast = false } = {}): () => void {
  const entry = { handler, isLast };
  // This runs before the focused button, which the return key would press.
  if (handlers.length === 0) document.addEventListener('keydown', tell, true);
  const place = isLast ? handlers.filter((other) => !other.isLast).length : 0;
  handlers = handlers.toSpliced(place, 0, entry);
  return () => {
    handlers = handlers.filter((other) => other !== entry);
    if (handlers.length === 0) document.removeEventListener('keydown', tell, true);
  };
}

function tell(event: KeyboardEvent) {
  if (event.ctrlKey || event.metaKey || event.altKey || isTextField(event.target)) return;
  const { key, shiftKey } = event;
  if (!handlers.some(({ handler }) => handler({ key, shiftKey }))) return;
  event.preventDefault();
  event.stopPropagation();
}
