import type { MediaAsset } from '../media/MediaAsset.ts';
import type { ConversationNews } from './conversationNews.ts';

/** Somebody in the chat, as the server describes them. */
export interface ChatUserDto {
  userId: string;
  displayName: string;
  username: string;
  /** "#" and six hexadecimal digits, behind the letters of somebody without a picture. */
  avatarColor: string;
  avatarUrl: string | null;
  online: boolean;
  /** When they were last connected, in epoch milliseconds. */
  lastSeenAt?: number | undefined;
  isBot: boolean;
  /** Null for whoever has no profile to open. */
  creatorProfileId: string | null;
}

export interface ChatConversationDto {
  id: string;
  kind: 'dm' | 'group';
  title: string | null;
  avatarColor: string | null;
  /** All members, the caller included. */
  members: ChatUserDto[];
  adminIds: string[];
  createdBy: string;
  createdAt: number;
  lastActivityAt: number;
  unreadCount: number;
  muted: boolean;
  /** What the caller wants to hear of a squad. */
  notifyLevel?: 'ALL' | 'MENTIONS' | 'NONE' | undefined;
  /** A first message from somebody whom the caller doesn't follow, until the caller answers it. */
  isRequest: boolean;
  isBot?: boolean | undefined;
  /** The squad whose channel this is. */
  squadId: string | null;
  typingUserIds?: string[] | undefined;
  lastMessage?: ChatMessageDto | undefined;
}

export type ChatMessageKind = 'text' | 'image' | 'audio' | 'video' | 'sticker' | 'system';

export interface StickerOverlay {
  /** Made by the device that placed it. */
  id: string;
  stickerId: string;
  /** Where its middle lies, as shares of the message's width and height. */
  x: number;
  y: number;
  scale: number;
  /** In radians. */
  rotation: number;
  byUserId: string;
}

/** Emoji to those who reacted with it, in the order in which they did. */
export type ChatReactions = Record<string, string[]>;

export interface StoryReply {
  feedItemId: string;
  media?: { mediaAssetId?: string | undefined } | undefined;
}

/** The picture above an answer to a story. */
export interface ChatStory {
  /** Null when it was taken away, or is no longer shown. */
  picture: MediaAsset | null;
  /** In epoch milliseconds. From then on it opens no more. */
  playsUntil: number;
}

/** What a message holds, wherever it is kept. People are named by the ids of whoever keeps it. */
export interface ChatMessageContent {
  id: string;
  conversationId: string;
  senderId: string;
  kind: ChatMessageKind;
  createdAt: number;
  /** The temporary id that the sender's device gave it. */
  clientMessageId?: string | undefined;
  text?: string | undefined;
  /** The English line of a message that the conversation itself wrote. */
  systemText?: string | undefined;
  /** The same for readers of any language. Older lines have only their text. */
  news?: ConversationNews | undefined;
  replyToId?: string | undefined;
  storyReply?: StoryReply | undefined;
  imageMedia?: MediaAsset | undefined;
  /** An uploaded voice message or video. */
  media?: MediaAsset | undefined;
  mediaDurationSeconds?: number | undefined;
  stickerId?: string | undefined;
  reactions?: ChatReactions | undefined;
  stickerOverlays?: StickerOverlay[] | undefined;
  deletedForEveryone?: boolean | undefined;
  /** For whom it is hidden. */
  deletedFor?: string[] | undefined;
  /** Cards that the assistant has added. */
  cards?: ChatCard[] | undefined;
  answerCard?: unknown;
  /** The message that the assistant answers with this one. */
  claudeTriggerMessageId?: string | undefined;
  /** A shared activity. */
  activity?: unknown;
  workoutBackgroundImageId?: string | undefined;
  workoutBackgroundImage?: MediaAsset | undefined;
}

export type ChatCard = { type: string } & Record<string, unknown>;

/** How far a message has come to the conversation's other members. */
export type DeliveryStatus = 'sent' | 'delivered' | 'read';

export interface ChatMessageDto extends ChatMessageContent {
  status: DeliveryStatus;
  /** With `storyReply`, as the story is now. */
  story?: ChatStory | undefined;
}

export interface ChatPage<Item> {
  items: Item[];
  nextCursor: string | null;
  hasMore: boolean;
}

export type ChatContactsPage = ChatPage<ChatUserDto>;
export type ChatConversationsPage = ChatPage<ChatConversationDto>;

export interface ChatMessagePage {
  /** Oldest first. */
  items: ChatMessageDto[];
  /** Who wrote some of them and is no member any more. */
  formerMembers?: ChatUserDto[] | undefined;
  olderCursor: string | null;
  /** Whoever asks `after` it gets all that was written or changed since. */
  newerCursor: string;
  hasOlder: boolean;
  hasNewer: boolean;
  typingUserIds: string[];
}

export type ChatSendBody =
  | {
      kind: 'text';
      text: string;
      storyFeedItemId?: string | undefined;
      storyMediaAssetId?: string | undefined;
    }
  | {
      kind: 'image';
      imageMediaAssetId: string;
      imageWidth?: number | undefined;
      imageHeight?: number | undefined;
    }
  | { kind: 'audio' | 'video'; mediaAssetId: string; mediaDurationSeconds: number }
  | { kind: 'sticker'; stickerId: string };

/** What a question to the assistant comes with. It counts for the answer alone, and nobody keeps it. */
export interface ChatMoment {
  /** The one that the person lives by, such as "Europe/Berlin". */
  timeZone?: string | undefined;
  /** What their app speaks, such as "es-MX". */
  language?: string | undefined;
  /** When they wrote it, in epoch milliseconds: it may have waited for a connection. */
  writtenAt?: number | undefined;
  /** Where they are, if the app may know that. */
  latitude?: number | undefined;
  longitude?: number | undefined;
}

export interface ChatSendResult {
  message: ChatMessageDto;
  /** What the assistant answers at once. */
  reply?: ChatMessageDto | undefined;
  unreadCount?: number | undefined;
  lastActivityAt?: number | undefined;
}
