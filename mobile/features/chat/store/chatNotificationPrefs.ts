import { updateNotificationPreferences } from '@corvanta/shared/src/api/client/updateNotificationPreferences.generated';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { fetchServerPreferences } from '#/lib/notifications/pushRegistration';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import type { ChatConversation } from './ChatState';

/** What the person wants to be told of the chat. */
export interface ChatNotificationPrefs {
  messagesEnabled: boolean;
  showPreviews: boolean;
  playSound: boolean;
  groups: boolean;
  requests: boolean;
  reactions: boolean;
}

const ALL_ON: ChatNotificationPrefs = {
  messagesEnabled: true,
  showPreviews: true,
  playSound: true,
  groups: true,
  requests: true,
  reactions: true,
};

function readPrefs(stored: unknown): ChatNotificationPrefs {
  const record = toRecord(stored);
  const names = Object.keys(ALL_ON) as (keyof ChatNotificationPrefs)[];
  return Object.fromEntries(
    names.map((name) => [name, record[name] !== false]),
  ) as unknown as ChatNotificationPrefs;
}

const prefs = createPersonalStore(ALL_ON, personalJson('cv-chat-notifications', readPrefs));

export const getChatNotificationPrefs = prefs.getSnapshot;
export const subscribeChatNotificationPrefs = prefs.subscribe;
export const useChatNotificationPrefs = () => useExternalStore(prefs);

/** Whether the person wants to hear of such a conversation. One that the device doesn't know yet may be any. */
export function isKindWanted(conversation: Pick<ChatConversation, 'kind' | 'isRequest'> | undefined) {
  const { groups, requests } = getChatNotificationPrefs();
  return (groups || conversation?.kind !== 'group') && (requests || !conversation?.isRequest);
}

interface Named {
  displayName: string;
  username: string;
}

/** Muted conversations are quiet, and of a squad people hear as much as they chose. */
export function isMessageWanted(conversation: ChatConversation | undefined, text: string, me?: Named) {
  if (!isKindWanted(conversation) || conversation?.muted) return false;
  switch (conversation?.notifyLevel) {
    case 'NONE':
      return false;
    case 'MENTIONS':
      return [me?.displayName, me?.username].some(
        (name) => name && text.toLowerCase().includes(name.toLowerCase()),
      );
    case 'ALL':
    case undefined:
      return true;
  }
}

const keep = (change: (current: ChatNotificationPrefs) => ChatNotificationPrefs) =>
  prefs.update(change).catch(reportUnexpected); // the server has it as well

/** Takes effect at once, and is kept with the account. Rejects when the server refuses; then it is as before. */
export async function setChatNotificationPref(name: keyof ChatNotificationPrefs, isOn: boolean) {
  void keep((current) => ({ ...current, [name]: isOn }));
  try {
    await updateNotificationPreferences({ chat: { [name]: isOn } });
  } catch (failure) {
    void keep((current) => ({ ...current, [name]: !isOn }));
    throw failure;
  }
}

/** Takes over what was chosen on another device. */
export async function hydrateChatNotificationPrefsFromServer() {
  const { chat } = toRecord(await fetchServerPreferences());
  if (chat !== undefined) await keep(() => readPrefs(chat));
}
