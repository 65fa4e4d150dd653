import { onUserChange } from '#/lib/session/userChange';

/** Call this once at the start. Nobody goes on with the session of somebody else. */
export function initPartnerSession() {
  onUserChange(async () => (await import('./persistedSession')).clearPersistedSession());
}
