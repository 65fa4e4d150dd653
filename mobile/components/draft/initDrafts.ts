import { registerSignOutCleanup } from '#/lib/session/userChange';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { DRAFT_PHOTOS } from './draftPhotos';

/** Half-filled forms go with whoever signs out. Programs, questionnaires and messages wait under their owner’s id. */
export function initDrafts() {
  registerSignOutCleanup(async () => {
    const { drafts } = await import('./drafts');
    await drafts.update(() => ({}));
    await (await openDeviceFolder(DRAFT_PHOTOS, { isLasting: true })).clear();
  });
}
