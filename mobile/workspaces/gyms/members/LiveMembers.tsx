import { deskQuery } from '@corvanta/shared/src/gyms/classes/deskRules';
import type { RosterFilter, RosterMember } from '@corvanta/shared/src/gyms/members/MemberFile';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import {
  coachChipNames,
  emptyRosterLine,
  ROSTER_FILTERS,
  rosterMatchedLine,
} from '@corvanta/shared/src/gyms/members/rosterWording';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOCKED_CTA_CLEARANCE } from '#/components/docked/dockedRowMetrics';
import { DockedCta } from '#/components/docked/DockedCta';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { SearchInput } from '#/components/inputs/SearchInput';
import { EmptyState } from '#/components/kit/EmptyState';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { useDuo } from '#/components/two-pane/duoContexts';
import { spacing, tabColumn } from '#/components/type/tokens';
import { useDebounce } from '#/hooks/useDebounce';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceList } from '#/shell/chrome/WorkspaceList';
import { useOrgSchedule } from '../data/useOrgSchedule';
import type { OwnerSectionProps } from '../OwnerSectionProps';
import { PaymentsStrip } from '../payments/PaymentsStrip';
import { AddMemberSheet } from './AddMemberSheet';
import { MemberFileSheet } from './MemberFileSheet';
import { RosterRow, RosterRowSkeleton } from './RosterRow';
import { useDeskCheckIn } from './useDeskCheckIn';
import { useRoster } from './useRoster';

const FILTERS = Object.keys(ROSTER_FILTERS) as RosterFilter[];
const TYPING_MS = 250;

/** Everybody who trains at a gym. */
export function LiveMembers({ org }: OwnerSectionProps) {
  const { t } = useLocalization();
  const { orgId, viewer } = org;
  const { twoColumn } = useDuo();
  const can = (permission: string) => viewerCan(viewer, permission);
  const [typed, setTyped] = useState('');
  const [filter, setFilter] = useState<RosterFilter>('ALL');
  const [coachStaffId, setCoachStaffId] = useState<string | null>(null);
  const search = deskQuery(useDebounce(typed, TYPING_MS));
  const roster = useRoster(orgId, { filter, search, coachStaffId });
  const { change } = roster;
  const desk = useDeskCheckIn(orgId, (memberId, checkedInNow) => change(memberId, { checkedInNow }));
  const hasDesk = can(ORG_PERMISSION.desk);
  const coaches = useOrgSchedule(orgId).schedule?.coaches ?? [];
  const chipNames = coachChipNames(coaches);
  const [opened, setOpened] = useState<Pick<RosterMember, 'memberId' | 'name'> | null>(null);
  const [isAdding, setAdding] = useState(false);

  const isNarrowed = search !== null || coachStaffId !== null;
  const isNew = roster.members?.length === 0 && filter === 'ALL' && !isNarrowed;

  return (
    <>
      <WorkspaceList
        data={roster.members ?? []}
        numColumns={twoColumn ? 2 : 1}
        keyExtractor={({ memberId }) => memberId}
        renderItem={({ item }) => (
          <View style={styles.column}>
            <RosterRow member={item} desk={hasDesk ? desk : null} onOpen={setOpened} />
          </View>
        )}
        ItemSeparatorComponent={RowLine}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <View style={styles.head}>
            {can(ORG_PERMISSION.billingAmounts) && (
              <View style={styles.column}>
                <PaymentsStrip org={org} onPastDue={() => setFilter('PAST_DUE')} onMember={setOpened} />
              </View>
            )}
            <View style={styles.column}>
              <SearchInput
                placeholder={t('Search members')}
                value={typed}
                onChangeText={setTyped}
                onClear={() => setTyped('')}
              />
            </View>
            <ChipScroll>
              {FILTERS.map((key) => (
                <Chip
                  key={key}
                  label={t(ROSTER_FILTERS[key].chip)}
                  active={key === filter}
                  onPress={() => setFilter(key)}
                />
              ))}
              {coaches.length > 1 &&
                coaches.map(({ staffId }) => (
                  <Chip
                    key={staffId}
                    icon="person-outline"
                    label={chipNames.get(staffId) ?? ''}
                    active={staffId === coachStaffId}
                    onPress={() => setCoachStaffId(staffId === coachStaffId ? null : staffId)}
                  />
                ))}
            </ChipScroll>
            {roster.members && roster.members.length > 0 && (
              <Text variant="bodySmall" color="textSecondary" style={styles.column}>
                {t(rosterMatchedLine(roster.total, filter))}
              </Text>
            )}
          </View>
        }
        ListEmptyComponent={
          <View style={styles.column}>
            {roster.hasFailed ? (
              <ErrorState title={t('The members could not be loaded')} onRetry={roster.refresh} />
            ) : roster.members ? (
              <EmptyState
                icon="people-outline"
                title={
                  isNew
                    ? t('Nobody is on the roster yet')
                    : t(emptyRosterLine(filter, isNarrowed, chipNames.get(coachStaffId ?? '')))
                }
                message={isNew ? t('Invite people who use the app, or sign up whoever walks in.') : undefined}
              />
            ) : (
              [0, 1, 2, 3, 4].map((place) => <RosterRowSkeleton key={place} delay={place * 80} />)
            )}
          </View>
        }
        bottomRoom={DOCKED_CTA_CLEARANCE}
        onEndReached={roster.loadMore}
        onRefresh={roster.refresh}
      />
      {can(ORG_PERMISSION.membersEditProfile) && (
        <DockedCta
          docked
          icon="person-add-outline"
          title={t('Add a member')}
          onPress={() => setAdding(true)}
        />
      )}
      <AddMemberSheet org={org} coaches={coaches} visible={isAdding} onClose={() => setAdding(false)} />
      <MemberFileSheet
        org={org}
        coaches={coaches}
        member={opened}
        visible={opened !== null}
        onClose={() => setOpened(null)}
      />
    </>
  );
}

const RowLine = () => (
  <View style={styles.column}>
    <Separator style={styles.line} />
  </View>
);

const styles = StyleSheet.create({
  column: tabColumn,
  head: { gap: spacing.sm, paddingBottom: spacing.sm },
  line: { marginLeft: 52 },
});
