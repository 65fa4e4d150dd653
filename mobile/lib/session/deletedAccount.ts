import { peekSecureItem } from '#/lib/stores/secureItems';
import { secureStore } from '#/platform/storage/secureStore';

export const DELETED_ACCOUNT_KEY = 'cv-deleted-account';

/**
 * The person whose account the server has deleted, while their data is still on this device. The next start removes it
 * before anything else, because a running app would write some of it again.
 */
export const peekDeletedAccount = () => peekSecureItem(DELETED_ACCOUNT_KEY);

export const noteDeletedAccount = (userId: string) => secureStore.set(DELETED_ACCOUNT_KEY, userId);
export const forgetDeletedAccount = () => secureStore.remove(DELETED_ACCOUNT_KEY);
