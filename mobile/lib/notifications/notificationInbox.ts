import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/**
 * The inbox is what the server lists, read through the cached queries. This tells them when there is news, as long as
 * somebody is signed in.
 */
type Revalidate = (isInboxQuery: (key: unknown) => boolean) => unknown;

const INBOX_ADDRESSES = ['/notifications', '/notifications/unread/count'];

let revalidate: Revalidate | undefined;
let ownerId: string | undefined;

/** For the host that stands inside the cache's provider. */
export function connectInboxQueries(connected: Revalidate) {
  revalidate = connected;
}

export function ensureNotificationInboxSync(userId: string) {
  if (ownerId === userId) return;
  ownerId = userId;
  refreshNotificationInbox();
}

export function teardownNotificationInboxSync() {
  ownerId = undefined;
}

/** Screens that show the list or the count fetch it anew; others will when they open. */
export function refreshNotificationInbox() {
  if (ownerId) revalidate?.(isInboxQuery);
}

function isInboxQuery(key: unknown): boolean {
  const [target] = Array.isArray(key) ? (key as unknown[]) : [];
  return isRecord(target) && INBOX_ADDRESSES.some((address) => target.url === address);
}
