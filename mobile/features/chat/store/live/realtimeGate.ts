import { getNotificationPermissionStatus } from '#/lib/notifications/notificationPermission';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { canReceivePushes } from '#/platform/notifications/push';
import { isChatSheetOpen, subscribeChatSheet } from '#/shell/requests/chatToggle';
import { getActiveChatThread, subscribeActiveChatThread } from '../activeThread';
import { getChatNotificationPrefs, subscribeChatNotificationPrefs } from '../chatNotificationPrefs';
import { refreshConversations } from '../loading';
import { connectChatRealtime } from './realtimeSlot';

export interface ChatRealtimeGateInput {
  appActive: boolean;
  chatSheetOpen: boolean;
  /** A conversation is open as a screen of its own. */
  pushedThreadFocused: boolean;
  /** The server's pushes reach this device. */
  permissionGranted: boolean;
  messagesEnabled: boolean;
}

/** Whoever gets no pushes would otherwise learn of a message only when they look. */
export const shouldHoldChatRealtime = ({
  appActive,
  chatSheetOpen,
  pushedThreadFocused,
  permissionGranted,
  messagesEnabled,
}: ChatRealtimeGateInput) =>
  (appActive && (chatSheetOpen || pushedThreadFocused)) || !(permissionGranted && messagesEnabled);

export const shouldPollConversations = ({
  appActive,
  chatSheetOpen,
  pushedThreadFocused,
}: ChatRealtimeGateInput) => appActive && !chatSheetOpen && !pushedThreadFocused;

const POLL_MS = 60_000;

let openFor: string | null = null;
let close = () => {};

/** Keeps the connection for as long as it is needed, and the list of conversations fresh. */
export function ensureChatRealtimeGate(userId: string) {
  if (openFor === userId) return;
  teardownChatRealtimeGate();
  openFor = userId;
  close = openGate();
}

export function teardownChatRealtimeGate() {
  openFor = null;
  close();
  close = () => {};
}

function openGate() {
  let permissionGranted = false;
  let release: (() => void) | null = null;
  let poll: ReturnType<typeof setInterval> | undefined;
  let isOpen = true;

  const readInput = (): ChatRealtimeGateInput => {
    const thread = getActiveChatThread();
    return {
      appActive: getAppPhase() === 'active',
      chatSheetOpen: isChatSheetOpen(),
      pushedThreadFocused: thread !== null && !thread.isPane,
      permissionGranted,
      messagesEnabled: getChatNotificationPrefs().messagesEnabled,
    };
  };

  const look = () => {
    const input = readInput();
    if (shouldHoldChatRealtime(input)) release ??= connectChatRealtime();
    else {
      release?.();
      release = null;
    }
    clearInterval(poll);
    if (shouldPollConversations(input)) poll = setInterval(() => void refreshConversations(), POLL_MS);
  };

  const readPermission = async () => {
    const status = canReceivePushes ? await getNotificationPermissionStatus() : 'denied';
    permissionGranted = status === 'granted';
    if (isOpen) look();
  };

  const stops = [
    // People change it in the phone's settings.
    onAppPhaseChange((phase) => void (phase === 'active' ? readPermission() : look())),
    subscribeChatSheet(look),
    subscribeActiveChatThread(look),
    subscribeChatNotificationPrefs(look),
  ];
  void readPermission();
  void refreshConversations();

  return () => {
    isOpen = false;
    for (const stop of stops) stop();
    clearInterval(poll);
    release?.();
  };
}
