import { addCreatorSquadItem } from '@corvanta/shared/src/api/client/addCreatorSquadItem.generated';
import { removeCreatorSquadItem } from '@corvanta/shared/src/api/client/removeCreatorSquadItem.generated';
import type { CreatorSquadItem } from '@corvanta/shared/src/people/squads/CreatorSquad';
import {
  buildSquadCandidateRows,
  type SquadCandidate,
} from '@corvanta/shared/src/people/squads/squadCandidates';
import { plain } from '@corvanta/shared/src/text/plain';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { SearchInput } from '#/components/inputs/SearchInput';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetCurrentUserBuddies } from '#/lib/api/hooks/useGetCurrentUserBuddies.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { passIfGone } from '#/lib/client/apiErrors';
import { PersonRow } from '../../follows/PersonRow';
import { usePeopleSearch } from '../../friends/usePeopleSearch';
import { useRefreshSquads } from '../data/squadQueries';

interface SquadAddMembersSheetProps {
  squadId: string;
  members: readonly CreatorSquadItem[];
  visible: boolean;
  onClose: () => void;
}

const FOLLOWED = { pageSize: 100 };

/** Brings friends into a squad. They are told, and can leave at once. */
export function SquadAddMembersSheet({ squadId, members, visible, onClose }: SquadAddMembersSheetProps) {
  const { t } = useLocalization();
  const refresh = useRefreshSquads();
  const ownId = useAuth().authData?.userInfo?.creatorProfileId;
  const { alertProps, showAlert } = useAlertDialog();
  const [text, setText] = useState('');
  const [busyId, setBusyId] = useState<string | null>(null);
  const [addedIds, setAddedIds] = useState<ReadonlySet<string>>(new Set());
  // The next time they are members like all others.
  if (!visible && addedIds.size > 0) setAddedIds(new Set());
  const { people, isSearching } = usePeopleSearch(text);
  const buddies = useGetCurrentUserBuddies(FOLLOWED, { shouldFetch: visible }).data?.data ?? [];
  const wanted = plain(text);
  const rows = buildSquadCandidateRows({
    buddies: buddies.filter(({ displayName, userName }) =>
      plain(`${displayName ?? ''} ${userName ?? ''}`).includes(wanted),
    ),
    searchResults: people,
    memberIds: members.flatMap(({ creatorProfileId }) => creatorProfileId ?? []),
    ...(ownId && { myCreatorProfileId: ownId }),
    followingLabel: t('Following'),
    othersLabel: t('Others'),
  });

  const toggleSquadMember = async ({ creatorProfileId: id, isMember }: SquadCandidate) => {
    const mark = (isAdded: boolean) =>
      setAddedIds((ids) => new Set(isAdded ? [...ids, id] : [...ids].filter((one) => one !== id)));
    setBusyId(id);
    mark(!isMember);
    try {
      await (isMember
        ? removeCreatorSquadItem(squadId, id, { once: {} }).catch(passIfGone)
        : addCreatorSquadItem(squadId, { creatorProfileId: id }));
      await refresh(squadId);
    } catch (failure) {
      mark(isMember);
      const reason = isRecord(failure) && typeof failure.message === 'string' ? failure.message : '';
      showAlert({
        title: isMember ? t('Could not remove') : t('Could not add'),
        description: reason ? t('Please try again.\n\n({reason})', { reason }) : t('Please try again.'),
      });
    } finally {
      setBusyId(null);
    }
  };

  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Add people')} showCloseButton keyboardAvoiding>
      <View style={styles.search}>
        <SearchInput value={text} onChangeText={setText} placeholder={t('Search by name')} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.list} contentContainerStyle={styles.rows}>
        {rows.length === 0 && !isSearching && (
          <EmptyState
            compact
            icon="people-outline"
            title={wanted ? t('Nobody found') : t('Find somebody by name')}
          />
        )}
        {rows.map((row) =>
          row.type === 'section' ? (
            <Text key={row.key} variant="labelSmall" color="textSecondary" style={styles.section}>
              {row.title}
            </Text>
          ) : (
            <PersonRow
              key={row.key}
              name={row.candidate.displayName}
              avatarUrl={row.candidate.avatarUrl}
              subtitle={row.candidate.username ? `@${row.candidate.username}` : undefined}
            >
              {row.candidate.isMember && !addedIds.has(row.candidate.creatorProfileId) ? (
                <Text variant="label" color="textTertiary">
                  {t('Member')}
                </Text>
              ) : (
                <Button
                  variant={row.candidate.isMember ? 'outline' : 'primary'}
                  title={row.candidate.isMember ? t('Added') : t('Add')}
                  disabled={busyId === row.candidate.creatorProfileId}
                  onPress={() => toggleSquadMember(row.candidate)}
                  style={[styles.add, busyId === row.candidate.creatorProfileId && styles.busy]}
                />
              )}
            </PersonRow>
          ),
        )}
      </ScrollView>
      <AlertDialog {...alertProps} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
  list: { minHeight: 320 },
  rows: { paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
  section: { paddingTop: spacing.md },
  add: { minWidth: 92, minHeight: 44 },
  busy: { opacity: 0.6 },
});
