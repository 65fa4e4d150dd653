import { plain } from '@corvanta/shared/src/text/plain';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { SearchInput } from '#/components/inputs/SearchInput';
import { EmptyState } from '#/components/kit/EmptyState';
import { Bone } from '#/components/kit/Bone';
import { LongList } from '#/components/lists/LongList';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { ClearChatQuestion } from '#/features/chat/conversation/ClearChatQuestion';
import { useChatLook } from '#/features/chat/conversation/useChatLook';
import { useDeleteConversation } from '#/features/chat/conversation/useDeleteConversation';
import { describeChatFailure } from '#/features/chat/store/chatFailure';
import type { ChatConversation } from '#/features/chat/store/ChatState';
import { chatStore, getChatState } from '#/features/chat/store/chatStore';
import { setMuted } from '#/features/chat/store/conversations';
import {
  getLastShownConversation,
  getSuggestedConversation,
  openConversationPane,
  setSuggestedConversation,
} from '#/features/chat/store/conversationPane';
import { loadMoreConversations, refreshConversations } from '#/features/chat/store/loading';
import {
  conversationTitle,
  lastVisibleMessage,
  messagePreview,
  useGroupConversations,
  useInboxConversations,
  useRequestConversations,
} from '#/features/chat/store/selectors';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useChatSheetOpen } from '#/shell/requests/chatToggle';
import { ConversationRow } from './ConversationRow';
import { ConversationsLoadFailed } from './ConversationsLoadFailed';
import { nextInboxSuggestion } from './inboxSuggestion';
import { useInboxThread } from './useInboxThread';

interface ChatsScreenProps {
  /** The conversation stands beside the list. */
  beside: boolean;
  bottomPadding: number;
}

type Shown = 'inbox' | 'groups' | 'requests';

/** The person's conversations. */
export function ChatsScreen({ beside, bottomPadding }: ChatsScreenProps) {
  const { ink } = useChatLook();
  const remove = useDeleteConversation();
  const [cleared, setCleared] = useState<ChatConversation | null>(null);
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useState<Shown | null>(null);
  const inbox = useInboxConversations();
  const groups = useGroupConversations();
  const requests = useRequestConversations();
  const lists = { inbox, groups, requests };
  const first = inbox.length === 0 && requests.length > 0 ? 'requests' : 'inbox';
  const shown = chosen && lists[chosen].length > 0 ? chosen : first;
  const isMain = shown === 'inbox';
  const found = useFound(lists[shown], search);
  useAnnouncedResults(search.trim(), found[0] ? conversationTitle(getChatState(), found[0]) : null);
  const thread = useInboxThread(beside);
  const selectedId = beside ? thread.params?.conversationId : undefined;
  useSuggestion(inbox);
  useEffect(() => void refreshConversations(), []);

  const latestRemove = useRef(remove);
  useEffect(() => {
    latestRemove.current = remove;
  });
  const askToDelete = useCallback(
    (conversation: ChatConversation) => {
      if (conversation.isBot && isMain) setCleared(conversation);
      else latestRemove.current(conversation);
    },
    [isMain],
  );
  return (
    <View style={styles.fill}>
      <LongList
        data={found}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <Row
            conversation={item}
            accent={ink}
            beside={isMain && beside}
            selected={isMain && item.id === selectedId}
            onDelete={askToDelete}
          />
        )}
        extraData={selectedId}
        onEndReached={() => void loadMoreConversations()}
        onRefresh={() => refreshConversations({ force: true })}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingBottom: bottomPadding }}
        ListHeaderComponent={
          <Head
            search={search}
            onSearch={setSearch}
            shown={shown}
            onShow={setChosen}
            groupCount={groups.length}
            requestCount={requests.length}
          />
        }
        // Everybody has a conversation with the assistant, and it is no reason to write to nobody else.
        ListFooterComponent={
          isMain && search.trim() === '' && inbox.length === 1 && inbox[0]?.isBot ? (
            <Nothing isSearching={false} />
          ) : null
        }
        ListEmptyComponent={<Nothing isSearching={search.trim() !== ''} />}
      />
      <ClearChatQuestion
        open={cleared !== null}
        onClose={() => setCleared(null)}
        onClear={() => cleared && remove(cleared)}
      />
    </View>
  );
}

interface RowProps {
  conversation: ChatConversation;
  accent: string;
  beside: boolean;
  selected: boolean;
  onDelete: (conversation: ChatConversation) => void;
}

function Row(props: RowProps) {
  const { t } = useLocalization();
  const toggleMuted = ({ id, muted }: ChatConversation) =>
    void setMuted(id, !muted).catch((failure: unknown) =>
      toast.error(t("That didn't work"), describeChatFailure(failure)),
    );
  return (
    <ConversationRow
      {...props}
      onPress={open}
      onMuteToggle={toggleMuted}
      deleteLabel={props.conversation.isBot ? t('Clear') : t('Delete')}
    />
  );
}

const open = (conversationId: string) => openConversationPane({ conversationId });

/** The conversations whose name or last message holds the text. */
function useFound(conversations: ChatConversation[], search: string): ChatConversation[] {
  const wanted = plain(search);
  return useMemo(() => {
    if (!wanted) return conversations;
    const state = getChatState();
    return conversations.filter((conversation) =>
      [
        conversationTitle(state, conversation),
        messagePreview(lastVisibleMessage(state, conversation.id)),
      ].some((text) => plain(text).includes(wanted)),
    );
  }, [conversations, wanted]);
}

/** Each opening of the chat begins with a new suggestion, which then stays. */
function useSuggestion(inbox: ChatConversation[]) {
  const isOpen = useChatSheetOpen();
  const wasOpen = useRef(false);
  useEffect(() => {
    const opening = isOpen && !wasOpen.current;
    wasOpen.current = isOpen;
    setSuggestedConversation(
      nextInboxSuggestion({
        opening,
        current: getSuggestedConversation(),
        inbox,
        lastShownId: getLastShownConversation(),
      }),
    );
  }, [inbox, isOpen]);
}

interface HeadProps {
  search: string;
  onSearch: (text: string) => void;
  shown: Shown;
  onShow: (shown: Shown) => void;
  groupCount: number;
  requestCount: number;
}

function Head({ search, onSearch, shown, onShow, groupCount, requestCount }: HeadProps) {
  const { t } = useLocalization();
  const chips = [
    { value: 'inbox' as const, label: t('All', 'conversations'), isShown: true },
    { value: 'groups' as const, label: t('Groups'), isShown: groupCount > 0 },
    {
      value: 'requests' as const,
      label: t('Requests ({count})', { count: requestCount }),
      isShown: requestCount > 0,
    },
  ].filter(({ isShown }) => isShown);
  return (
    <View style={styles.head}>
      <SearchInput
        value={search}
        onChangeText={onSearch}
        placeholder={t('Search chats')}
        heightClassName="h-[42px]"
      />
      {chips.length > 1 && (
        <View style={styles.chips}>
          {chips.map(({ value, label }) => (
            <Chip key={value} label={label} active={value === shown} onPress={() => onShow(value)} />
          ))}
        </View>
      )}
    </View>
  );
}

function Nothing({ isSearching }: { isSearching: boolean }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { error, loadedAt } = useStorePart(chatStore, ({ conversationsPage }) => conversationsPage);
  if (isSearching) return <EmptyState icon="search" title={t('No chat with this name or text')} />;
  if (error) return <ConversationsLoadFailed />;
  if (loadedAt === undefined) return <ListSkeleton />;
  return (
    <EmptyState
      icon="chatbubbles-outline"
      title={t('No chats with people yet')}
      message={t('Write to the people you train with.')}
      actionLabel={t('New message')}
      actionIcon="create-outline"
      onAction={() => navigation.navigate('ChatNewMessage')}
    />
  );
}

const ListSkeleton = () =>
  [0, 1, 2, 3, 4].map((row) => (
    <View key={row} style={styles.bone}>
      <Bone width={52} height={52} borderRadius={26} delay={row * 80} />
      <View style={styles.boneText}>
        <Bone width="45%" height={16} delay={row * 80} />
        <Bone width="75%" height={13} delay={row * 80} />
      </View>
    </View>
  ));

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingTop: spacing.xs, paddingBottom: spacing.sm },
  chips: { flexDirection: 'row', gap: spacing.sm },
  bone: { flexDirection: 'row', gap: spacing.md, paddingHorizontal: spacing.lg, paddingVertical: 10 },
  boneText: { flex: 1, justifyContent: 'center', gap: spacing.sm },
});
