import { type ComponentType, createContext, type ReactNode, use } from 'react';
import { makeMutable, type SharedValue } from 'react-native-reanimated';
import { createExternalStore, type ExternalStore } from '#/lib/stores/createExternalStore';
import { CLOSED_DOCK, type DockState } from './dockState';
import { LEVEL_RING } from './levelRing';

/** All that the views of a conversation show, and what their buttons do. */
export interface Conversation {
  dock: ExternalStore<DockState>;
  /** It looks like a phone call, not like a bar. */
  isCall: ExternalStore<boolean>;
  /** The call fills its place. */
  isCallOpen: ExternalStore<boolean>;
  /** How loud it was lately, the newest first. */
  levels: SharedValue<number[]>;
  /** How many foods wait to be logged. */
  waitingFoods: Pick<ExternalStore<number>, 'subscribe' | 'getSnapshot'>;
  undo: () => void;
  stop: () => void;
  /** Puts the bar where it belongs. */
  Place: ComponentType<{ children: ReactNode }>;
}

/** `OwnVoiceDock` gives the person's own. Whoever rehearses one gives another, which the rest of the app never hears of. */
export const ConversationContext = createContext<Conversation | null>(null);

export function useConversation(): Conversation {
  const conversation = use(ConversationContext);
  if (!conversation) throw new Error('The views of a conversation need a <ConversationContext> above them.');
  return conversation;
}

export const silentLevels = () => Array.from({ length: LEVEL_RING }, () => 0);

/** A conversation for rehearsals. Whoever makes it changes its `dock` and `levels`. */
export const createRehearsal = (
  buttons: Pick<Conversation, 'undo' | 'stop' | 'Place'>,
): Conversation & { waitingFoods: ExternalStore<number> } => ({
  dock: createExternalStore({ initialValue: CLOSED_DOCK }),
  isCall: createExternalStore({ initialValue: true }),
  isCallOpen: createExternalStore({ initialValue: false }),
  levels: makeMutable(silentLevels()),
  waitingFoods: createExternalStore({ initialValue: 0 }),
  ...buttons,
});
