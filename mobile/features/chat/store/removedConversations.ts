import type { ChatConversationDto } from '@corvanta/shared/src/chat/ChatRecords';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { onChatReset } from './chatStore';

/**
 * Conversations that the person has taken away, and when something last happened in them. A late answer doesn't bring
 * them back; whatever is newer does.
 */
const removed = new Map<string, number>();
onChatReset(() => removed.clear());

export const markRemoved = (conversationId: string, lastActivityAt: number) =>
  void removed.set(conversationId, lastActivityAt);

/** After a refused removal, a new opening or a new message. */
export const forgetRemoval = (conversationId: string) => void removed.delete(conversationId);

export function isStillRemoved({ id, lastActivityAt }: Pick<ChatConversationDto, 'id' | 'lastActivityAt'>) {
  const removedAt = removed.get(id);
  if (removedAt === undefined) return false;
  if (lastActivityAt <= removedAt) return true;
  removed.delete(id);
  return false;
}

/** Called when the server no longer has a conversation for the person, which happened while the device was away. */
const losses = createListeners<[conversationId: string]>();
export const onConversationLost = losses.add;
export const tellConversationLost = losses.tell;

/** Conversations with the assistant that are being emptied. Whatever the server still tells of them is over. */
const clearing = new Set<string>();
onChatReset(() => clearing.clear());

export const isBeingCleared = (conversationId: string) => clearing.has(conversationId);
export function markClearing(conversationId: string, isClearing: boolean) {
  if (isClearing) clearing.add(conversationId);
  else clearing.delete(conversationId);
}
