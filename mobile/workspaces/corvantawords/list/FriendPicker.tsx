/*
 * Lets a person choose opponents from their contacts or by a name search, leaving out bots. The
 * typed text is local state, but the chosen ids belong to the parent, which receives a whole new
 * list through onChange on every press. The shown list joins chosen contacts with whatever the
 * search or the contact list offers.
 */
import { MOST_PLAYERS } from '@corvanta/shared/src/games/words/WordGame';
import { useState } from 'react';
import { View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { EmptyState } from '#/components/kit/EmptyState';
import { PickMark } from '#/features/chat/new-message/PickMark';
import { useContactSearch } from '#/features/chat/new-message/useContactSearch';
import { UserRow } from '#/features/chat/new-message/UserRow';
import type { ChatUser } from '#/features/chat/store/ChatState';
import { useContacts } from '#/features/chat/store/selectors';
import { useFreshContacts } from '#/features/chat/store/useFreshContacts';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

const { accent } = getWorkspaceMeta('corvantawords');
/** More are found by their names. */
const MOST_SHOWN = 12;

/**
 * Applied both to the search and to the plain contact list, so bots appear in neither.
 */
const isPerson = ({ isBot }: ChatUser) => !isBot;

interface FriendPickerProps {
  picked: readonly string[];
  onChange: (userIds: readonly string[]) => void;
}

export function FriendPicker({ picked, onChange }: FriendPickerProps) {
  const { t } = useLocalization();
  const [text, setText] = useState('');
  const contacts = useContacts();
  const search = useContactSearch(text, { isWanted: isPerson });
  useFreshContacts();
  // One seat is kept for the person who is choosing: in a game for at most 4, three can be picked.
  const isFull = picked.length >= MOST_PLAYERS - 1;
  // Without a search under way, the contacts themselves are the offer.
  const found = search.isSearching ? search.people : contacts.filter(isPerson);
  // Whoever is chosen stays in sight.
  const chosen = contacts.filter(({ id }) => picked.includes(id));
  // Chosen contacts come first and are dropped from the rest, so nobody is listed twice. Two
  // chosen and 30 others give those two and the first 10 of the others.
  const shown = [...chosen, ...found.filter(({ id }) => !picked.includes(id))].slice(0, MOST_SHOWN);
  return (
    <View>
      <SearchInput value={text} onChangeText={setText} placeholder={t('Search by name')} />
      {shown.length === 0 && !search.isLoading && (
        <EmptyState compact icon="people-outline" title={t('Find somebody by name')} />
      )}
      {shown.map((user) => {
        // A picked row can be pressed even when the limit is reached, or nobody could be swapped.
        // Rows not yet picked then lose their onPress.
        const isPicked = picked.includes(user.id);
        return (
          <UserRow
            key={user.id}
            user={user}
            subtitle={user.username && `@${user.username}`}
            selected={isPicked}
            onPress={
              isPicked || !isFull
                ? () => onChange(isPicked ? picked.filter((id) => id !== user.id) : [...picked, user.id])
                : undefined
            }
            right={<PickMark isPicked={isPicked} accent={accent} />}
          />
        );
      })}
    </View>
  );
}
