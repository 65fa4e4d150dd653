import { isTextField } from './isTextField.web';

/**
 * Only a text field has opened a keyboard. A button keeps the focus, because without it the next Tab would start at
 * the top of the page.
 */
export function hideKeyboard() {
  if (isTextField(document.activeElement)) document.activeElement.blur();
}

/** Whether a text field has the focus. */
export const isTyping = () => isTextField(document.activeElement);

/** The on-screen keyboard shrinks the visual viewport and leaves the window as it is. */
export function onKeyboardHeight(listener: (height: number) => void): () => void {
  const viewport = globalThis.visualViewport;
  const tell = () => listener(viewport ? Math.max(0, Math.round(window.innerHeight - viewport.height)) : 0);
  viewport?.addEventListener('resize', tell);
  return () => viewport?.removeEventListener('resize', tell);
}
