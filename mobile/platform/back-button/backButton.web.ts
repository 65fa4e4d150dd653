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

/** After this time the address has followed what the app did itself, such as going back and then opening a sheet. */
const SETTLED_MS = 500;

const sheets: { opened: number; close: () => void }[] = [];
let isReturning = false;

/** Lets the browser's back button close what lies over a screen, and keeps the screen. */
export function onBrowserBack(handler: () => void): () => void {
  const sheet = { opened: performance.now(), close: handler };
  sheets.push(sheet);
  // Before the app's navigation hears of it.
  if (sheets.length === 1) window.addEventListener('popstate', closeNewest, true);
  return () => {
    sheets.splice(sheets.indexOf(sheet), 1);
    if (sheets.length === 0 && !isReturning) window.removeEventListener('popstate', closeNewest, true);
  };
}

function closeNewest(event: PopStateEvent) {
  if (isReturning) {
    isReturning = false;
    event.stopImmediatePropagation();
    if (sheets.length === 0) window.removeEventListener('popstate', closeNewest, true);
    return;
  }
  const newest = sheets.at(-1);
  if (!newest || performance.now() - newest.opened < SETTLED_MS) return;
  event.stopImmediatePropagation();
  isReturning = true;
  history.forward();
  newest.close();
}
