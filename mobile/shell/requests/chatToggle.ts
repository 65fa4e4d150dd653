import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** Two presses of the centre button this close together toggle the chat. */
export const CHAT_DOUBLE_TAP_MS = 280;
const gestures = createListeners<[gesture: string]>();

/** "chat-toggle" is the one gesture in use. */
export const emitSuperNavGesture = (gesture: string) => void gestures.tell(gesture);
export const subscribeSuperNavGesture = (listener: (gesture: string) => void) => gestures.add(listener);

/** What stands in the inbox: conversations, or what others did. */
export type InboxSegment = 'messages' | 'activity';

/** The chat over the current workspace. The chat feature draws it. */
const chatSheet = createExternalStore<{ isOpen: boolean; segment: InboxSegment }>({
  initialValue: { isOpen: false, segment: 'messages' },
  equals: (a, b) => a.isOpen === b.isOpen && a.segment === b.segment,
});

const changeSheet = (changes: { isOpen?: boolean; segment?: InboxSegment | undefined }) =>
  void chatSheet.update((sheet) => ({
    isOpen: changes.isOpen ?? sheet.isOpen,
    segment: changes.segment ?? sheet.segment,
  }));

export const openChatSheet = (segment?: InboxSegment) => changeSheet({ isOpen: true, segment });
export const closeChatSheet = () => changeSheet({ isOpen: false });
export const toggleChatSheet = () => changeSheet({ isOpen: !isChatSheetOpen() });
export const isChatSheetOpen = () => chatSheet.getSnapshot().isOpen;
export const setInboxSegment = (segment: InboxSegment) => changeSheet({ segment });
export const getInboxSegment = () => chatSheet.getSnapshot().segment;
export const subscribeChatSheet = chatSheet.subscribe;
export const useChatSheetOpen = () => useExternalStore(chatSheet).isOpen;
/** Whether one of its conversations lies over everything, the tab bar too. */
export const chatOverTabs = createExternalStore({ initialValue: false });
export const useInboxSegment = () => useExternalStore(chatSheet).segment;

export function toggleChatWorkspace() {
  emitSuperNavGesture('chat-toggle');
  toggleChatSheet();
}
