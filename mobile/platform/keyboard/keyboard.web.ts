export function hideKeyboard() {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

/** The on-screen keyboard shrinks the visual viewport and leaves the window as it is. */
export function onKeyboardHeight(listener: (height: number) => void): () => void {
  const viewport = globalThis.visualViewport;
  const tell = () => listener(viewport ? Math.max(0, Math.round(window.innerHeight - viewport.height)) : 0);
  viewport?.addEventListener('resize', tell);
  return () => viewport?.removeEventListener('resize', tell);
}
