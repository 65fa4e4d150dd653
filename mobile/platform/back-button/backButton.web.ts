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

/** Browsers leave a page whose first address shows. With one more entry their back button can be heard. */
export function keepBackWithin() {
  if ('navigation' in window && !navigation.canGoBack) history.pushState(history.state, '', location.href);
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
  if (sheets.length === 1 && 'navigation' in window) {
    isByPerson = false;
    navigation.addEventListener('navigate', noteWhoGoes);
    // Before the app's navigation hears of it.
    window.addEventListener('popstate', closeNewest, true);
  }
  return () => {
    sheets.splice(sheets.lastIndexOf(handler), 1);
    if (sheets.length === 0 && !isReturning && 'navigation' in window) stopListening();
  };
}

function stopListening() {
  navigation.removeEventListener('navigate', noteWhoGoes);
  window.removeEventListener('popstate', closeNewest, true);
}

function noteWhoGoes({ navigationType, userInitiated }: NavigateEvent) {
  if (navigationType === 'traverse') isByPerson = userInitiated;
}

function closeNewest(event: PopStateEvent) {
  if (isReturning) {
    isReturning = false;
    event.stopImmediatePropagation();
    if (sheets.length === 0) stopListening();
    return;
  }
  if (!isByPerson) return;
  event.stopImmediatePropagation();
  isReturning = true;
  history.forward();
  sheets.at(-1)?.();
}
