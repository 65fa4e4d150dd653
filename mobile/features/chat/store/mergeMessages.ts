import type { ChatMessage } from './ChatState';

/**
 * The one way in which messages enter a conversation. A stored message takes the place of the row that its sender's
 * device showed meanwhile, and what was written after it and is still on its way stays after it; what has been deleted
 * or read stays so, whatever copy comes later.
 */
export function mergeMessages(
  existing: readonly ChatMessage[],
  incoming: readonly ChatMessage[],
): ChatMessage[] {
  const byId = new Map(existing.map((message) => [message.id, message]));
  for (const message of incoming) {
    const waiting = byId.get(message.clientMessageId ?? '');
    const isOwnRow =
      waiting !== undefined && waiting.senderId === message.senderId && waiting.id !== message.id;
    if (isOwnRow) {
      byId.delete(waiting.id);
      for (const later of byId.values()) {
        if (later.status !== 'sending' || later.createdAt <= waiting.createdAt) continue;
        const createdAt = Math.max(later.createdAt, message.createdAt + later.createdAt - waiting.createdAt);
        byId.set(later.id, { ...later, createdAt });
      }
    }
    const previous = byId.get(message.id) ?? (isOwnRow ? waiting : undefined);
    byId.set(message.id, previous ? mergeMessage(previous, message) : message);
  }
  return [...byId.values()].sort(byTime);
}

const byTime = (a: ChatMessage, b: ChatMessage) =>
  a.createdAt - b.createdAt || (a.id < b.id ? -1 : Number(a.id > b.id));

function mergeMessage(previous: ChatMessage, incoming: ChatMessage): ChatMessage {
  const merged: ChatMessage = {
    ...previous,
    ...withoutGaps(incoming),
    ...keepLoadedAttachments(previous, incoming),
    ...(previous.deletedFor && { deletedFor: previous.deletedFor }),
    isWaiting: undefined,
  };
  if (previous.deletedForEveryone || incoming.deletedForEveryone) return toDeletedMessage(merged);
  return previous.status === 'read' ? { ...merged, status: 'read' } : merged;
}

/** Records come from JSON, which leaves out what isn't there. Those made here may name it. */
const withoutGaps = (message: ChatMessage) =>
  Object.fromEntries(Object.entries(message).filter(([, value]) => value !== undefined)) as ChatMessage;

/** A picture that is on the screen stays there when a later record of its message comes without it. */
function keepLoadedAttachments(previous: ChatMessage, incoming: ChatMessage): Partial<ChatMessage> {
  if (incoming.deletedForEveryone) return {};
  const names = ['imageMedia', 'media', 'workoutBackgroundImageId', 'workoutBackgroundImage'] as const;
  return Object.fromEntries(names.map((name) => [name, incoming[name] ?? previous[name]]));
}

/** What is left of a message that its sender has deleted for everybody. */
export const toDeletedMessage = (message: ChatMessage): ChatMessage => ({
  id: message.id,
  clientMessageId: message.clientMessageId,
  conversationId: message.conversationId,
  senderId: message.senderId,
  kind: message.kind,
  createdAt: message.createdAt,
  status: message.status,
  deletedFor: message.deletedFor,
  claudeTriggerMessageId: message.claudeTriggerMessageId,
  deletedForEveryone: true,
  reactions: {},
  stickerOverlays: [],
});
