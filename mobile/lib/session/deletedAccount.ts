import { peekDeviceItem } from '#/lib/stores/deviceItems';
import { deviceStore } from '#/platform/storage/deviceStore';

export const DELETED_ACCOUNT_KEY = 'cv-deleted-account';

/**
 * The person whose account the server has deleted, while their data is still on this device. The next start removes it
 * before anything else, because a running app would write some of it again.
 */
export const peekDeletedAccount = () => peekDeviceItem(DELETED_ACCOUNT_KEY);

export const noteDeletedAccount = (userId: string) => deviceStore.set(DELETED_ACCOUNT_KEY, userId);
export const forgetDeletedAccount = () => deviceStore.remove(DELETED_ACCOUNT_KEY);
