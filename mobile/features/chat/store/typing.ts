import { TYPING_LIFETIME_MS } from '@corvanta/shared/src/chat/chatLimits';
import { useMemo } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useStorePart } from '#/hooks/useStorePart';
import { chatApi } from './chatApi';
import { chatStore, CURRENT_USER_ID, getMyGuid, localId, onChatReset } from './chatStore';
import { publishRealtimeEvent } from './live/realtimeSlot';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** "conversation:person" to the time at which the sign ends, on this device's clock: clocks differ. */
const signs = createExternalStore<Record<string, number>>({ initialValue: {} });
let nextEnd: ReturnType<typeof setTimeout> | undefined;
onChatReset(() => signs.set({}));

/** Notes that somebody has begun or stopped to write. */
export function noteTyping(conversationId: string, userId: string, isTyping: boolean) {
  const id = localId(userId);
  if (id === CURRENT_USER_ID) return;
  const now = Date.now();
  const { [`${conversationId}:${id}`]: _ended, ...others } = signs.getSnapshot();
  const live = Object.fromEntries(Object.entries(others).filter(([, end]) => end > now));
  signs.set(isTyping ? { ...live, [`${conversationId}:${id}`]: now + TYPING_LIFETIME_MS } : live);
  waitForNextEnd(now);
}

function waitForNextEnd(now: number) {
  clearTimeout(nextEnd);
  const ends = Object.values(signs.getSnapshot());
  if (ends.length > 0) nextEnd = setTimeout(dropEnded, Math.min(...ends) - now + 1);
}

function dropEnded() {
  const now = Date.now();
  signs.update((all) => Object.fromEntries(Object.entries(all).filter(([, end]) => end > now)));
  waitForNextEnd(now);
}

const SEPARATOR = '\u001F';

/** Who is writing in a conversation now. */
export function useTypingUserIds(conversationId: string): string[] {
  const prefix = `${conversationId}:`;
  // One text, so that a list of hundreds is drawn again only where somebody writes.
  const ids = useStorePart(signs, (all) =>
    Object.keys(all)
      .flatMap((key) => (key.startsWith(prefix) ? key.slice(prefix.length) : []))
      .join(SEPARATOR),
  );
  const members = useStorePart(chatStore, (state) => state.conversations[conversationId]?.memberIds);
  return useMemo(() => ids.split(SEPARATOR).filter((id) => members?.includes(id)), [ids, members]);
}

/** Tells the others that the person has begun or stopped to write. Nobody minds when that fails. */
export function sendTyping(conversationId: string, isTyping: boolean) {
  const userId = getMyGuid();
  const expiresAt = Date.now() + (isTyping ? TYPING_LIFETIME_MS : 0);
  if (userId) publishRealtimeEvent({ type: 'typing.updated', conversationId, userId, isTyping, expiresAt });
  chatApi.typing(conversationId, isTyping).catch(reportUnexpected);
}
