import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import { useState } from 'react';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { Button } from '#/components/kit/Button';
import { tellCameraIsOff } from '#/components/toast/tellCameraIsOff';
import { toast } from '#/components/toast/toast';
import { useStorePart } from '#/hooks/useStorePart';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages, takePhoto } from '#/platform/images/images';
import { CameraRefused, type PickedImage } from '#/platform/images/pickedImage';
import type { ChatMessage } from '../store/ChatState';
import { setBlocked } from '../store/blocking';
import { describeChatFailure } from '../store/chatFailure';
import { chatStore, CURRENT_USER_ID, getChatState } from '../store/chatStore';
import { canSendChatMedia, coachStanding } from '../store/coachStanding';
import { acceptRequest, declineRequest, startDirectConversation } from '../store/conversations';
import { otherMemberId } from '../store/otherMemberId';
import { outbox, setDraft } from '../store/outbox';
import { describeContent, getUser, useConversation } from '../store/selectors';
import { sendAudio, sendImage, sendSticker, sendText } from '../store/sending';
import { Composer, ComposerNote } from './Composer';
import { useVideoSending } from './composer/useVideoSending';
import { VideoProgress } from './composer/VideoProgress';
import { RequestBanner } from './RequestBanner';
import { useChatLook } from './useChatLook';
import { useSquadPosting } from './useSquadPosting';
import { useTypingSignal } from './useTypingSignal';

interface ConversationComposerProps {
  conversationId: string | null;
  pendingUserId: string | null;
  replyTo: ChatMessage | null;
  onCancelReply: () => void;
  onSent: () => void;
  onClose: (() => void) | undefined;
  onConversationCreated: ((conversationId: string) => void) | undefined;
}

/** Writes into a conversation, which a first message may have to begin. */
export function ConversationComposer(props: ConversationComposerProps) {
  const { conversationId, pendingUserId, replyTo, onCancelReply, onSent, onConversationCreated } = props;
  const { t } = useLocalization();
  const look = useChatLook();
  const conversation = useConversation(conversationId ?? '');
  const otherId = conversation?.kind === 'dm' ? otherMemberId(conversation) : (pendingUserId ?? undefined);
  const otherName = useStorePart(chatStore, (state) =>
    otherId ? getUser(state, otherId).displayName : t('this person'),
  );
  const isBlocked = useStorePart(chatStore, ({ blockedUserIds }) => blockedUserIds.includes(otherId ?? ''));
  const posting = useSquadPosting(conversation?.squadId);
  const standing = coachStanding.use();
  const canSendMedia = canSendChatMedia({ ...standing, conversation });
  // What is written to somebody before there is a conversation stands under their own id, until it is sent.
  const draftId = useStorePart(outbox, ({ drafts }) =>
    otherId && drafts[otherId] ? otherId : (conversationId ?? otherId ?? ''),
  );
  const text = useStorePart(outbox, ({ drafts }) => drafts[draftId] ?? '');
  const { guard, isBusy: isBeginning } = useSubmitGuard();
  const signalTyping = useTypingSignal(conversationId);
  const [isPicking, setPicking] = useState(false);
  const video = useVideoSending();

  const change = (next: string) => {
    setDraft(draftId, next);
    if (conversationId) signalTyping(next);
  };
  /** Does something in the conversation. Somebody new gets one first. */
  const inConversation = async (work: (id: string) => unknown) => {
    const workIn = (id: string) => {
      work(id);
      onCancelReply();
      onSent();
    };
    if (conversationId) return workIn(conversationId);
    return guard(async () => {
      try {
        const id = await startDirectConversation(pendingUserId ?? '');
        workIn(id);
        onConversationCreated?.(id);
      } catch (failure) {
        toast.error(t("Couldn't start the conversation"), describeChatFailure(failure));
      }
    });
  };
  const send = () =>
    void inConversation((id) => {
      sendText(id, text, replyTo?.id);
      change('');
    });
  const sendPhotos = async (pick: () => Promise<PickedImage[]>) => {
    try {
      const photos = await pick();
      if (photos.length === 0) return;
      await inConversation((id) => photos.forEach((photo) => sendImage(id, photo, replyTo?.id)));
    } catch (failure) {
      if (failure instanceof CameraRefused) {
        tellCameraIsOff(t);
      } else toast.error(t('The file could not be opened'));
    }
  };

  if (conversation?.isRequest && conversationId) {
    return (
      <RequestBanner
        name={conversation.kind === 'dm' ? otherName : null}
        onAccept={() => void acceptRequest(conversationId).catch(tellFailure)}
        onDecline={() => {
          declineRequest(conversationId).catch(tellFailure);
          props.onClose?.();
        }}
        onBlock={
          otherId === undefined
            ? undefined
            : () => {
                setBlocked(otherId, true)
                  .then(() => declineRequest(conversationId))
                  .catch(tellFailure);
                props.onClose?.();
              }
        }
      />
    );
  }
  if (conversation?.kind === 'dm' && otherId === undefined) {
    return <ComposerNote label={t('This person has deleted their account.')} />;
  }
  if (isBlocked && otherId) {
    return (
      <ComposerNote label={t('You blocked {name}. Unblock to message.', { name: otherName })}>
        <Button
          variant="secondary"
          title={t('Unblock')}
          onPress={() => setBlocked(otherId, false).catch(tellFailure)}
        />
      </ComposerNote>
    );
  }
  if (posting.retry) {
    return (
      <ComposerNote label={posting.label}>
        <Button variant="secondary" title={t('Try again')} onPress={posting.retry} />
      </ComposerNote>
    );
  }
  return (
    <>
      <VideoProgress {...video} conversationId={conversationId} />
      <Composer
        value={text}
        onChangeText={change}
        onSend={send}
        onPickImage={() => setPicking(true)}
        onSendAudio={
          canSendMedia
            ? (uri, seconds) => void inConversation((id) => sendAudio(id, uri, seconds))
            : undefined
        }
        onPickVideo={canSendMedia && conversationId ? () => void video.pick(conversationId) : undefined}
        onSendSticker={(stickerId) => void inConversation((id) => sendSticker(id, stickerId))}
        accent={look.ink}
        replyTo={replyTo && toReplyTarget(replyTo, t('yourself'))}
        onCancelReply={onCancelReply}
        disabled={posting.isClosed || isBeginning}
        disabledLabel={isBeginning ? t('Sending…') : posting.label}
      />
      <SheetMenu
        visible={isPicking}
        onClose={() => setPicking(false)}
        items={[
          {
            title: t('Take a photo'),
            icon: 'camera-outline',
            onPress: () => sendPhotos(async () => [await takePhoto()].flatMap((photo) => photo ?? [])),
          },
          {
            title: t('Choose photos'),
            icon: 'images-outline',
            onPress: () => sendPhotos(() => pickImages({ limit: MOST_PHOTOS })),
          },
        ]}
      />
    </>
  );
}

const MOST_PHOTOS = 10;

const tellFailure = (failure: unknown) => toast.error(describeChatFailure(failure));

const toReplyTarget = (message: ChatMessage, yourself: string) => ({
  name:
    message.senderId === CURRENT_USER_ID
      ? yourself
      : firstNameOf(getUser(getChatState(), message.senderId).displayName),
  text: describeContent(message),
});
