import type { ChatSendBody } from '@corvanta/shared/src/chat/ChatRecords';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { ChatMessage } from '../ChatState';
import { changeUnsent } from './changeUnsent';
import { type ChatTicket, findMessage, requestIsCurrent } from '../chatStore';
import { noteProgress } from '../filmUploads';
import { findMediaFile, keepMediaFile } from './mediaFiles';
import { describeChatMedia, uploadChatImage, uploadChatMedia } from './uploads';

/** What the server gets of a message. Its file goes up first, unless an earlier attempt has done that. */
export async function toSendBody(
  conversationId: string,
  messageId: string,
  ticket: ChatTicket,
): Promise<ChatSendBody> {
  const message = findMessage(conversationId, messageId);
  switch (message?.kind) {
    case 'text': {
      const { text = '', storyReply } = message;
      const { feedItemId, media } = storyReply ?? {};
      return {
        kind: 'text',
        text,
        storyFeedItemId: feedItemId,
        storyMediaAssetId: media?.mediaAssetId,
      };
    }
    case 'sticker':
      return { kind: 'sticker', stickerId: message.stickerId ?? '' };
    case 'image': {
      const { mediaAssetId, width, height } = await uploadImageForMessage(message, ticket);
      const { imageWidth, imageHeight } = message;
      return {
        kind: 'image',
        imageMediaAssetId: mediaAssetId ?? '',
        imageWidth: width ?? imageWidth,
        imageHeight: height ?? imageHeight,
      };
    }
    case 'audio':
    case 'video': {
      const { mediaAssetId = '' } = await uploadMediaForMessage(message, message.kind, ticket);
      return { kind: message.kind, mediaAssetId, mediaDurationSeconds: message.mediaDurationSeconds ?? 0 };
    }
    case 'system':
    case undefined:
      throw new Error('Conversation unavailable');
  }
}

/** Where a message's file is sent from. The first time it is copied to where it can wait for a connection. */
async function keepFile(message: ChatMessage, ending: string, find: () => Promise<string | undefined>) {
  const kept = message.fileName && (await findMediaFile(message.fileName));
  if (kept) return kept;
  const uri = await find();
  if (!uri) throw new FileGone('The file is no longer on this device.');
  const fileName = `${message.id}.${ending}`;
  try {
    const copy = await keepMediaFile(fileName, uri);
    noteUpload(message, { fileName });
    return copy;
  } catch {
    return uri; // a full device can still send it now
  }
}

async function uploadImageForMessage(message: ChatMessage, ticket: ChatTicket) {
  if (message.imageMedia?.mediaAssetId) return message.imageMedia;
  const { imageUri = '', imageWidth = 0, imageHeight = 0, mimeType } = message;
  let image = { uri: imageUri, width: imageWidth, height: imageHeight, mimeType };
  const uri = await keepFile(message, 'image', async () => {
    if (!imageUri) return undefined;
    const small = await downscaleImageForUpload(image);
    const { width = imageWidth, height = imageHeight } = small;
    image = { uri: small.uri, width, height, mimeType: small.mimeType ?? undefined };
    noteUpload(message, { imageWidth: width, imageHeight: height, mimeType: image.mimeType });
    return small.uri;
  });
  refuseLate(ticket);
  const imageMedia = await uploadChatImage({ ...image, uri });
  refuseLate(ticket);
  noteUpload(message, { imageMedia });
  return imageMedia;
}

async function uploadMediaForMessage(message: ChatMessage, kind: 'audio' | 'video', ticket: ChatTicket) {
  if (message.media?.mediaAssetId) return message.media;
  const { mediaUri = '' } = message;
  const ending = describeChatMedia(mediaUri, kind, 0).name.split('.').at(-1) ?? '';
  const uri = await keepFile(message, ending, async () => mediaUri);
  refuseLate(ticket);
  const name = findMessage(message.conversationId, message.id)?.fileName ?? mediaUri;
  const onProgress = kind === 'video' ? (share: number) => noteProgress(message, share) : undefined;
  const media = await uploadChatMedia(uri, kind, { name, onProgress }).finally(() =>
    noteProgress(message, null),
  );
  refuseLate(ticket);
  noteUpload(message, { media });
  return media;
}

export class FileGone extends Error {
  override readonly name = 'FileGone';
}

function noteUpload({ conversationId, id }: ChatMessage, uploaded: Partial<ChatMessage>) {
  const current = findMessage(conversationId, id);
  if (current) changeUnsent(current, uploaded);
}

function refuseLate(ticket: ChatTicket) {
  if (!requestIsCurrent(ticket)) throw new Error('Conversation unavailable');
}
