import type { ChatReactions, StickerOverlay } from '@corvanta/shared/src/chat/ChatRecords';
import { MAX_STICKERS_PER_MESSAGE } from '@corvanta/shared/src/chat/chatLimits';
import { toggleReactionOf } from '@corvanta/shared/src/chat/toggleReactionOf';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import type { ChatMessage } from './ChatState';
import { chatApi, ChatApiError } from './chatApi';
import { mapReactionUserIds } from './chatRecords';
import {
  changeChat,
  CURRENT_USER_ID,
  findMessage,
  localId,
  requestIsCurrent,
  serverIdFor,
  takeTicket,
  updateMessageLocal,
} from './chatStore';
import {
  dropUnsentReaction,
  keepUnsentReaction,
  outbox,
  type UnsentReaction,
  withUnsentReactions,
} from './outbox';
import { onRealtimeConnected } from './live/realtimeSlot';
import { createTemporaryId } from './sending/temporaryId';

const changeMessage = (
  conversationId: string,
  messageId: string,
  change: (message: ChatMessage) => Partial<ChatMessage>,
) =>
  changeChat((state) =>
    updateMessageLocal(state, conversationId, messageId, (message) => ({ ...message, ...change(message) })),
  );

/** Adds the person's reaction, or takes it back. Without a connection it is sent later. */
export function toggleReaction(conversationId: string, messageId: string, emoji: string) {
  const message = findMessage(conversationId, messageId);
  if (!message) return;
  const added = !message.reactions?.[emoji]?.includes(CURRENT_USER_ID);
  const reaction = { conversationId, messageId, emoji, added };
  showReaction(reaction);
  keepUnsentReaction(reaction);
  void sendReaction(reaction);
}

const showReaction = ({ conversationId, messageId, emoji, added }: UnsentReaction) =>
  changeMessage(conversationId, messageId, ({ reactions = {} }) => ({
    reactions: toggleReactionOf(reactions, emoji, CURRENT_USER_ID, added),
  }));

async function sendReaction(reaction: UnsentReaction) {
  const { conversationId, messageId, emoji, added } = reaction;
  const ticket = takeTicket(conversationId);
  try {
    const reactions = await chatApi.react(messageId, emoji, added);
    if (!requestIsCurrent(ticket)) return;
    dropUnsentReaction(reaction);
    showReactions(conversationId, messageId, reactions);
  } catch (failure) {
    if (!requestIsCurrent(ticket) || !(failure instanceof ChatApiError) || failure.status >= 500) return;
    dropUnsentReaction(reaction);
    showReaction({ ...reaction, added: !added });
  }
}

/** Shows the server's reactions, with those that it doesn't have yet. */
export const showReactions = (conversationId: string, messageId: string, reactions: ChatReactions) =>
  changeMessage(conversationId, messageId, () => ({
    reactions: withUnsentReactions(messageId, mapReactionUserIds(reactions, localId)),
  }));

const resendReactions = () => {
  for (const reaction of outbox.getSnapshot().reactions) void sendReaction(reaction);
};
subscribeReconnect(resendReactions);
onRealtimeConnected(resendReactions);

type Placement = Pick<StickerOverlay, 'stickerId' | 'x' | 'y'> &
  Partial<Pick<StickerOverlay, 'scale' | 'rotation'>>;

/** Puts a sticker onto a message. Null when there is no room for it, or no such message. */
export function addStickerOverlay(conversationId: string, messageId: string, placement: Placement) {
  const stickers = findMessage(conversationId, messageId)?.stickerOverlays ?? [];
  if (!findMessage(conversationId, messageId) || stickers.length >= MAX_STICKERS_PER_MESSAGE) return null;
  const id = createTemporaryId('st_');
  const overlay = { scale: 1, rotation: 0, ...placement, id, byUserId: CURRENT_USER_ID };
  void saveSticker(conversationId, messageId, overlay);
  return id;
}

export function updateStickerOverlay(
  conversationId: string,
  messageId: string,
  overlayId: string,
  changes: Partial<StickerOverlay>,
) {
  const overlay = findMessage(conversationId, messageId)?.stickerOverlays?.find(({ id }) => id === overlayId);
  if (overlay) void saveSticker(conversationId, messageId, { ...overlay, ...changes });
}

const saveSticker = (conversationId: string, messageId: string, overlay: StickerOverlay) =>
  changeSticker(conversationId, messageId, overlay.id, overlay, async () => {
    const byUserId = serverIdFor(overlay.byUserId);
    const stored = await chatApi.upsertStickerOverlay(messageId, { ...overlay, byUserId });
    return { ...stored, byUserId: localId(stored.byUserId) };
  });

export const removeStickerOverlay = (conversationId: string, messageId: string, overlayId: string) =>
  void changeSticker(conversationId, messageId, overlayId, undefined, async () => {
    await chatApi.removeStickerOverlay(messageId, overlayId);
    return undefined;
  });

/** The last change of each sticker that is on its way. Word of earlier ones would move it back for a moment. */
const underway = new Map<string, symbol>();

/** Shows a change at once. When the server doesn't take it, the sticker is what it was. */
async function changeSticker(
  conversationId: string,
  messageId: string,
  overlayId: string,
  overlay: StickerOverlay | undefined,
  save: () => Promise<StickerOverlay | undefined>,
) {
  const ticket = takeTicket(conversationId);
  const former = findMessage(conversationId, messageId)?.stickerOverlays?.find(({ id }) => id === overlayId);
  const change = Symbol(overlayId);
  underway.set(overlayId, change);
  showSticker(conversationId, messageId, overlayId, overlay);
  const settled = await save().catch(() => former);
  if (underway.get(overlayId) !== change) return;
  underway.delete(overlayId);
  if (requestIsCurrent(ticket)) showSticker(conversationId, messageId, overlayId, settled);
}

/** Shows what the server tells of a sticker. */
export function applySticker(...told: Parameters<typeof showSticker>) {
  if (!underway.has(told[2])) showSticker(...told);
}

/** Shows one sticker of a message as it is now, or no longer. */
const showSticker = (
  conversationId: string,
  messageId: string,
  overlayId: string,
  overlay: StickerOverlay | undefined,
) =>
  changeMessage(conversationId, messageId, ({ stickerOverlays = [] }) => {
    const place = stickerOverlays.findIndex(({ id }) => id === overlayId);
    if (!overlay) return { stickerOverlays: stickerOverlays.filter(({ id }) => id !== overlayId) };
    return {
      stickerOverlays: place < 0 ? [...stickerOverlays, overlay] : stickerOverlays.with(place, overlay),
    };
  });
