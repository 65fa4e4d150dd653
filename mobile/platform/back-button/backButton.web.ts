/** A browser has no such button: the Escape key stands for it. Its own back button moves between screens. */
export function onBackButton(handler: () => boolean): () => void {
  handlers.push(handler);
  if (handlers.length === 1) document.addEventListener('keydown', askHandlers);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
    if (handlers.length === 0) document.removeEventListener('keydown', askHandlers);
  };
}

const handlers: (() => boolean)[] = [];

function askHandlers(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  if (handlers.toReversed().some((handler) => handler())) event.preventDefault();
}
