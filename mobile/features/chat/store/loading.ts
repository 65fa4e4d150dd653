import type {
  ChatContactsPage,
  ChatConversationsPage,
  ChatMessagePage,
} from '@corvanta/shared/src/chat/ChatRecords';
import type { ChatMessage, ChatState, ChatUser, MessagePageInfo } from './ChatState';
import { setActiveChatConversationId } from './activeThread';
import { chatApi, ChatApiError } from './chatApi';
import { mapMessage, mapUser, usersFromMembers, withConversation } from './chatRecords';
import {
  changeChat,
  type ChatTicket,
  CURRENT_USER_ID,
  getChatState,
  requestIsCurrent,
  setMessages,
  takeTicket,
} from './chatStore';
import { claudeReplies, isClaudeConversation } from './claudeReplies';
import { messagePageInfo, setMessagePageInfo } from './messagePages';
import { mergeMessages } from './mergeMessages';
import { isBeingCleared, tellConversationLost } from './removedConversations';
import { noteTyping } from './typing';

const CONTACTS_SIZE = 50;
const CONVERSATIONS_SIZE = 50;
const MESSAGES_SIZE = 50;
/** A list that is younger isn't fetched again unasked. */
const LIST_INTERVAL_MS = 15_000;
const MESSAGES_INTERVAL_MS = 10_000;

interface Force {
  force?: boolean;
}

const isYoung = (loadedAt: number | undefined, interval: number) =>
  loadedAt !== undefined && Date.now() - loadedAt < interval;

type ListName = 'contactsPage' | 'conversationsPage';

/** Fetches one page of a list, one at a time. What fails is told by the page's record. */
async function loadPage<Answer extends ChatContactsPage | ChatConversationsPage>(
  name: ListName,
  fetchPage: () => Promise<Answer>,
  take: (state: ChatState, answer: Answer) => ChatState,
  failed: { error?: true },
) {
  const ticket = takeTicket();
  const change = (changes: Partial<ChatState[ListName]>) =>
    changeChat((state) => ({ ...state, [name]: { ...state[name], ...changes } }));
  change({ loading: true });
  try {
    const answer = await fetchPage();
    if (!requestIsCurrent(ticket)) return;
    const { nextCursor, hasMore } = answer;
    changeChat((state) => ({
      ...take(state, answer),
      [name]: { nextCursor, hasMore, loading: false, loadedAt: Date.now() },
    }));
  } catch {
    if (requestIsCurrent(ticket)) change({ loading: false, ...failed });
  }
}

const withContacts = (state: ChatState, found: readonly ChatUser[]): ChatState => ({
  ...state,
  users: {
    ...state.users,
    ...Object.fromEntries(found.map((user) => [user.id, { ...state.users[user.id], ...user }])),
  },
});

const takeContacts = (state: ChatState, { items }: ChatContactsPage) =>
  withContacts(state, items.map(mapUser));

export async function refreshContacts({ force = false }: Force = {}) {
  const { loading, loadedAt } = getChatState().contactsPage;
  if (loading || (!force && isYoung(loadedAt, LIST_INTERVAL_MS))) return;
  await loadPage('contactsPage', () => chatApi.contacts({ limit: CONTACTS_SIZE }), takeContacts, {});
}

export async function loadMoreContacts() {
  const { loading, hasMore, nextCursor: cursor } = getChatState().contactsPage;
  if (loading || !hasMore || !cursor) return;
  await loadPage('contactsPage', () => chatApi.contacts({ limit: CONTACTS_SIZE, cursor }), takeContacts, {});
}

export interface FoundContacts {
  items: ChatUser[];
  nextCursor: string | null;
  hasMore: boolean;
}

const NOBODY: FoundContacts = { items: [], nextCursor: null, hasMore: false };

/** Finds people by their name. A search that fails or is cancelled finds nobody. */
export async function searchContacts(
  query: string,
  cursor: string | null,
  signal?: AbortSignal,
): Promise<FoundContacts> {
  const search = query.trim();
  if (!search) return NOBODY;
  const ticket = takeTicket();
  try {
    const page = await chatApi.contacts({ limit: CONTACTS_SIZE, cursor, search, signal });
    if (!requestIsCurrent(ticket)) return NOBODY;
    const items = page.items.map(mapUser).filter(({ id }) => id !== CURRENT_USER_ID);
    changeChat((state) => withContacts(state, items));
    return { items, nextCursor: page.nextCursor, hasMore: page.hasMore };
  } catch {
    return NOBODY;
  }
}

/** Makes sure that the store knows somebody whom a screen was opened for. */
export async function loadContact(userId: string) {
  const ticket = takeTicket();
  const user = mapUser(await chatApi.contact(userId));
  if (requestIsCurrent(ticket)) changeChat((state) => withContacts(state, [user]));
}

/** An answer under way may be older than what somebody wants to hear of: then there is one more round. */
let isListWantedAgain = false;

export async function refreshConversations({ force = false }: Force = {}) {
  const { conversations, conversationsPage: page } = getChatState();
  const hasSome = Object.keys(conversations).length > 0;
  if (page.loading) isListWantedAgain ||= force;
  if (page.loading || (!force && hasSome && isYoung(page.loadedAt, LIST_INTERVAL_MS))) return;
  do {
    isListWantedAgain = false;
    await loadConversations(null, { error: true });
  } while (isListWantedAgain);
}

export async function loadMoreConversations() {
  const { loading, hasMore, nextCursor } = getChatState().conversationsPage;
  if (!loading && hasMore && nextCursor) await loadConversations(nextCursor, {});
}

async function loadConversations(cursor: string | null, failed: { error?: true }) {
  const tickets = new Map<string, ChatTicket>();
  for (const id of Object.keys(getChatState().conversations)) tickets.set(id, takeTicket(id));
  await loadPage(
    'conversationsPage',
    () => chatApi.conversations({ limit: CONVERSATIONS_SIZE, cursor }),
    (state, { items }) =>
      items.reduce((current, record) => {
        const ticket = tickets.get(record.id);
        if (ticket && !requestIsCurrent(ticket)) return current;
        const known = withConversation(current, record);
        if (!known.conversations[record.id] || !record.lastMessage || isBeingCleared(record.id)) return known;
        return withNewestMessage(known, mapMessage(record.lastMessage));
      }, state),
    failed,
  );
  // The newest message may be the answer that somebody waits for.
  for (const { id, isBot } of Object.values(getChatState().conversations)) {
    if (isBot) claudeReplies.get().followClaudeReply(id);
  }
}

/** Those between the loaded messages and this one may be missing. */
function withNewestMessage(state: ChatState, message: ChatMessage): ChatState {
  const { conversationId } = message;
  const messages = state.messagesByConversation[conversationId] ?? [];
  const merged = setMessages(state, conversationId, mergeMessages(messages, [message]));
  const page = state.messagePagesByConversation[conversationId];
  const isKnown = messages.some(({ id }) => id === message.id);
  return isKnown || !page ? merged : setMessagePageInfo(merged, conversationId, { hasGap: true });
}

const changePage = (conversationId: string, changes: Partial<MessagePageInfo>) =>
  changeChat((state) => setMessagePageInfo(state, conversationId, changes));

/** Conversations that changed while they were fetched. */
const wantedAgain = new Set<string>();

/** Fetches a conversation's messages for the first time, or all that was written or changed since. */
export async function refreshMessages(conversationId: string, { force = false }: Force = {}): Promise<void> {
  const ticket = takeTicket(conversationId);
  const page = messagePageInfo(getChatState(), conversationId);
  const isLoaded = page.loadedAt !== undefined;
  if (page.loadingInitial || page.refreshing || isBeingCleared(conversationId)) {
    if (force) wantedAgain.add(conversationId);
    return;
  }
  wantedAgain.delete(conversationId);
  if (!force && !page.hasGap && isYoung(page.loadedAt, MESSAGES_INTERVAL_MS)) return;
  changePage(conversationId, isLoaded ? { refreshing: true } : { loadingInitial: true });
  let answer: ChatMessagePage;
  try {
    const after = isLoaded ? { after: page.newestCursor } : {};
    answer = await chatApi.messages(conversationId, { limit: MESSAGES_SIZE, ...after });
  } catch (failure) {
    if (!requestIsCurrent(ticket)) return;
    changePage(conversationId, { loadingInitial: false, refreshing: false, error: true });
    if (failure instanceof ChatApiError && failure.status === 404) tellConversationLost(conversationId);
    return;
  }
  if (!requestIsCurrent(ticket)) return;
  const { reconcileClaudeActivity, followClaudeReply } = claudeReplies.get();
  changeChat((state) => {
    const found = answer.items.map(mapMessage);
    const merged = isLoaded
      ? withChanges(state, conversationId, found)
      : withFirstPage(state, conversationId, found);
    const { olderCursor, hasOlder, newerCursor, hasNewer } = answer;
    const next = setMessagePageInfo(withFormerMembers(merged, answer), conversationId, {
      ...(!isLoaded && { olderCursor, hasOlder }),
      newestCursor: newerCursor,
      hasNewer,
      loadingInitial: false,
      refreshing: false,
      error: false,
      hasGap: false,
      loadedAt: Date.now(),
    });
    return reconcileClaudeActivity(next, conversationId);
  });
  for (const userId of answer.typingUserIds) noteTyping(conversationId, userId, true);
  followClaudeReply(conversationId);
  const hasMore = answer.hasNewer && answer.newerCursor !== page.newestCursor;
  if (hasMore || wantedAgain.has(conversationId)) {
    await refreshMessages(conversationId, { force: true });
  }
}

/** What they wrote stays, with their names. */
const withFormerMembers = (state: ChatState, { formerMembers = [] }: ChatMessagePage): ChatState => ({
  ...state,
  users: { ...state.users, ...usersFromMembers(formerMembers) },
});

/** Stored nowhere but on this device. */
const isUnsent = ({ status }: ChatMessage) => status === 'sending' || status === 'failed';

/** What came with the list of conversations may lie before a gap. */
function withFirstPage(state: ChatState, conversationId: string, found: ChatMessage[]): ChatState {
  const oldest = found[0]?.createdAt ?? 0;
  const known = state.messagesByConversation[conversationId] ?? [];
  const kept = known.filter((message) => message.createdAt >= oldest || isUnsent(message));
  return setMessages(state, conversationId, mergeMessages(kept, found));
}

/** A change of a message that lies before the loaded ones comes with its page: here it would leave a gap. */
function withChanges(state: ChatState, conversationId: string, found: ChatMessage[]): ChatState {
  const known = state.messagesByConversation[conversationId] ?? [];
  const { hasOlder } = messagePageInfo(state, conversationId);
  const oldest = hasOlder ? (known.find((message) => !isUnsent(message))?.createdAt ?? 0) : 0;
  const fitting = found.filter(({ createdAt }) => createdAt >= oldest);
  return setMessages(state, conversationId, mergeMessages(known, fitting));
}

export async function loadOlderMessages(conversationId: string) {
  const ticket = takeTicket(conversationId);
  const page = messagePageInfo(getChatState(), conversationId);
  const { olderCursor: before } = page;
  if (page.loadingInitial || page.loadingOlder || !page.hasOlder || !before) return;
  if (isBeingCleared(conversationId)) return;
  changePage(conversationId, { loadingOlder: true, olderError: false });
  try {
    const answer = await chatApi.messages(conversationId, { limit: MESSAGES_SIZE, before });
    if (!requestIsCurrent(ticket)) return;
    changeChat((state) => {
      const known = state.messagesByConversation[conversationId] ?? [];
      const merged = mergeMessages(known, answer.items.map(mapMessage));
      const next = setMessages(withFormerMembers(state, answer), conversationId, merged);
      return setMessagePageInfo(next, conversationId, {
        olderCursor: answer.olderCursor,
        hasOlder: answer.hasOlder,
        loadingOlder: false,
      });
    });
  } catch {
    if (requestIsCurrent(ticket)) changePage(conversationId, { loadingOlder: false, olderError: true });
  }
}

let activeConversationId: string | null = null;

export const getActiveConversationId = () => activeConversationId;

/** Says which conversation is in front of the person, and whether it stands in the chat sheet. */
export function setActiveConversation(conversationId: string | null, isPane = false) {
  activeConversationId = conversationId;
  if (conversationId !== null && isClaudeConversation(getChatState(), conversationId)) {
    claudeReplies.get().prefetchClaudeLocation();
  }
  setActiveChatConversationId(conversationId, isPane);
}
