export type HardwareKeyEvent = { key: string };

/** Keys typed into a field are text, and those pressed with a modifier belong to the browser. */
export function subscribeToHardwareKeyDown(handler: (event: HardwareKeyEvent) => void): () => void {
  const tell = (event: KeyboardEvent) => {
    if (event.ctrlKey || event.metaKey || event.altKey || isTextField(event.target)) return;
    handler({ key: event.key });
  };
  document.addEventListener('keydown', tell);
  return () => document.removeEventListener('keydown', tell);
}

const isTextField = (target: EventTarget | null) =>
  target instanceof HTMLElement &&
  (target.isContentEditable || /^(input|textarea|select)$/i.test(target.tagName));
