import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import {
  type ContactMatch,
  describeSuggestionReason,
  type FriendSuggestion,
} from '@corvanta/shared/src/people/friendSuggestions';
import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SearchInput } from '#/components/inputs/SearchInput';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useGetCreatorProfiles } from '#/lib/api/hooks/useGetCreatorProfiles.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { FollowButton } from '../follows/FollowButton';
import { onFollowSettled } from '../follows/followStates';
import { PersonRow } from '../follows/PersonRow';
import { ProfileRow } from '../follows/ProfileRow';
import { ContactsCard } from './ContactsCard';
import { dismissedPeople, invalidateFriendSuggestions } from './friendSuggestions';
import { InviteSheet } from './InviteSheet';
import { PeopleSkeleton } from './PeopleSkeleton';
import type { InviteContact } from './syncAndMatchContacts';
import { useContactSync } from './useContactSync';
import { useFriendSuggestions } from './useFriendSuggestions';
import { usePeopleSearch } from './usePeopleSearch';

type FindFriendsListItem =
  | { kind: 'section'; key: string; title: string; subtitle?: string }
  | { kind: 'empty-matches'; key: string }
  | { kind: 'match'; key: string; match: ContactMatch; contactName: string | undefined }
  | { kind: 'suggestion'; key: string; suggestion: FriendSuggestion }
  | { kind: 'person'; key: string; person: PublicProfile }
  | { kind: 'invite'; key: string; contact: InviteContact };

/** Finds people by name, in the address book and among friends of friends, and invites the others. */
export function FindFriendsScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const ownId = useAuth().authData?.userInfo?.creatorProfileId ?? null;
  const { alertProps, showAlert } = useAlertDialog();
  const params = useRootRouteParams<'FindFriends'>();
  const [text, setText] = useState('');
  const search = usePeopleSearch(text);
  const sync = useContactSync(showAlert);
  const { suggestions, dismissSuggestion } = useFriendSuggestions({
    enabled: true,
    ownCreatorProfileId: ownId,
  });
  const everybody = useGetCreatorProfiles({ pageSize: 30 }).data?.data ?? [];
  const [invited, setInvited] = useState<InviteContact | null>(null);
  const [isInviting, setIsInviting] = useState(false);
  // Who has been followed leaves the suggestions of other pages; here they stay, so that nothing jumps away.
  const dismissed = useExternalStore(dismissedPeople);
  const kept = useKeptSuggestions(suggestions).filter(
    ({ match }) => !dismissed.includes(match.creatorProfileId),
  );
  useEffect(() => onFollowSettled(invalidateFriendSuggestions), []);

  const open = (creatorProfileId: string) => () =>
    navigation.navigate('CreatorProfile', { creatorProfileId });
  const invite = (contact: InviteContact | null) => {
    setInvited(contact);
    setIsInviting(true);
  };

  const isSearch = text.trim() !== '';
  // Nobody stands twice.
  const fromContacts = new Set(sync.matches.map(({ creatorProfileId }) => creatorProfileId));
  const shown = kept.filter(({ match }) => !fromContacts.has(match.creatorProfileId));
  const known = new Set([
    ownId,
    ...dismissed,
    ...fromContacts,
    ...shown.map(({ match }) => match.creatorProfileId),
  ]);
  const strangers = everybody.filter(
    ({ creatorProfileId, isFollowing }) => !isFollowing && !known.has(creatorProfileId),
  );
  const toPerson = (person: PublicProfile): FindFriendsListItem => ({
    kind: 'person',
    key: person.creatorProfileId,
    person,
  });
  const toContactRows = (): FindFriendsListItem[] => [
    { kind: 'section', key: 'contacts', title: t('In your contacts') },
    ...(sync.matches.length === 0 ? [{ kind: 'empty-matches' as const, key: 'none' }] : []),
    ...sync.matches.map((match) => ({
      kind: 'match' as const,
      key: match.creatorProfileId,
      match,
      contactName: match.matchedHashes.map((hash) => sync.nameByHash.get(hash)).find(Boolean),
    })),
  ];
  const rows: FindFriendsListItem[] = isSearch
    ? search.people.filter(({ creatorProfileId }) => creatorProfileId !== ownId).map(toPerson)
    : [
        ...(sync.status === 'results' ? toContactRows() : []),
        ...(shown.length > 0
          ? [
              {
                kind: 'section' as const,
                key: 'suggested',
                title: t('People you may know'),
                subtitle: t('Friends of friends and contacts already on Corvanta'),
              },
            ]
          : []),
        ...shown.map((suggestion) => ({
          kind: 'suggestion' as const,
          key: suggestion.match.creatorProfileId,
          suggestion,
        })),
        ...(sync.invitable.length > 0
          ? [{ kind: 'section' as const, key: 'invitable', title: t('Invite your contacts') }]
          : []),
        ...sync.invitable.map((contact) => ({ kind: 'invite' as const, key: contact.id, contact })),
        ...(strangers.length > 0
          ? [{ kind: 'section' as const, key: 'everybody', title: t('Training on Corvanta') }]
          : []),
        ...strangers.map(toPerson),
      ];

  const draw = (item: FindFriendsListItem) => {
    switch (item.kind) {
      case 'section':
        return <SectionTitle title={item.title} detail={item.subtitle} />;
      case 'empty-matches':
        return (
          <Text color="textSecondary">
            {t('None of your contacts are on Corvanta yet: be the one who starts the crew.')}
          </Text>
        );
      case 'match': {
        const { match, contactName } = item;
        const handle = match.username ? `@${match.username}` : undefined;
        return (
          <PersonRow
            name={match.displayName}
            avatarUrl={match.avatarUrl}
            isVerified={match.isVerified}
            subtitle={contactName ? t('In your contacts as {name}', { name: contactName }) : handle}
            onPress={open(match.creatorProfileId)}
          >
            <FollowButton
              person={{ creatorProfileId: match.creatorProfileId, isFollowing: match.isFollowed }}
              name={match.displayName}
            />
          </PersonRow>
        );
      }
      case 'suggestion': {
        const { match, followsYou } = item.suggestion;
        const reason = describeSuggestionReason(item.suggestion);
        return (
          <PersonRow
            name={match.displayName}
            avatarUrl={match.avatarUrl}
            isVerified={match.isVerified}
            subtitle={reason ? t(reason) : undefined}
            onPress={open(match.creatorProfileId)}
          >
            <FollowButton
              person={{ creatorProfileId: match.creatorProfileId, followsYou }}
              name={match.displayName}
            />
            <IconHitboxButton
              accessibilityLabel={t("Don't suggest {name}", { name: match.displayName })}
              onPress={() => dismissSuggestion(match.creatorProfileId)}
            >
              <Icon name="close" size={18} color="textTertiary" />
            </IconHitboxButton>
          </PersonRow>
        );
      }
      case 'person':
        return <ProfileRow person={item.person} />;
      case 'invite':
        return (
          <PersonRow name={item.contact.name}>
            <PressableOpacity
              accessibilityLabel={t('Invite {name}', { name: item.contact.name })}
              haptic="selection"
              onPress={() => invite(item.contact)}
              style={styles.invite}
            >
              <Text variant="label" color="primaryText">
                {t('Invite')}
              </Text>
            </PressableOpacity>
          </PersonRow>
        );
    }
  };

  const nothing = search.hasFailed ? (
    <ErrorState title={t('People could not be searched')} onRetry={search.retry} />
  ) : search.isSearching || !isSearch ? (
    <PeopleSkeleton />
  ) : (
    <EmptyState
      compact
      icon="search-outline"
      title={t('Nobody is called that')}
      message={t('Invite them, and train together.')}
      actionLabel={t('Invite friends')}
      onAction={() => invite(null)}
    />
  );

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader
        title={t('Find friends')}
        right={
          <IconHitboxButton
            accessibilityLabel={t('Invite friends')}
            onPress={() => invite(null)}
            style={styles.button}
          >
            <Icon name="person-add-outline" />
          </IconHitboxButton>
        }
      />
      <View style={styles.search}>
        <SearchInput
          value={text}
          onChangeText={setText}
          placeholder={t('Name or @handle')}
          autoFocus={params?.isSearching === true}
        />
      </View>
      <LongList
        data={rows}
        keyExtractor={({ kind, key }) => `${kind}:${key}`}
        getItemType={({ kind }) => kind}
        renderItem={({ item }) => <View style={styles.row}>{draw(item)}</View>}
        ListHeaderComponent={
          isSearch ? null : (
            <View style={styles.head}>
              <ContactsCard status={sync.status} onStart={sync.start} onInvite={() => invite(null)} />
            </View>
          )
        }
        ListEmptyComponent={<View style={styles.row}>{nothing}</View>}
        contentContainerStyle={{ paddingBottom: bottom + spacing['2xl'] }}
        keyboardShouldPersistTaps="handled"
      />
      <InviteSheet contact={invited} visible={isInviting} onClose={() => setIsInviting(false)} />
      <AlertDialog {...alertProps} />
    </View>
  );
}

/** Keeps people in their places while the page is open, also once they have been followed. */
function useKeptSuggestions(suggestions: readonly FriendSuggestion[]): readonly FriendSuggestion[] {
  const [kept, setKept] = useState(suggestions);
  const hasNew = suggestions.some(
    ({ match }) => !kept.some((one) => one.match.creatorProfileId === match.creatorProfileId),
  );
  if (hasNew) setKept(suggestions);
  return hasNew ? suggestions : kept;
}

const column: ViewStyle = { ...pageColumn, alignSelf: 'center' };
const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { ...column, paddingBottom: spacing.md },
  head: { ...column, paddingBottom: spacing.lg },
  row: column,
  button: { width: 44, height: 44 },
  invite: { minHeight: 44, minWidth: 64, alignItems: 'center', justifyContent: 'center' },
});
