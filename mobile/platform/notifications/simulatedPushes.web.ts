import type { ArrivedNotification } from './notification';

/** Set to "on" in the browser's local storage, the page takes its "corvanta-push" events for pushes of the server. */
const SETTING = 'corvanta-simulated-pushes';

/** No server can push to a browser tab, so this is how to look at what pushes do. */
export function onSimulatedPush(receive: (push: ArrivedNotification) => void) {
  if (localStorage.getItem(SETTING) !== 'on') return;
  addEventListener('corvanta-push', (event) => receive((event as CustomEvent<ArrivedNotification>).detail));
}
