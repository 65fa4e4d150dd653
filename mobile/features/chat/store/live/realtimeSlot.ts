import type { ChatEvent, TypingEvent } from '@corvanta/shared/src/chat/ChatEvent';
import type { LiveEvent } from '@corvanta/shared/src/LiveEvent';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { connectLive, type LiveConnection } from '#/lib/live/live';
import { onChatReset } from '../chatStore';

/** The one live connection for all conversations of the person. */
interface RealtimeSlot {
  holders: number;
  idleTimer: ReturnType<typeof setTimeout> | undefined;
  connection: LiveConnection;
}

/** Whoever leaves a conversation usually opens another. */
const IDLE_MS = 30_000;

/** Only what happens in conversations has a dot in its name. */
const isOfChat = (event: LiveEvent): event is Extract<LiveEvent, { type: `${string}.${string}` }> =>
  event.type.includes('.');

const events = createListeners<[event: ChatEvent]>();
const connects = createListeners();
export const onRealtimeEvent = events.add;
/** Called each time that the connection stands, also again. */
export const onRealtimeConnected = connects.add;

let slot: RealtimeSlot | null = null;

/** Makes sure that there is a connection, or that there will be one soon. */
export function ensureRealtimeSlot(): RealtimeSlot {
  slot ??= {
    holders: 0,
    idleTimer: undefined,
    connection: connectLive({
      onEvent: (event) => isOfChat(event) && events.tell(event),
      onStatus: (status) => status === 'connected' && connects.tell(),
    }),
  };
  clearTimeout(slot.idleTimer);
  slot.idleTimer = undefined;
  return slot;
}

/** Holds the connection. Returns the function that lets it go. */
export function connectChatRealtime(): () => void {
  const held = ensureRealtimeSlot();
  held.holders += 1;
  let isHeld = true;
  return () => {
    if (!isHeld) return;
    isHeld = false;
    held.holders -= 1;
    closeWhenIdle(held);
  };
}

/** Tells the other members something for which nobody answers. */
export function publishRealtimeEvent(event: TypingEvent) {
  const used = ensureRealtimeSlot();
  used.connection.publish(event);
  closeWhenIdle(used);
}

function closeWhenIdle(idle: RealtimeSlot) {
  if (idle.holders > 0 || idle !== slot) return;
  idle.idleTimer ??= setTimeout(closeSlot, IDLE_MS);
}

function closeSlot() {
  clearTimeout(slot?.idleTimer);
  slot?.connection.disconnect();
  slot = null;
}

// Else the next person would get the messages of this one.
onChatReset(closeSlot);
