import type { Once } from '@corvanta/shared/src/api/client';
import { cancelCoachingInvitation } from '@corvanta/shared/src/api/client/cancelCoachingInvitation.generated';
import { endCoachingRelationship } from '@corvanta/shared/src/api/client/endCoachingRelationship.generated';
import { resendCoachingInvitation } from '@corvanta/shared/src/api/client/resendCoachingInvitation.generated';
import {
  awaitingReply,
  rosterEmptyCopy,
  type RosterFilter,
  rosterView,
  showAllClientsLabel,
} from '@corvanta/shared/src/coaching/clientRoster';
import { CLIENT_STATUS_ORDER, clientStatus, countByStatus } from '@corvanta/shared/src/coaching/clientStatus';
import type { CoachEmailInvitation, CoachingClient } from '@corvanta/shared/src/coaching/CoachingRecords';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DockedCta } from '#/components/docked/DockedCta';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { SearchInput } from '#/components/inputs/SearchInput';
import { EmptyState } from '#/components/kit/EmptyState';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { toast } from '#/components/toast/toast';
import { spacing, tabColumn } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceList } from '#/shell/chrome/WorkspaceList';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { BeginCoaching } from '../data/BeginCoaching';
import { useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useGetCoachingFeed, useGetCoachingInvitations } from '../data/coachingReads';
import { RetryNotice } from '../data/RetryNotice';
import { useCoachingLiveQuery } from '../data/useCoachingSession';
import { useRefreshCoaching } from '../data/useRefreshCoaching';
import { requestCoachInvite } from '../links/coachInvites';
import { ClientRow, ClientRowSkeleton } from './ClientRow';
import { CoachGettingStarted } from './CoachGettingStarted';
import { InvitedRow } from './InvitedRow';
import { useCoachRoster } from './useCoachRoster';

/** The people whom the signed-in person coaches. Another account begins with nothing of the first one's. */
export const CoachClients = () => <Clients key={useCoachingAccountId() ?? 'signed-out'} />;

type Row =
  | { kind: 'client'; client: CoachingClient }
  | { kind: 'heading'; title: Phrase }
  | { kind: 'invited'; client: CoachingClient }
  | { kind: 'emailed'; invitation: CoachEmailInvitation };

type Waiting = Extract<Row, { kind: 'invited' | 'emailed' }>;

const keyOf = (row: Row) => {
  switch (row.kind) {
    case 'client':
    case 'invited':
      return row.client.id;
    case 'heading':
      return row.title.source;
    case 'emailed':
      return row.invitation.id;
  }
};

function Clients() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const roster = useCoachRoster();
  const { session, active, invited } = roster;
  const query = useCoachingLiveQuery();
  const emailed = useGetCoachingInvitations({ shouldFetch: session.isCoach, query }).data?.data;
  const feed = useGetCoachingFeed({ shouldFetch: session.isCoach, query }).data?.data;
  const logged = useMemo(() => groupBy(feed ?? [], ({ creatorProfileId }) => creatorProfileId), [feed]);
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState<RosterFilter>('all');
  const [asked, setAsked] = useState<Waiting | null>(null);

  const rows = useMemo((): Row[] => {
    const view = rosterView({ search, filter, active, invited, emailed: emailed ?? [], feed });
    const waiting: Waiting[] = [
      ...view.invited.map((client) => ({ kind: 'invited', client }) as const),
      ...view.emailed.map((invitation) => ({ kind: 'emailed', invitation }) as const),
    ];
    return [
      ...view.clients.map((client) => ({ kind: 'client', client }) as const),
      ...(waiting.length > 0 ? [{ kind: 'heading', title: phrase('Invited') } as const] : []),
      ...waiting,
    ];
  }, [active, emailed, feed, filter, invited, search]);

  const openClient = useCallback(
    ({ client }: CoachingClient) =>
      navigation.navigate('CoachClientDetail', { clientId: client.creatorProfileId }),
    [navigation],
  );

  if (!session.isLoading && !session.isCoach && !session.error) return <BeginCoaching />;

  const counts = countByStatus(active);
  const hasPeople = active.length + invited.length + (emailed?.length ?? 0) > 0;
  return (
    <>
      <WorkspaceList
        data={roster.isLoading ? [] : rows}
        keyExtractor={keyOf}
        getItemType={({ kind }) => kind}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <View style={styles.head}>
            {session.isCoach && (
              <View style={styles.column}>
                <CoachGettingStarted onInvite={() => requestCoachInvite({})} />
              </View>
            )}
            {hasPeople && (
              <>
                <View style={styles.column}>
                  <SearchInput
                    placeholder={t('Search your clients')}
                    value={search}
                    onChangeText={setSearch}
                    onClear={() => setSearch('')}
                  />
                </View>
                <ChipScroll>
                  <Chip label={t('All')} active={filter === 'all'} onPress={() => setFilter('all')} />
                  {CLIENT_STATUS_ORDER.filter((key) => counts[key] > 0 || key === filter).map((key) => (
                    <Chip
                      key={key}
                      label={t('{status} {count}', { status: clientStatus(key).label, count: counts[key] })}
                      active={filter === key}
                      onPress={() => setFilter(key)}
                    />
                  ))}
                </ChipScroll>
                {roster.refreshFailed && (
                  <View style={styles.column}>
                    <RetryNotice onRetry={roster.refresh} />
                  </View>
                )}
              </>
            )}
          </View>
        }
        ListEmptyComponent={
          <View style={styles.column}>
            {roster.isLoading ? (
              <View style={styles.skeleton}>
                {[0, 1, 2, 3].map((place) => (
                  <ClientRowSkeleton key={place} />
                ))}
              </View>
            ) : roster.error || session.error ? (
              <ErrorState
                title={t('Your clients could not be loaded')}
                onRetry={() => Promise.all([session.refresh(), roster.refresh()])}
              />
            ) : (
              <RosterEmpty
                filter={filter}
                search={search}
                activeCount={active.length}
                onClearSearch={() => setSearch('')}
                onShowAll={() => setFilter('all')}
              />
            )}
          </View>
        }
        renderItem={({ item }) => (
          <View style={styles.row}>
            <RosterRow
              row={item}
              logged={item.kind === 'client' ? logged.get(item.client.client.creatorProfileId) : undefined}
              onOpen={openClient}
              onAsk={setAsked}
            />
          </View>
        )}
        topRoom={spacing.sm}
        onRefresh={roster.refresh}
      />
      <DockedCta
        docked
        icon="person-add-outline"
        title={t('Invite a client')}
        onPress={() => requestCoachInvite({})}
      />
      <InvitationMenu asked={asked} onClose={() => setAsked(null)} />
    </>
  );
}

interface RosterRowProps {
  row: Row;
  logged: Parameters<typeof awaitingReply>[0] | undefined;
  onOpen: (client: CoachingClient) => void;
  onAsk: (waiting: Waiting) => void;
}

function RosterRow({ row, logged = [], onOpen, onAsk }: RosterRowProps) {
  const { t } = useLocalization();
  switch (row.kind) {
    case 'heading':
      return <SectionTitle title={t(row.title)} />;
    case 'client':
      return (
        <ClientRow
          client={row.client}
          latest={logged[0]}
          waiting={awaitingReply(logged).length}
          onPress={onOpen}
        />
      );
    case 'invited': {
      const { displayName, photoUrl } = row.client.client;
      return (
        <InvitedRow
          name={displayName}
          photoUrl={photoUrl}
          line={t('Hasn’t answered yet')}
          onMore={() => onAsk(row)}
        />
      );
    }
    case 'emailed': {
      const { email, status } = row.invitation;
      return (
        <InvitedRow
          name={email}
          line={status === 'DECLINED' ? t('Said no') : t('Invited by email')}
          onMore={() => onAsk(row)}
        />
      );
    }
  }
}

interface RosterEmptyProps {
  filter: RosterFilter;
  search: string;
  activeCount: number;
  onClearSearch: () => void;
  onShowAll: () => void;
}

function RosterEmpty({ filter, search, activeCount, onClearSearch, onShowAll }: RosterEmptyProps) {
  const { t } = useLocalization();
  const { title, body } = rosterEmptyCopy(filter, search);
  const isSearching = search.trim() !== '';
  const action = isSearching
    ? { actionLabel: t('Clear search'), onAction: onClearSearch }
    : filter !== 'all' && { actionLabel: t(showAllClientsLabel(activeCount)), onAction: onShowAll };
  return (
    <EmptyState
      icon={isSearching ? 'search-outline' : 'people-outline'}
      title={t(title)}
      message={t(body)}
      {...action}
    />
  );
}

/** What can be done about somebody who hasn't answered. */
function InvitationMenu({ asked, onClose }: { asked: Waiting | null; onClose: () => void }) {
  const { t } = useLocalization();
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const { guard } = useSubmitGuard();
  const run = (work: (once: Once) => Promise<unknown>, done: string) =>
    guard(
      async (once) => {
        try {
          await work(once);
          toast.success(done);
          await refreshAllCoachingReads();
        } catch (failure) {
          toast.error(coachingErrorMessage(failure, t('That didn’t work. Try again.')));
        }
      },
      [asked, done],
    );
  return (
    <SheetMenu
      visible={asked !== null}
      onClose={onClose}
      title={asked?.kind === 'emailed' ? asked.invitation.email : asked?.client.client.displayName}
      items={[
        asked?.kind === 'emailed' && {
          icon: 'mail-outline',
          title: t('Send again'),
          onPress: () =>
            run((once) => resendCoachingInvitation(asked.invitation.id, { once }), t('Invitation sent')),
        },
        asked && {
          icon: 'close-circle-outline',
          title: t('Withdraw the invitation'),
          destructive: true,
          onPress: () =>
            run(
              (once) =>
                asked.kind === 'emailed'
                  ? cancelCoachingInvitation(asked.invitation.id, { once })
                  : endCoachingRelationship(asked.client.id),
              t('Invitation withdrawn'),
            ),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  head: { paddingBottom: spacing.sm },
  column: tabColumn,
  row: { ...tabColumn, paddingBottom: spacing.sm },
  skeleton: { gap: spacing.sm },
});
