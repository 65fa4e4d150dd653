import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import { useNow } from '#/hooks/useNow';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ChatConversation, ChatUser } from '../store/ChatState';
import { formatPresence } from '../store/chatTimes';
import { chatStore } from '../store/chatStore';
import { coachStanding, directChatHandleLine } from '../store/coachStanding';
import { getUser } from '../store/selectors';
import { useTypingUserIds } from '../store/typing';

/** The small line below a conversation's name: who writes, who is there, or how many they are. */
export function usePresenceLine(conversation: ChatConversation | undefined, other: ChatUser): string {
  const { t } = useLocalization();
  const now = useNow(60_000);
  const { isCoach, roster } = coachStanding.use();
  const [typingId] = useTypingUserIds(conversation?.id ?? '');
  const typing = useStorePart(chatStore, (state) => typingId && getUser(state, typingId).displayName);
  if (conversation?.kind === 'group') {
    if (typing) return t('{name} is typing …', { name: firstNameOf(typing) });
    const count = conversation.memberIds.length;
    return t(count === 1 ? '1 member' : '{count} members', { count });
  }
  if (typing) return t('typing …');
  if (other.isBot) return t('Knows what you log');
  const presence = formatPresence(other.online, other.lastSeenAt, now.getTime());
  if (presence) return presence;
  return directChatHandleLine({ username: other.username, otherUserId: other.id, isCoach, roster });
}
