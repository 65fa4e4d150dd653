import { registerSignOutCleanup } from '#/lib/session/userChange';

/** Whoever signs out leaves nothing half-written on the device. */
export function initDrafts() {
  registerSignOutCleanup(async () => {
    const { drafts } = await import('./drafts');
    await drafts.update(() => ({}));
  });
}
