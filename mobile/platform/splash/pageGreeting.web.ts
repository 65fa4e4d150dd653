import type { EarlyVisit } from './EarlyVisit';

/** What the page itself shows to strangers while the app is on its way. The app's first drawing takes it out of the page. */
const greeting = document.documentElement.classList.contains('stranger')
  ? (globalThis as { pageGreeting?: HTMLElement }).pageGreeting
  : undefined;
/** From then on it can be seen. */
const SEEN_FROM_MS = 800;

/** Keeps the greeting in a view of the app, for as long as that stands. */
export function showPageGreeting(view: unknown) {
  if (!greeting || !(view instanceof HTMLElement)) return;
  // In its new place, it would come in anew.
  greeting.classList.add(performance.now() > SEEN_FROM_MS ? 'seen' : 'drawn');
  view.append(greeting);
}

let isTaken = false;

/** The first one to ask learns it. */
export function takeEarlyVisit(): EarlyVisit {
  const pressed = isTaken ? null : greeting?.querySelector<HTMLButtonElement>('[aria-pressed=true]');
  const isGreeted = !isTaken && greeting !== undefined && performance.now() > SEEN_FROM_MS;
  isTaken = true;
  const choice = pressed?.name === 'begin' || pressed?.name === 'signIn' ? pressed.name : null;
  return { isGreeted, choice };
}
