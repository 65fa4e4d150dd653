import type { ChatEvent, TypingEvent } from '../../chat/ChatEvent.ts';
import type { GymEvent } from '../../gyms/classes/GymEvent.ts';
import type { NotificationsEvent } from '../../notifications/NotificationsEvent.ts';
import type { WordsEvent } from '../../games/words/WordsEvent.ts';

/** What the server tells a person's connected devices. Each subject adds its own events. */
export type LiveEvent = ChatEvent | GymEvent | NotificationsEvent | WordsEvent;

/** What a device tells the server over the same connection. */
export type LiveRequest = TypingEvent;

export type LiveEventOf<Type extends LiveEvent['type']> = Extract<LiveEvent, { type: Type }>;

/** Where the connection is made, below the address of the server's operations. */
export const LIVE_PATH = '/live';
/** The protocol's name. */
export const LIVE_PROTOCOL = 'corvanta.live';
/** A device says this now and then, and the server repeats it. So both learn when the other one has gone silently. */
export const LIVE_SIGN = '.';
export const LIVE_SIGN_EVERY_MS = 20_000;
