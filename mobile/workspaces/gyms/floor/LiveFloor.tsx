import type { ScheduleSlot } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import type { RosterMember } from '@corvanta/shared/src/gyms/members/MemberFile';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { Section } from '#/components/rows/Section';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { daySlots, slotKeyOf } from '@corvanta/shared/src/gyms/classes/weekSlots';
import { requestToday } from '../classes/todayRequests';
import { useOrgSchedule } from '../data/useOrgSchedule';
import { MemberFileSheet } from '../members/MemberFileSheet';
import type { OwnerSectionProps } from '../OwnerSectionProps';
import { OwnSeat } from '../team/OwnSeat';
import { DaySlots } from './DaySlots';
import { FloorDesk } from './FloorDesk';
import { SetupCard } from './SetupCard';

/** What happens at a gym now: who comes in, and which classes there are today. */
export function LiveFloor(props: OwnerSectionProps) {
  const { org, onOpenSection } = props;
  const { t } = useLocalization();
  const { schedule, hasFailed, refresh } = useOrgSchedule(org.orgId);
  const [opened, setOpened] = useState<RosterMember | null>(null);
  const can = (permission: string) => viewerCan(org.viewer, permission);
  const today = schedule && daySlots(schedule, schedule.today);
  const openClasses = (slot?: ScheduleSlot) => {
    requestToday(slot ? { openKey: slotKeyOf(slot) } : {});
    onOpenSection('classes');
  };

  const classes = (
    <Section
      title={t('Classes today')}
      action={today && today.length > 0 ? t('Timetable') : undefined}
      onAction={() => openClasses()}
    >
      {today && today.length > 0 ? (
        <Card padding="px-4 py-1">
          <DaySlots slots={today} onPress={openClasses} />
        </Card>
      ) : hasFailed ? (
        <ErrorState title={t('The classes could not be loaded')} onRetry={() => void refresh()} />
      ) : today ? (
        <Card>
          <EmptyState
            compact
            icon="calendar-outline"
            title={t('No classes today')}
            actionLabel={t('Open the timetable')}
            onAction={() => openClasses()}
          />
        </Card>
      ) : (
        <Bone height={120} borderRadius={16} />
      )}
    </Section>
  );
  return (
    <>
      <WorkspaceScroll contentStyle={styles.page} beside={classes}>
        {can(ORG_PERMISSION.settingsEdit) && <SetupCard {...props} />}
        {can(ORG_PERMISSION.desk) && <FloorDesk org={org} onOpen={setOpened} />}
        {!can(ORG_PERMISSION.staffView) && <OwnSeat org={org} />}
      </WorkspaceScroll>
      <MemberFileSheet
        org={org}
        coaches={schedule?.coaches ?? []}
        member={opened}
        visible={opened !== null}
        onClose={() => setOpened(null)}
      />
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.xl } });
