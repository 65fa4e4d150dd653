import { getT } from '#/lib/localization/chosenLanguage';
import { announce } from '#/platform/accessibility/accessibility';
import type { ChatMessage, ChatState } from '../store/ChatState';
import { chatStore, CURRENT_USER_ID, getChatState } from '../store/chatStore';
import { messagePageInfo } from '../store/messagePages';
import { describeContent, getUser } from '../store/selectors';

/** Says aloud what others write while the conversation is in front of the person. Returns how to end it. */
export function sayNewMessages(conversationId: string, say: (text: string) => void = announce): () => void {
  const known = new Set<string>();
  let isUpToDate = false;
  const listen = () => {
    const state = getChatState();
    const messages = state.messagesByConversation[conversationId] ?? [];
    // What is loaded of older times comes before these.
    const first = messages.findIndex(({ id }) => known.has(id));
    const added = messages.slice(Math.max(0, first)).filter(({ id }) => !known.has(id));
    for (const { id } of messages) known.add(id);
    const texts = isUpToDate ? added.filter(isSaid).map((message) => tell(state, message)) : [];
    if (texts.length > 0) say(texts.join('\n'));
    const { loadedAt, loadingInitial, refreshing } = messagePageInfo(state, conversationId);
    isUpToDate ||= loadedAt !== undefined && !loadingInitial && !refreshing;
  };
  listen();
  return chatStore.subscribe(listen);
}

const isSaid = ({ senderId, kind, deletedForEveryone, deletedFor }: ChatMessage) =>
  senderId !== CURRENT_USER_ID &&
  kind !== 'system' &&
  !deletedForEveryone &&
  !deletedFor?.includes(CURRENT_USER_ID);

const tell = (state: ChatState, message: ChatMessage) =>
  getT()('{name}: {message}', {
    name: getUser(state, message.senderId).displayName,
    message: describeContent(message),
  });
