import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/**
 * The inbox shows the server's list, read through the cached queries. This refreshes them when there is news, as
 * long as a person is signed in.
 */
type Revalidate = (isInboxQuery: (key: unknown) => boolean) => unknown;

/** Invitations to goals are news that stand on their own. */
const INBOX_ADDRESSES = ['/notifications', '/notifications/unread/count', '/goals/invites'];

let revalidate: Revalidate | undefined;
let ownerId: string | undefined;

/** The host inside the cache's provider connects the queries with this. */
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

/** Fetches the list and the count again where a screen shows them. Other screens fetch them when they open. */
export function refreshNotificationInbox() {
  if (ownerId) revalidate?.(isInboxQuery);
}

function isInboxQuery(key: unknown): boolean {
  const [target] = Array.isArray(key) ? (key as unknown[]) : [];
  return isRecord(target) && INBOX_ADDRESSES.some((address) => target.url === address);
}
