import { createExternalStore } from '#/lib/stores/createExternalStore';

export type ToastKind = 'success' | 'error' | 'info';

/** Something that the person can do about the message, such as undoing it. */
export interface ToastAction {
  label: string;
  onPress: () => void;
}

export interface ToastMessage {
  id: number;
  kind: ToastKind;
  title: string;
  description?: string | undefined;
  action?: ToastAction | undefined;
}

const SHORTEST_MS = 3000;
const MS_PER_CHARACTER = 50;
const LONGEST_MS = 8000;

/** The toast on screen. A new one takes the place of the one before. */
export const currentToast = createExternalStore<ToastMessage | null>({ initialValue: null });
let lastId = 0;

const show = (kind: ToastKind) => (title: string, description?: string, action?: ToastAction) => {
  lastId += 1;
  currentToast.set({ id: lastId, kind, title, description, action });
};

/** Shows a short message that disappears by itself. Call it from anywhere. */
export const toast = {
  success: show('success'),
  error: show('error'),
  info: show('info'),
  dismiss: () => void currentToast.set(null),
  /** For an offer that no longer makes sense. */
  withdraw: (action: ToastAction) => void currentToast.update((now) => (now?.action === action ? null : now)),
};

/** Long enough to read it, and to make up one's mind. */
export function toastDuration({
  title,
  description = '',
  action,
}: Pick<ToastMessage, 'title' | 'description' | 'action'>): number {
  const reading = SHORTEST_MS + (title.length + description.length) * MS_PER_CHARACTER;
  return Math.min(LONGEST_MS, action ? 2 * reading : reading);
}

/** The places that could draw toasts: the app's own and one in each open sheet, which would cover it. */
const hosts = createExternalStore<readonly symbol[]>({ initialValue: [] });

/** Registers a host. Only the newest one draws. Returns a function that removes it. */
export function enterToastHost(host: symbol) {
  hosts.update((current) => [...current, host]);
  return () => void hosts.update((current) => current.filter((other) => other !== host));
}

export const topToastHost = {
  subscribe: hosts.subscribe,
  getSnapshot: () => hosts.getSnapshot().at(-1),
};
