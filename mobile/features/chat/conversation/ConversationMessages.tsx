import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { type Ref, useCallback, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useStorePart } from '#/hooks/useStorePart';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { ChatMessage } from '../store/ChatState';
import { chatStore, CURRENT_USER_ID, getChatState } from '../store/chatStore';
import { loadOlderMessages, refreshMessages } from '../store/loading';
import {
  getUser,
  personAvatar,
  profileParamForUser,
  useConversation,
  useConversationMeta,
  useMessagePageInfo,
  useMessages,
} from '../store/selectors';
import { retryMessage, sendText } from '../store/sending';
import { useTypingUserIds } from '../store/typing';
import { MessageBubble } from './bubble/MessageBubble';
import { ConversationAvatarView } from './ConversationAvatarView';
import { buildRows, createRowMemory, type MessageRow } from './list/buildRows';
import { foldNotices } from './list/foldNotices';
import { MessageList, type MessageListHandle } from './list/MessageList';
import { messageCards } from './messageCards';
import { TypingBubble } from './TypingBubble';

interface ConversationMessagesProps {
  ref: Ref<MessageListHandle>;
  conversationId: string | null;
  pendingUserId: string | null;
  onLongPress: (message: ChatMessage) => void;
  onPressImage: (message: ChatMessage) => void;
}

/** All that was written in a conversation, as far as it is loaded. */
export function ConversationMessages({ conversationId, pendingUserId, ...props }: ConversationMessagesProps) {
  if (conversationId === null) return <FirstWords userId={pendingUserId} />;
  return <LoadedMessages key={conversationId} conversationId={conversationId} {...props} />;
}

function LoadedMessages({
  ref,
  conversationId,
  onLongPress,
  onPressImage,
}: Omit<ConversationMessagesProps, 'pendingUserId'> & { conversationId: string }) {
  const navigation = useRootStackNavigation();
  const list = useRef<MessageListHandle>(null);
  const conversation = useConversation(conversationId);
  const messages = useMessages(conversationId);
  const page = useMessagePageInfo(conversationId);
  const { drawBelow } = messageCards.use();
  const isAssistants = conversation?.isBot === true;
  const isGroup = conversation?.kind === 'group';
  const { rows, unfold } = useRows(messages, isGroup);
  const lastMineAt = useMemo(
    () => messages.findLast(({ senderId }) => senderId === CURRENT_USER_ID)?.createdAt ?? 0,
    [messages],
  );

  const showProfile = useCallback(
    (userId: string) => {
      const profile = profileParamForUser(getUser(getChatState(), userId));
      if (profile) navigation.navigate('CreatorProfile', profile);
    },
    [navigation],
  );
  const retry = useCallback((messageId: string) => retryMessage(conversationId, messageId), [conversationId]);
  const choose = useCallback((text: string) => sendText(conversationId, text), [conversationId]);
  const showReplied = useCallback((messageId: string) => list.current?.showMessage(messageId), []);

  if (messages.length === 0) {
    if (page.error) return <LoadFailed conversationId={conversationId} variant="full" />;
    if (page.loadedAt === undefined) return <MessageSkeleton />;
    if (!isAssistants || !drawBelow) return <FirstWords conversationId={conversationId} />;
    return (
      <ScrollView contentContainerStyle={styles.start}>
        {drawBelow({ conversationId, isEmpty: true })}
      </ScrollView>
    );
  }
  const renderMessage = ({ type: _type, id: _id, ...row }: MessageRow) => (
    <Message
      {...row}
      isGroup={isGroup}
      onLongPress={onLongPress}
      onPressImage={onPressImage}
      onPressReply={showReplied}
      onPressSender={isGroup ? showProfile : undefined}
      choiceAnswered={lastMineAt > row.message.createdAt}
      onSubmitChoice={choose}
      onRetry={retry}
    />
  );
  return (
    <MessageList
      ref={(handle) => {
        list.current = handle;
        if (typeof ref === 'function') ref(handle);
        else if (ref) ref.current = handle;
      }}
      rows={rows}
      renderMessage={renderMessage}
      onUnfold={unfold}
      onReachOldest={() => {
        // What has failed waits for its button.
        if (!page.olderError) void loadOlderMessages(conversationId);
      }}
      oldestPage={page.olderCursor}
      header={
        page.loadedAt === undefined && page.error ? (
          <LoadFailed conversationId={conversationId} />
        ) : (
          page.hasOlder && <OlderMessages conversationId={conversationId} hasFailed={page.olderError} />
        )
      }
      footer={
        isAssistants && drawBelow ? (
          drawBelow({ conversationId, isEmpty: false })
        ) : (
          <Typing conversationId={conversationId} />
        )
      }
    />
  );
}

function useRows(messages: readonly ChatMessage[], isGroup: boolean) {
  const today = useToday(); // "Today" becomes "Yesterday"
  const [unfolded, setUnfolded] = useState<ReadonlySet<string>>(new Set());
  const [keepSame] = useState(createRowMemory);
  const rows = useMemo(
    () =>
      keepSame(
        foldNotices(buildRows(getChatState(), messages, isGroup, parseYmd(today).getTime()), unfolded),
      ),
    [isGroup, keepSame, messages, today, unfolded],
  );
  return { rows, unfold: (rowId: string) => setUnfolded((known) => new Set([...known, rowId])) };
}

type BubbleProps = Parameters<typeof MessageBubble>[0];

/** Reads its sender from the store: a name may come after the message. */
function Message(props: Omit<BubbleProps, 'senderName' | 'senderAvatarUri' | 'senderAvatarColor'>) {
  const sender = useStorePart(chatStore, (state) => getUser(state, props.message.senderId));
  return (
    <MessageBubble
      {...props}
      senderName={sender.displayName}
      senderAvatarUri={sender.avatarUri}
      senderAvatarColor={sender.avatarColor}
    />
  );
}

function Typing({ conversationId }: { conversationId: string }) {
  const { t } = useLocalization();
  const [userId] = useTypingUserIds(conversationId);
  const name = useStorePart(chatStore, (state) => userId && firstNameOf(getUser(state, userId).displayName));
  return name ? <TypingBubble label={t('{name} is typing …', { name })} /> : null;
}

function OlderMessages({ conversationId, hasFailed }: { conversationId: string; hasFailed: boolean }) {
  if (!hasFailed) return <MessageSkeleton count={2} />;
  return <ErrorState onRetry={() => loadOlderMessages(conversationId)} />;
}

function LoadFailed({ conversationId, variant }: { conversationId: string; variant?: 'full' }) {
  const { t } = useLocalization();
  return (
    <ErrorState
      variant={variant}
      title={t("Couldn't load the messages")}
      message={t('Check your connection and try again.')}
      onRetry={() => refreshMessages(conversationId, { force: true })}
    />
  );
}

const BONES = [0.62, 0.44, 0.7, 0.36, 0.56] as const;

const MessageSkeleton = ({ count = BONES.length }: { count?: number }) => (
  <View style={styles.skeleton}>
    {BONES.slice(0, count).map((share, index) => (
      <Bone
        key={share}
        width={`${share * 100}%`}
        height={index % 3 === 0 ? 56 : 38}
        borderRadius={19}
        style={index % 2 === 1 && styles.mine}
      />
    ))}
  </View>
);

/** A conversation in which nobody has written yet. */
function FirstWords({ conversationId, userId }: { conversationId?: string; userId?: string | null }) {
  const { t } = useLocalization();
  const known = useConversationMeta(conversationId ?? '');
  const other = useStorePart(chatStore, (state) => (userId ? getUser(state, userId) : null));
  const title = known?.title ?? other?.displayName;
  const avatar = known?.avatar ?? (other && personAvatar(other));
  return (
    <View style={styles.first}>
      {avatar && <ConversationAvatarView avatar={avatar} size={84} />}
      {title && (
        <Text variant="h4" align="center">
          {title}
        </Text>
      )}
      <Text color="textSecondary" align="center">
        {t('Say hi 👋')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  start: { flexGrow: 1, justifyContent: 'center' },
  skeleton: { gap: spacing.sm, padding: spacing.md, flexGrow: 1, justifyContent: 'flex-end' },
  mine: { alignSelf: 'flex-end' },
  first: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm, padding: spacing.xl },
});
