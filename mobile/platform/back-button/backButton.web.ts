/**
 * A browser has no such button, so the Escape key takes its place. The browser's own back button moves between
 * screens.
 */
export function onBackButton(handler: () => boolean): () => void {
  handlers.push(handler);
  if (handlers.length === 1) document.addEventListener('keyup', askHandlers, true);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
    if (handlers.length === 0) document.removeEventListener('keyup', askHandlers, true);
  };
}

const handlers: (() => boolean)[] = [];

function askHandlers(event: KeyboardEvent) {
  if (event.key !== 'Escape' || isModalOpen()) return;
  // If a handler opens a modal, the same key press would close it again.
  if (handlers.toReversed().some((handler) => handler())) event.stopPropagation();
}

/** Modals stand beside the app's root and close themselves. */
const isModalOpen = () => document.querySelector('body > :not(#root) [aria-modal="true"]') !== null;
