import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { MAX_MESSAGE_LENGTH } from '@corvanta/shared/src/chat/chatLimits';
import { getSticker } from '@corvanta/shared/src/chat/getSticker';
import { badInput, readChoice, readOptionalText, readText } from '../api/input.ts';
import type { openMediaAssets } from '../uploads/mediaAssets.ts';
import { Refusal } from '../api/refusal.ts';
import type { MessageBody } from './messages.ts';

const KINDS = ['text', 'image', 'audio', 'video', 'sticker'] as const;

/** What somebody wants to send. Only the assistant's messages have cards. */
export function readSendBody(
  body: Record<string, unknown>,
  userId: string,
  assets: ReturnType<typeof openMediaAssets>,
): { kind: (typeof KINDS)[number]; content: MessageBody } {
  const kind = readChoice(body, 'kind', KINDS);
  if ('cards' in body || 'answerCard' in body) throw badInput('cards', "can't be sent");

  const readAsset = (name: string, type: RegExp): MediaAsset => {
    try {
      const { asset } = assets.readOwn(userId, readText(body, name));
      if (type.test(asset.fileFormat ?? '')) return asset;
    } catch (failure) {
      if (!(failure instanceof Refusal && failure.statusCode === 404)) throw failure;
    }
    throw badInput(name, 'is no such file of yours');
  };

  switch (kind) {
    case 'text': {
      const text = readText(body, 'text').trim();
      if (text.length > MAX_MESSAGE_LENGTH) throw badInput('text', 'is too long');
      const feedItemId = readOptionalText(body, 'storyFeedItemId');
      const mediaAssetId = readOptionalText(body, 'storyMediaAssetId');
      const media = mediaAssetId === undefined ? undefined : { mediaAssetId };
      return { kind, content: { text, ...(feedItemId && { storyReply: { feedItemId, media } }) } };
    }
    case 'image': {
      const size = { width: readSize(body, 'imageWidth'), height: readSize(body, 'imageHeight') };
      const asset = readAsset('imageMediaAssetId', /^image\//);
      return {
        kind,
        content: {
          imageMedia: {
            ...asset,
            width: asset.width ?? size.width ?? null,
            height: asset.height ?? size.height ?? null,
          },
        },
      };
    }
    case 'audio':
    case 'video': {
      const media = readAsset('mediaAssetId', kind === 'audio' ? /^(audio|video)\// : /^video\//);
      const mediaDurationSeconds = readSize(body, 'mediaDurationSeconds');
      return { kind, content: { media, mediaDurationSeconds } };
    }
    case 'sticker': {
      const stickerId = readText(body, 'stickerId');
      if (!getSticker(stickerId)) throw badInput('stickerId', 'is no sticker');
      return { kind, content: { stickerId } };
    }
  }
}

function readSize(body: Record<string, unknown>, name: string) {
  const value = body[name];
  if (value === undefined || value === null) return undefined;
  if (typeof value !== 'number' || !(value >= 0 && value < 1e6)) throw badInput(name, 'must be a size');
  return value;
}
