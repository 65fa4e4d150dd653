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

/**
 * Whoever goes back from a page's first entry leaves the page, and nobody hears of it. With one more entry the back
 * button can be answered.
 */
export function keepBackWithin() {
  if (!('navigation' in window)) return;
  const before = navigation.entries()[(navigation.currentEntry?.index ?? 0) - 1];
  if (!before?.sameDocument) history.pushState(history.state, '', location.href);
}

const sheets: (() => void)[] = [];
let isByPerson = false;
let isReturning = false;

/**
 * Lets the browser's back button close what lies over a screen, and keeps the screen. Older browsers don't tell
 * whether a person or the app goes back, and there it only moves between screens.
 */
export function onBrowserBack(handler: () => void): () => void {
  sheets.push(handler);
  return () => void sheets.splice(sheets.lastIndexOf(handler), 1);
}

// A window tells its listeners in the order in which they came, so these come before those of the app's navigation.
if ('navigation' in globalThis) {
  navigation.addEventListener('navigate', ({ navigationType, userInitiated }: NavigateEvent) => {
    if (navigationType === 'traverse') isByPerson = userInitiated;
  });
  window.addEventListener('popstate', closeNewest);
}

function closeNewest(event: PopStateEvent) {
  if (isReturning) {
    isReturning = false;
    event.stopImmediatePropagation();
    return;
  }
  if (!isByPerson || sheets.length === 0) return;
  event.stopImmediatePropagation();
  isReturning = true;
  history.forward();
  sheets.at(-1)?.();
}
