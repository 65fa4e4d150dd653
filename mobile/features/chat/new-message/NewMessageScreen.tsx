import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { MAX_GROUP_TITLE_LENGTH } from '@corvanta/shared/src/chat/chatLimits';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { FormInput } from '#/components/inputs/FormInput';
import { SearchInput } from '#/components/inputs/SearchInput';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { toast } from '#/components/toast/toast';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useChatLook } from '../conversation/useChatLook';
import type { ChatUser } from '../store/ChatState';
import { describeChatFailure } from '../store/chatFailure';
import { getChatState } from '../store/chatStore';
import { directConversationIdForUser, startGroupConversation } from '../store/conversations';
import { useContacts } from '../store/selectors';
import { useFreshContacts } from '../store/useFreshContacts';
import { ActionRow } from './ActionRow';
import { PickedFaces } from './PickedFaces';
import { PickMark } from './PickMark';
import { useContactSearch } from './useContactSearch';
import { UserRow } from './UserRow';

/** Whom to write to: one person, or a new group. */
export function NewMessageScreen() {
  const { t } = useLocalization();
  const look = useChatLook();
  const navigation = useRootStackNavigation();
  const [text, setText] = useState('');
  const [picked, setPicked] = useState<ReadonlyMap<string, ChatUser> | null>(null);
  const contacts = useContacts();
  const search = useContactSearch(text, { isWanted: isPerson });
  useFreshContacts();

  const write = (userId: string) => {
    const conversationId = directConversationIdForUser(getChatState(), userId);
    navigation.replace('ChatConversation', conversationId ? { conversationId } : { pendingUserId: userId });
  };
  const toggle = (user: ChatUser) => {
    setText('');
    setPicked((now) => {
      const next = new Map(now);
      if (!next.delete(user.id)) next.set(user.id, user);
      return next;
    });
  };
  const people = search.isSearching ? search.people : contacts.filter(isPerson);
  return (
    <ThemedBackground>
      <ScreenHeader
        title={picked ? t('New group') : t('New message')}
        onBack={picked ? () => setPicked(null) : undefined}
      />
      <View style={[pageColumn, styles.search]}>
        <SearchInput
          value={text}
          onChangeText={setText}
          placeholder={t('Search by name')}
          autoFocus={!picked}
        />
      </View>
      <LongList
        data={people}
        keyExtractor={({ id }) => id}
        extraData={picked}
        renderItem={({ item }) => (
          <UserRow
            user={item}
            subtitle={item.username && `@${item.username}`}
            selected={picked ? picked.has(item.id) : undefined}
            onPress={() => (picked ? toggle(item) : write(item.id))}
            right={picked && <PickMark isPicked={picked.has(item.id)} accent={look.ink} />}
          />
        )}
        onEndReached={() => void search.loadMore()}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          picked || search.isSearching ? null : (
            <ActionRow
              icon="people"
              iconColor={look.ink}
              iconBg={colorWithOpacity(look.ink, 0.14)}
              label={t('New group')}
              labelColor="text"
              chevron
              onPress={() => setPicked(new Map())}
            />
          )
        }
        ListEmptyComponent={<NobodyFound isSearching={search.isSearching} isLoading={search.isLoading} />}
      />
      {picked && <GroupBar people={[...picked.values()]} onRemove={toggle} />}
    </ThemedBackground>
  );
}

const isPerson = ({ isBot }: ChatUser) => !isBot;

function NobodyFound({ isSearching, isLoading }: { isSearching: boolean; isLoading: boolean }) {
  const { t } = useLocalization();
  if (isLoading) return null;
  return isSearching ? (
    <EmptyState icon="search" title={t('Nobody has this name')} />
  ) : (
    <EmptyState
      icon="people-outline"
      title={t('Find somebody by name')}
      message={t('People whom you follow, and those who follow you, stand here.')}
    />
  );
}

/** Names the group and makes it. */
function GroupBar({ people, onRemove }: { people: ChatUser[]; onRemove: (user: ChatUser) => void }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [title, setTitle] = useState('');
  const { guard, isBusy: isMaking } = useSubmitGuard();
  const make = () =>
    guard(async (once) => {
      try {
        const conversationId = await startGroupConversation(
          title,
          people.map(({ id }) => id),
          once,
        );
        navigation.replace('ChatConversation', { conversationId });
      } catch (failure) {
        toast.error(t("Couldn't make the group"), describeChatFailure(failure));
      }
    });
  return (
    <BottomBar>
      <View style={styles.group}>
        {people.length > 0 && <PickedFaces people={people} onRemove={onRemove} />}
        <FormInput
          value={title}
          onChangeText={setTitle}
          maxLength={MAX_GROUP_TITLE_LENGTH}
          placeholder={t('Name of the group')}
        />
        <Button
          size="lg"
          title={
            people.length === 0
              ? t('Pick people')
              : t('Make a group of {count}', { count: people.length + 1 })
          }
          disabled={people.length === 0 || title.trim() === ''}
          loading={isMaking}
          onPress={make}
        />
      </View>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  search: { paddingBottom: spacing.sm },
  list: { paddingBottom: spacing.xl },
  group: { gap: spacing.sm },
});
