import { useEffect } from 'react';
import { useSWRConfig } from 'swr';
import { useAuth } from '#/lib/session/useAuth';
import {
  connectInboxQueries,
  ensureNotificationInboxSync,
  teardownNotificationInboxSync,
} from './notificationInbox';

/** Keeps the inbox up to date for the signed-in person. Mounted once, beside the screens. */
export function useNotificationInboxSync() {
  const userId = useAuth().authData?.userInfo.userId;
  const { mutate } = useSWRConfig();

  useEffect(() => connectInboxQueries((isInboxQuery) => mutate(isInboxQuery)), [mutate]);

  useEffect(() => {
    if (userId) ensureNotificationInboxSync(userId);
    else teardownNotificationInboxSync();
  }, [userId]);
}
