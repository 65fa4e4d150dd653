import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import type { ChatListPage, ChatMessage, ChatState, ChatUser } from './ChatState';

/** The signed-in person in everything that the store holds, whatever their id on the server. */
export const CURRENT_USER_ID = 'me';

const FIRST_PAGE: ChatListPage = { nextCursor: null, hasMore: false, loading: false };

const emptyState = (): ChatState => ({
  currentUserId: CURRENT_USER_ID,
  users: { [CURRENT_USER_ID]: toCurrentUser('You', 'you') },
  conversations: {},
  messagesByConversation: {},
  contactsPage: FIRST_PAGE,
  conversationsPage: FIRST_PAGE,
  messagePagesByConversation: {},
  blockedUserIds: [],
});

const toCurrentUser = (displayName: string, username: string): ChatUser => ({
  id: CURRENT_USER_ID,
  displayName,
  username,
  avatarColor: '#06B6D4',
  avatarUri: null,
  online: false,
  verified: false,
  isBot: false,
  followsMe: false,
  iFollow: false,
  creatorProfileId: null,
});

/** A change makes new records along its path and keeps all others, so that screens can compare them. */
export const chatStore = createExternalStore({ initialValue: emptyState() });

export const getChatState = chatStore.getSnapshot;
export const subscribeChatStore = chatStore.subscribe;
export const changeChat = (change: (state: ChatState) => ChatState) => void chatStore.update(change);

export function setMessages(state: ChatState, conversationId: string, messages: ChatMessage[]): ChatState {
  return {
    ...state,
    messagesByConversation: { ...state.messagesByConversation, [conversationId]: messages },
  };
}

/** The state with one message changed, or the same one when it isn't there. */
export function updateMessageLocal(
  state: ChatState,
  conversationId: string,
  messageId: string,
  change: (message: ChatMessage) => ChatMessage,
): ChatState {
  const messages = state.messagesByConversation[conversationId];
  const index = messages?.findIndex(({ id }) => id === messageId) ?? -1;
  const message = messages?.[index];
  return message ? setMessages(state, conversationId, messages.with(index, change(message))) : state;
}

export const findMessage = (conversationId: string, messageId: string): ChatMessage | undefined =>
  getChatState().messagesByConversation[conversationId]?.find(({ id }) => id === messageId);

export const changeConversation = (
  conversationId: string,
  changes: Partial<ChatState['conversations'][string]>,
) =>
  changeChat((state) => {
    const conversation = state.conversations[conversationId];
    if (!conversation) return state;
    const changed = { ...conversation, ...changes };
    return { ...state, conversations: { ...state.conversations, [conversationId]: changed } };
  });

let myGuid: string | null = null;

export const getMyGuid = () => myGuid;

/** Binds the store to whoever is signed in. Nothing of the last person stays. */
export function setMyGuid(userId: string | null) {
  if (userId === myGuid) return;
  myGuid = userId;
  clearChatStore();
}

/** The server's id of somebody as the store knows them, and back. */
export const localId = (userId: string) => (userId === myGuid ? CURRENT_USER_ID : userId);
export const serverIdFor = (id: string) => (id === CURRENT_USER_ID && myGuid ? myGuid : id);

export const setCurrentUser = (displayName: string, username: string) =>
  changeChat((state) => ({
    ...state,
    users: { ...state.users, [CURRENT_USER_ID]: toCurrentUser(displayName, username) },
  }));

let session = 0;
const versions = new Map<string, number>();
const resets = createListeners();

/** Whoever keeps something of the chat outside its state puts it away here. */
export const onChatReset = resets.add;

export function clearChatStore() {
  session += 1;
  versions.clear();
  chatStore.set(emptyState());
  resets.tell();
}

/** What an answer belongs to: the person who was signed in, and the conversation as it was. */
export interface ChatTicket {
  session: number;
  conversationId: string | undefined;
  version: number | undefined;
}

/** Take one before waiting for the server. */
export const takeTicket = (conversationId?: string): ChatTicket => ({
  session,
  conversationId,
  version: conversationId === undefined ? undefined : versions.get(conversationId),
});

/** Whether the answer may still change anything. */
export const requestIsCurrent = (ticket: ChatTicket) =>
  ticket.session === session &&
  (ticket.conversationId === undefined || versions.get(ticket.conversationId) === ticket.version);

/** Drops every answer for this conversation that is under way. */
export const dropAnswers = (conversationId: string) =>
  void versions.set(conversationId, (versions.get(conversationId) ?? 0) + 1);
