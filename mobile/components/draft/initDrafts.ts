import { registerSignOutCleanup } from '#/lib/session/userChange';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { DRAFT_PHOTOS } from './draftPhotos';

/** Whoever signs out leaves nothing half-written on the device. */
export function initDrafts() {
  registerSignOutCleanup(async () => {
    const { drafts } = await import('./drafts');
    await drafts.update(() => ({}));
    await (await openDeviceFolder(DRAFT_PHOTOS, { isLasting: true })).clear();
  });
}
