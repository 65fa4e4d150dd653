import type { ScheduleSlot } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { daySlots, nextSlotOf, slotKeyOf, weekDays } from '@corvanta/shared/src/gyms/classes/weekSlots';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOCKED_CTA_CLEARANCE } from '#/components/docked/dockedRowMetrics';
import { DockedCta } from '#/components/docked/DockedCta';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useOrgSchedule } from '../data/useOrgSchedule';
import type { OwnerSectionProps } from '../OwnerSectionProps';
import { BookingRulesSheet } from './BookingRulesSheet';
import { BookSlotSheet } from './BookSlotSheet';
import { ClassSessionSheet } from './ClassSessionSheet';
import { CopyWeekRow } from './CopyWeekRow';
import { SlotCard } from './SlotCard';
import { SlotEditorSheet } from './SlotEditorSheet';
import { useTodayRequests } from './todayRequests';
import { WeekBar } from './WeekBar';
import { weekdayOf } from '@corvanta/shared/src/utils/weekday';

type Sheet =
  | { kind: 'book' | 'edit' | 'date'; slot: ScheduleSlot }
  | { kind: 'add' }
  | { kind: 'rules' }
  | null;

/** A gym's timetable, a day at a time, with who comes. */
export function LiveClasses({ org }: OwnerSectionProps) {
  const { t } = useLocalization();
  const [weekOffset, setWeekOffset] = useState(0);
  const { schedule, hasFailed, refresh } = useOrgSchedule(org.orgId, weekOffset);
  const [chosenDay, setChosenDay] = useState<string | null>(null);
  const [openKey, setOpenKey] = useState<string | null>();
  const [sheet, setSheet] = useState<Sheet>(null);
  const can = (permission: string) => viewerCan(org.viewer, permission);
  const canEdit = can(ORG_PERMISSION.timetableEdit);
  const close = () => setSheet(null);
  useTodayRequests(
    useCallback((today) => {
      setWeekOffset(0);
      setChosenDay(null);
      setOpenKey(today.openKey);
    }, []),
  );

  if (!schedule) {
    return (
      <WorkspaceScroll contentStyle={styles.page}>
        {hasFailed ? (
          <ErrorState title={t('The timetable could not be loaded')} onRetry={() => void refresh()} />
        ) : (
          [64, 96, 96, 96].map((height, place) => (
            <Bone key={place} height={height} borderRadius={16} delay={place * 80} />
          ))
        )}
      </WorkspaceScroll>
    );
  }
  const days = weekDays(schedule.today, weekOffset);
  const day =
    chosenDay && days.includes(chosenDay)
      ? chosenDay
      : weekOffset === 0
        ? schedule.today
        : (days[0] ?? schedule.today);
  const slots = daySlots(schedule, day);
  // Whoever comes to teach the next class finds it open.
  const shownKey =
    openKey === undefined && day === schedule.today ? nextSlotOf(slots, schedule.minute) : openKey;

  return (
    <>
      <WorkspaceScroll contentStyle={styles.page}>
        <WeekBar
          schedule={schedule}
          weekOffset={weekOffset}
          days={days}
          day={day}
          onWeek={(offset) => {
            // The same weekday: most who look ahead look for their class.
            setChosenDay(addDaysYmd(day, 7 * (offset - weekOffset)));
            setWeekOffset(offset);
            setOpenKey(null);
          }}
          onDay={(next) => {
            setChosenDay(next);
            setOpenKey(next === schedule.today ? undefined : null);
          }}
        />
        {slots.length === 0 && (
          <EmptyState
            icon="calendar-outline"
            title={t('No classes on this day')}
            message={canEdit ? t('What you add here, members can book.') : undefined}
          />
        )}
        {slots.map((slot) => {
          const key = slotKeyOf(slot);
          return (
            <SlotCard
              key={key}
              org={org}
              schedule={schedule}
              slot={slot}
              isOpen={key === shownKey}
              onToggle={() => setOpenKey(key === shownKey ? null : key)}
              onBook={() => setSheet({ kind: 'book', slot })}
              onEdit={() => setSheet({ kind: 'edit', slot })}
              onDate={() => setSheet({ kind: 'date', slot })}
            />
          );
        })}
        {canEdit && !schedule.isDated && weekOffset === 0 && (
          <CopyWeekRow org={org} thisWeek={schedule.slots} onCopied={() => setWeekOffset(1)} />
        )}
        {can(ORG_PERMISSION.bookingRulesEdit) && (
          <View style={styles.rules}>
            <MenuSection margin="mx-0" marginBottom="mb-0">
              <ListItem
                icon="options-outline"
                title={t('Booking rules')}
                subtitle={t('When members can book and cancel, and what it costs.')}
                showChevron
                onPress={() => setSheet({ kind: 'rules' })}
              />
            </MenuSection>
          </View>
        )}
        {canEdit && <View style={styles.underButton} />}
      </WorkspaceScroll>
      {canEdit && (
        <DockedCta docked icon="add" title={t('Add a class')} onPress={() => setSheet({ kind: 'add' })} />
      )}
      <SlotEditorSheet
        org={org}
        schedule={schedule}
        slot={sheet?.kind === 'edit' ? sheet.slot : null}
        day={weekdayOf(day)}
        weekOffset={weekOffset}
        visible={sheet?.kind === 'edit' || sheet?.kind === 'add'}
        onClose={close}
      />
      <BookSlotSheet
        org={org}
        slot={sheet?.kind === 'book' ? sheet.slot : null}
        isDated={schedule.isDated}
        onClose={close}
      />
      <ClassSessionSheet
        org={org}
        coaches={schedule.coaches}
        slot={sheet?.kind === 'date' ? sheet.slot : null}
        onClose={close}
      />
      <BookingRulesSheet org={org} rules={schedule.rules} visible={sheet?.kind === 'rules'} onClose={close} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.md },
  rules: { marginTop: spacing.md },
  underButton: { height: DOCKED_CTA_CLEARANCE },
});
