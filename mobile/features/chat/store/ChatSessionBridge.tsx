import { useEffect } from 'react';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { useAuth } from '#/lib/session/useAuth';
import { connectChatNotifications } from '#/lib/notifications/arrivingMessages';
import { isChatThreadOnScreen } from './activeThread';
import { loadBlockedUsers } from './blocking';
import { getChatNotificationPrefs, isMessageWanted } from './chatNotificationPrefs';
import { getChatState, setCurrentUser, setMyGuid, subscribeChatStore } from './chatStore';
import { forgetConversationPane } from './conversationPane';
import { ensureChatRealtimeGate, teardownChatRealtimeGate } from './live/realtimeGate';
import './live/realtimeEvents';
import { refreshConversations } from './loading';
import { unreadTotal } from './selectors';
import { restoreUnsent } from './sending';
import { setChatUnreadCount } from './unreadCount';

// These run for as long as the app does.
const followUnread = () => setChatUnreadCount(unreadTotal(getChatState()));
followUnread();
subscribeChatStore(followUnread);
connectChatNotifications({
  getPreferences: getChatNotificationPrefs,
  isWanted: (conversationId, text) => {
    const { conversations, users, currentUserId } = getChatState();
    return isMessageWanted(conversations[conversationId], text, users[currentUserId]);
  },
  isThreadOnScreen: isChatThreadOnScreen,
  refreshConversations: () => refreshConversations({ force: true }),
});

/** Binds the chat to whoever is signed in. */
export function ChatSessionBridge() {
  const { isAuthenticated, authData } = useAuth();
  const userId = isAuthenticated ? (authData?.userInfo.userId ?? null) : null;
  const userName = authData?.userInfo.userName ?? '';
  useEffect(() => {
    setMyGuid(userId);
    if (userId === null) return teardownChatRealtimeGate();
    setCurrentUser(userName || 'You', userName || 'you');
    return ensureChatRealtimeGate(userId);
  }, [userId, userName]);
  useEffect(() => {
    if (userId === null) return undefined;
    void restoreUnsent();
    void loadBlockedUsers();
    // Without a signal at the start nobody knows whom they have blocked.
    const stopFollowingNetwork = subscribeReconnect(() => void loadBlockedUsers());
    return () => {
      stopFollowingNetwork();
      forgetConversationPane();
    };
  }, [userId]);
  return null;
}
