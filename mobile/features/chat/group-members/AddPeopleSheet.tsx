import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { Button } from '#/components/kit/Button';
import { LongList } from '#/components/lists/LongList';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useChatLook } from '../conversation/useChatLook';
import { PickMark } from '../new-message/PickMark';
import { useContactSearch } from '../new-message/useContactSearch';
import { UserRow } from '../new-message/UserRow';
import type { ChatConversation, ChatUser } from '../store/ChatState';
import { describeChatFailure } from '../store/chatFailure';
import { addMembers } from '../store/conversations';
import { useContacts } from '../store/selectors';
import { useFreshContacts } from '../store/useFreshContacts';

interface AddPeopleSheetProps {
  visible: boolean;
  conversation: ChatConversation;
  onClose: () => void;
}

/** Picks people who join a group. */
export function AddPeopleSheet({ visible, conversation: { id, memberIds }, onClose }: AddPeopleSheetProps) {
  const { t } = useLocalization();
  const { ink } = useChatLook();
  const [text, setText] = useState('');
  const [picked, setPicked] = useState<ReadonlySet<string>>(new Set());
  const isNew = useCallback((user: ChatUser) => !user.isBot && !memberIds.includes(user.id), [memberIds]);
  const search = useContactSearch(text, { isShown: visible, isWanted: isNew });
  const contacts = useContacts().filter(isNew);
  useFreshContacts(visible);
  const toggle = (userId: string) => {
    haptics.selection();
    setPicked((now) => {
      const next = new Set(now);
      if (!next.delete(userId)) next.add(userId);
      return next;
    });
  };
  const close = () => {
    setText('');
    setPicked(new Set());
    onClose();
  };
  const add = async () => {
    try {
      const added = addMembers(id, [...picked]);
      close();
      await added;
    } catch (failure) {
      toast.error(t("That didn't work"), describeChatFailure(failure));
    }
  };
  return (
    <BottomSheet visible={visible} onClose={close} title={t('Add people')} keyboardAvoiding>
      <View style={styles.search}>
        <SearchInput value={text} onChangeText={setText} placeholder={t('Search by name')} />
      </View>
      <View style={styles.list}>
        <LongList
          data={search.isSearching ? search.people : contacts}
          keyExtractor={(user) => user.id}
          extraData={picked}
          renderItem={({ item }) => (
            <UserRow
              user={item}
              subtitle={`@${item.username}`}
              selected={picked.has(item.id)}
              onPress={() => toggle(item.id)}
              right={<PickMark isPicked={picked.has(item.id)} accent={ink} />}
            />
          )}
          onEndReached={() => void search.loadMore()}
          keyboardShouldPersistTaps="handled"
        />
      </View>
      <View style={styles.add}>
        <Button size="lg" title={t('Add')} disabled={picked.size === 0} onPress={add} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
  list: { height: 360, flexShrink: 1, minHeight: 0 },
  add: { padding: spacing.lg },
});
