import { PLAN_KIND_ORDER } from '@corvanta/shared/src/coaching/coachingCopy';
import type { CoachingLibraryItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DockedCta } from '#/components/docked/DockedCta';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { SearchInput } from '#/components/inputs/SearchInput';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { spacing, tabColumn } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceList } from '#/shell/chrome/WorkspaceList';
import { useCoachRoster } from '../clients/useCoachRoster';
import { BeginCoaching } from '../data/BeginCoaching';
import { useRefreshCoaching } from '../data/useRefreshCoaching';
import { AssignToClientsSheet } from './AssignToClientsSheet';
import { KindChips } from './KindChips';
import { createLabel, type LibraryKind, libraryEmptyCopy } from './libraryCopy';
import { LibraryItemCard } from './LibraryItemCard';
import { hasWebEditor, useCreatePlan } from './useCreatePlan';
import { useLibrary } from './useLibrary';

const ORDERS: readonly { key: string; label: Phrase }[] = [
  { key: 'updatedAt', label: phrase('Last changed') },
  { key: 'name', label: phrase('Name') },
  { key: 'activeClientCount', label: phrase('Most clients') },
];

type Row = CoachingLibraryItem | { id: string; heading: Phrase };

/** All that a coach can hand to clients. */
export function CoachLibrary() {
  const { session } = useCoachRoster();
  return !session.isLoading && !session.isCoach && !session.error ? <BeginCoaching /> : <Library />;
}

function Library() {
  const { t } = useLocalization();
  const [kind, setKind] = useState<LibraryKind>('all');
  const [search, setSearch] = useState('');
  const [order, setOrder] = useState('updatedAt');
  const [menu, setMenu] = useState<'order' | 'create' | null>(null);
  const [picked, setPicked] = useState<CoachingLibraryItem | null>(null);
  const { items, readyMade, isLoading, error, refresh } = useLibrary(kind, search, order);
  const { active } = useCoachRoster();
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const create = useCreatePlan();
  const isOnWeb = hasWebEditor();
  const empty = libraryEmptyCopy(kind, search, isOnWeb);
  const { action } = empty;
  const rows = useMemo(
    (): Row[] => [
      ...items,
      ...(readyMade.length > 0 ? [{ id: 'ready-made', heading: phrase('Ready-made') }] : []),
      ...readyMade,
    ],
    [items, readyMade],
  );
  return (
    <>
      <WorkspaceList
        data={rows}
        keyExtractor={({ id }) => id}
        getItemType={(row) => ('heading' in row ? 'heading' : 'item')}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <View>
            <View style={[styles.column, styles.search]}>
              <View style={styles.input}>
                <SearchInput
                  placeholder={t('Search your library')}
                  value={search}
                  onChangeText={setSearch}
                  onClear={() => setSearch('')}
                />
              </View>
              <ScreenHeaderButton
                icon="swap-vertical"
                accessibilityLabel={t('Sort')}
                onPress={() => setMenu('order')}
              />
            </View>
            <KindChips kind={kind} onChange={setKind} />
          </View>
        }
        ListEmptyComponent={
          <View style={styles.column}>
            {isLoading ? (
              <View style={styles.skeleton}>
                {[0, 1, 2].map((place) => (
                  <Bone key={place} height={128} borderRadius={16} />
                ))}
              </View>
            ) : error ? (
              <ErrorState title={t('Your library could not be loaded')} onRetry={refresh} />
            ) : (
              <EmptyState
                icon="albums-outline"
                title={t(empty.title)}
                message={empty.body && t(empty.body)}
                {...(action && { actionLabel: t(action.label), onAction: () => create(action.kind) })}
              />
            )}
          </View>
        }
        renderItem={({ item }) => (
          <View style={styles.row}>
            {'heading' in item ? (
              <SectionTitle title={t(item.heading)} />
            ) : (
              <LibraryItemCard item={item} onPress={setPicked} />
            )}
          </View>
        )}
        topRoom={spacing.sm}
        onRefresh={refresh}
      />
      <DockedCta
        docked
        icon="add"
        title={kind === 'all' ? t('Create') : t(createLabel(kind, isOnWeb))}
        onPress={() => (kind === 'all' ? setMenu('create') : create(kind))}
      />
      <SheetMenu
        visible={menu === 'order'}
        onClose={() => setMenu(null)}
        title={t('Sort by')}
        items={ORDERS.map(({ key, label }) => ({
          key,
          title: t(label),
          selected: key === order,
          onPress: () => setOrder(key),
        }))}
      />
      <SheetMenu
        visible={menu === 'create'}
        onClose={() => setMenu(null)}
        title={t('Create')}
        items={PLAN_KIND_ORDER.map((one) => ({
          key: one,
          title: t(createLabel(one, isOnWeb)),
          onPress: () => create(one),
        }))}
      />
      <AssignToClientsSheet
        item={picked}
        clients={active}
        onAssigned={() => void refreshAllCoachingReads()}
        onClose={() => setPicked(null)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  column: tabColumn,
  search: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  input: { flex: 1 },
  row: { ...tabColumn, paddingBottom: spacing.sm },
  skeleton: { gap: spacing.sm },
});
