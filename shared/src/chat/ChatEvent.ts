import type {
  ChatConversationDto,
  ChatMessageDto,
  ChatReactions,
  DeliveryStatus,
  StickerOverlay,
} from './ChatRecords.ts';

interface OfMessage {
  conversationId: string;
  messageId: string;
}

/** What the server tells the members of a conversation while they are connected. */
export type ChatEvent =
  | {
      type: 'message.created';
      message: ChatMessageDto;
      reply?: ChatMessageDto | undefined;
      conversation?: ChatConversationDto | undefined;
    }
  | { type: 'message.changed'; message: ChatMessageDto }
  /** The receiver's own messages up to this time have come that far. */
  | { type: 'receipts.updated'; conversationId: string; status: DeliveryStatus; upTo: number }
  /** Members, title or rights are others now, or the receiver has read it on another device. */
  | { type: 'conversation.changed'; conversation: ChatConversationDto }
  | { type: 'conversation.removed'; conversationId: string }
  /** The receiver has emptied it, maybe on another device. */
  | { type: 'conversation.cleared'; conversationId: string }
  | { type: 'presence.updated'; userId: string; online: boolean; lastSeenAt: number }
  | TypingEvent
  | (OfMessage & { type: 'reaction.updated'; reactions: ChatReactions; emoji: string; added: boolean })
  | (OfMessage & { type: 'sticker.overlay.upsert'; overlay: StickerOverlay })
  | (OfMessage & { type: 'sticker.overlay.remove'; overlayId: string });

/** Devices send it, too. The server takes the typing person from the connection, whatever `userId` says. */
export interface TypingEvent {
  type: 'typing.updated';
  conversationId: string;
  userId: string;
  isTyping: boolean;
  /** On the clock of whoever sent it: the receiver counts a lifetime of its own. */
  expiresAt: number;
}
