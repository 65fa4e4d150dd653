import { phrase } from '@corvanta/shared/src/localization/phrase';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { useDuo } from '#/components/two-pane/duoContexts';
import { closeConversationPaneFromTabPress } from '#/features/chat/store/conversationPane';
import { ChatIcon } from '#/shell/glyphs/ChatIcon';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { ChatsScreen } from './ChatsScreen';
import { ConversationPaneHost } from './ConversationPaneHost';
import { NewMessageHeaderButton } from './NewMessageHeaderButton';

const Chats = () => <ChatsScreen beside={useDuo().twoColumn} bottomPadding={useTabBarPadding()} />;

/** What is written in stands above the tab bar, or above the keyboard. */
function Pane() {
  const insets = { ...useSafeAreaInsets(), bottom: useTabBarPadding() };
  return (
    <SafeAreaInsetsContext value={insets}>
      <ConversationPaneHost variant="workspace" beside={useDuo().twoColumn} />
    </SafeAreaInsetsContext>
  );
}

export const chatWorkspaceConfig: WorkspaceConfig = {
  accent: getWorkspaceMeta('chat').accent,
  inboxDoor: false,
  centerIcon: ChatIcon,
  centerIndex: 0,
  defaultTab: 'chats',
  tabs: [{ key: 'chats', label: phrase('Chats'), icon: 'chatbubbles-outline', activeIcon: 'chatbubbles' }],
  screens: {
    chats: { title: phrase('Messages'), headerRight: <NewMessageHeaderButton />, render: () => <Chats /> },
  },
  renderDetail: () => <Pane />,
  isDetailLasting: true,
  onSelectTab: closeConversationPaneFromTabPress,
  onReselectTab: closeConversationPaneFromTabPress,
};
