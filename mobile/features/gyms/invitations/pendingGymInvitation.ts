import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';

/**
 * The token of the invitation onto a gym's team whose link somebody has opened. It belongs to the device, since they may
 * have to sign up first, and waits until they have seen it.
 */
export const pendingGymInvitation = createPersistedExternalStore<string | null>({
  initialValue: null,
  ...secureJson('pending-gym-invitation'),
  sanitize: (stored) => (typeof stored === 'string' && /^[\w-]{16,64}$/.test(stored) ? stored : null),
});
