import { useEffect } from 'react';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useStorePart } from '#/hooks/useStorePart';
import { chatStore, getChatState } from '../store/chatStore';
import { directConversationIdForUser } from '../store/conversations';
import { loadContact, refreshConversations } from '../store/loading';
import { ConversationView } from './ConversationView';
import { useLeaveRemoved } from './useLeaveRemoved';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** One conversation as a screen, also with somebody to whom nobody has written yet. */
export function ConversationScreen() {
  const navigation = useRootStackNavigation();
  const params = useRootRouteParams<'ChatConversation'>();
  const { pendingUserId } = params;
  // Whoever writes to somebody need not know whether they have before.
  const known = useStorePart(chatStore, (state) =>
    pendingUserId ? directConversationIdForUser(state, pendingUserId) : undefined,
  );
  const conversationId = params.conversationId ?? known;
  useLeaveRemoved(conversationId);
  // An address may name what this device has not loaded.
  useEffect(() => {
    const { conversations, users } = getChatState();
    if (conversationId && !conversations[conversationId]) void refreshConversations();
    if (pendingUserId && !users[pendingUserId]) loadContact(pendingUserId).catch(reportUnexpected);
  }, [conversationId, pendingUserId]);
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.popTo('MainTabs');
  };
  return (
    <ConversationView
      key={conversationId ?? pendingUserId}
      variant="route"
      conversationId={conversationId ?? null}
      pendingUserId={pendingUserId ?? null}
      onClose={goBack}
      onConversationCreated={(created) => navigation.replace('ChatConversation', { conversationId: created })}
    />
  );
}
