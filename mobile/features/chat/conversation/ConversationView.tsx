import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, useSimultaneousGestures } from 'react-native-gesture-handler';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { ImageZoomModal } from '#/components/image-zoom/ImageZoomModal';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { ChatMessage } from '../store/ChatState';
import { chatStore } from '../store/chatStore';
import { otherMemberId } from '../store/otherMemberId';
import { addStickerOverlay } from '../store/reactions';
import {
  getUser,
  personAvatar,
  profileParamForUser,
  useConversation,
  useConversationMeta,
} from '../store/selectors';
import { pictureUriOf } from './bubble/PictureBubble';
import { ConversationComposer } from './ConversationComposer';
import { ConversationHeader } from './ConversationHeader';
import { ConversationMessages } from './ConversationMessages';
import type { MessageListHandle } from './list/MessageList';
import { ConversationOptions } from './options/ConversationOptions';
import { MessageActions } from './options/MessageActions';
import { useDeleteConversation } from './useDeleteConversation';
import { StickerManipulationContext } from './stickers/StickerManipulation';
import { StickerPickerSheet } from './stickers/StickerPickerSheet';
import { useStickerGestures } from './stickers/useStickerGestures';
import { useConversationOnScreen } from './useConversationOnScreen';
import { usePresenceLine } from './usePresenceLine';
import { useWorkspaceSwipe } from './useWorkspaceSwipe';

export interface ConversationViewProps {
  /** A screen of its own, a pane of the chat sheet or of the chat's workspace, or a squad's chat on another page. */
  variant: 'route' | 'sheet' | 'workspace' | 'embedded';
  conversationId: string | null;
  /** Somebody with whom there is no conversation yet. The first message makes it. */
  pendingUserId?: string | null;
  /** Without it there is no way back, where the list stands beside the conversation. */
  onClose?: (() => void) | undefined;
  onConversationCreated?: ((conversationId: string) => void) | undefined;
}

/** One conversation: what was written, and where to write. */
export function ConversationView({
  variant,
  conversationId,
  pendingUserId = null,
  onClose,
  onConversationCreated,
}: ConversationViewProps) {
  const list = useRef<MessageListHandle>(null);
  const [replyTo, setReplyTo] = useState<ChatMessage | null>(null);
  const { pinch, turn, manipulation } = useStickerGestures();
  const gestures = useSimultaneousGestures(pinch, turn, useWorkspaceSwipe(variant === 'route'));
  useConversationOnScreen(conversationId, variant === 'sheet');
  const menu = useMessageMenu(setReplyTo);
  const showLatest = useCallback(() => list.current?.showLatest(), []);
  return (
    <ThemedBackground>
      {variant !== 'embedded' && (
        <Head {...{ conversationId, pendingUserId, onClose }} isPane={variant !== 'route'} />
      )}
      <StickerManipulationContext value={manipulation}>
        <GestureDetector gesture={gestures}>
          <View style={styles.fill}>
            <ConversationMessages
              ref={list}
              conversationId={conversationId}
              pendingUserId={pendingUserId}
              onLongPress={menu.open}
              onPressImage={menu.showPicture}
            />
          </View>
        </GestureDetector>
      </StickerManipulationContext>
      <KeyboardStickyFooter>
        <ConversationComposer
          key={conversationId ?? pendingUserId}
          conversationId={conversationId}
          pendingUserId={pendingUserId}
          replyTo={replyTo}
          onCancelReply={() => setReplyTo(null)}
          onSent={showLatest}
          onClose={onClose}
          onConversationCreated={onConversationCreated}
        />
      </KeyboardStickyFooter>
      {menu.sheets}
    </ThemedBackground>
  );
}

interface HeadProps {
  conversationId: string | null;
  pendingUserId: string | null;
  onClose: (() => void) | undefined;
  isPane: boolean;
}

function Head({ conversationId, pendingUserId, onClose, isPane }: HeadProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [areOptionsOpen, setOptionsOpen] = useState(false);
  const remove = useDeleteConversation();
  const conversation = useConversation(conversationId ?? '');
  const known = useConversationMeta(conversationId ?? '');
  const otherId = conversation ? otherMemberId(conversation) : pendingUserId;
  const other = useStorePart(chatStore, (state) => getUser(state, otherId ?? ''));
  const isBlocked = useStorePart(chatStore, (state) => state.blockedUserIds.includes(otherId ?? ''));
  const line = usePresenceLine(conversation, other);
  const isDirect = conversation ? conversation.kind === 'dm' : pendingUserId !== null;
  const profile = isDirect ? profileParamForUser(other) : undefined;
  const showProfile = profile && (() => navigation.navigate('CreatorProfile', profile));
  const showMembers =
    conversation?.kind === 'group'
      ? () => navigation.navigate('ChatMembers', { conversationId: conversation.id })
      : undefined;
  const hasOptions = conversation !== undefined || pendingUserId !== null;
  const meta = known ?? {
    title: pendingUserId ? other.displayName : t('Conversation'),
    avatar: personAvatar(other),
  };
  return (
    <>
      <ConversationHeader
        meta={meta}
        line={line}
        isPane={isPane}
        onBack={onClose}
        onPressTitle={showMembers ?? showProfile}
        onOptions={hasOptions ? () => setOptionsOpen(true) : undefined}
      />
      {hasOptions && (
        <ConversationOptions
          conversation={conversation ?? null}
          otherId={otherId ?? null}
          otherName={meta.title}
          isBlocked={isBlocked}
          visible={areOptionsOpen}
          onClose={() => setOptionsOpen(false)}
          onShowProfile={showProfile}
          onShowMembers={showMembers}
          onDelete={() => {
            if (!conversation) return;
            remove(conversation);
            if (!conversation.isBot) onClose?.();
          }}
        />
      )}
    </>
  );
}

/** What opens when a message is held or its picture pressed. */
function useMessageMenu(onReply: (message: ChatMessage) => void) {
  const [message, setMessage] = useState<ChatMessage | null>(null);
  const [sheet, setSheet] = useState<'actions' | 'stickers' | 'picture' | null>(null);
  const show = useCallback((shown: ChatMessage, where: 'actions' | 'picture') => {
    setMessage(shown);
    setSheet(where);
  }, []);
  const close = useCallback(() => setSheet(null), []);
  const picture = message ? pictureUriOf(message) : null;
  return {
    open: useCallback((shown: ChatMessage) => show(shown, 'actions'), [show]),
    showPicture: useCallback((shown: ChatMessage) => show(shown, 'picture'), [show]),
    sheets: (
      <>
        <MessageActions
          message={message}
          visible={sheet === 'actions'}
          onClose={close}
          onReply={onReply}
          onAddSticker={() => setSheet('stickers')}
        />
        <StickerPickerSheet
          visible={sheet === 'stickers'}
          onClose={close}
          onPick={(stickerId) => {
            if (message)
              addStickerOverlay(message.conversationId, message.id, { stickerId, ...newPlace(message) });
          }}
        />
        <ImageZoomModal
          image={picture ? { uri: picture } : null}
          visible={sheet === 'picture'}
          onClose={close}
        />
      </>
    ),
  };
}

/** Near the upper corner, each a little further along than the last. */
function newPlace({ stickerOverlays = [] }: ChatMessage) {
  const step = stickerOverlays.length % 5;
  return { x: 0.92 - 0.2 * step, y: 0.08 };
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
