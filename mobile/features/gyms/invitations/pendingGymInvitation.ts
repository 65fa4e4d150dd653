import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

/**
 * The token of the invitation onto a gym's team whose link somebody has opened. It belongs to the device, since they may
 * have to sign up first, and waits until they have seen it.
 */
export const pendingGymInvitation = createPersistedExternalStore<string | null>({
  initialValue: null,
  ...deviceJson('pending-gym-invitation'),
  sanitize: (stored) => (typeof stored === 'string' && /^[\w-]{16,64}$/.test(stored) ? stored : null),
});
