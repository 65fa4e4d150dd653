import type { ChatEvent, TypingEvent } from './chat/ChatEvent.ts';
import type { WordsEvent } from './games/words/WordsEvent.ts';
import type { GymEvent } from './gyms/classes/GymEvent.ts';
import type { NotificationsEvent } from './notifications/NotificationsEvent.ts';

/** What the server tells a person's connected devices. Each subject adds its own events. */
export type LiveEvent = ChatEvent | GymEvent | NotificationsEvent | WordsEvent;

/** What a device tells the server over the same connection. */
export type LiveRequest = TypingEvent;
