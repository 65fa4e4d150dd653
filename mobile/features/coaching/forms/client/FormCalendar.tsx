import { cancelCoachingClientForm } from '@corvanta/shared/src/api/client/cancelCoachingClientForm.generated';
import { rescheduleCoachingClientForm } from '@corvanta/shared/src/api/client/rescheduleCoachingClientForm.generated';
import type { CoachingFormScheduleItem } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Card } from '#/components/kit/Card';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { CalendarDatePicker } from '#/components/week/CalendarDatePicker';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { RetryNotice } from '../../data/RetryNotice';
import { FormRowAction } from '../FormControls';
import { coachingFormHeaders, useCoachFormSchedule, useRefreshCoachingForms } from '../formReads';
import { formatFormDate, formScheduleDates, formScheduleMonday, formScheduleStatus } from '../formWording';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface FormCalendarProps {
  accountId: string;
  clientId: string;
  /** The client's. */
  today: string;
}

const DAYS_SHOWN = 14;

/** What a client is asked on which day: two weeks, of which one day is open. */
export function FormCalendar({ accountId, clientId, today }: FormCalendarProps) {
  const { t, language } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const [first, setFirst] = useState(() => formScheduleMonday(today));
  const [selected, setSelected] = useState(today);
  const dates = formScheduleDates(first, DAYS_SHOWN);
  const schedule = useCoachFormSchedule(accountId, clientId, first, addDaysYmd(first, DAYS_SHOWN - 1));
  const items = schedule.data?.data ?? [];
  const move = (days: number) => {
    const next = addDaysYmd(first, days);
    setFirst(next);
    setSelected(next === formScheduleMonday(today) ? today : next);
  };
  const due = items.filter(({ dueDate }) => dueDate === selected);
  return (
    <View style={styles.calendar}>
      <View style={styles.head}>
        <IconHitboxButton accessibilityLabel={t('Two weeks earlier')} onPress={() => move(-DAYS_SHOWN)}>
          <Icon name="chevron-back" size={20} color="textSecondary" />
        </IconHitboxButton>
        <Text variant="label">
          {[dates[0], dates.at(-1)]
            .map((day = first) => calendarDayText(day, language, { day: 'numeric', month: 'short' }))
            .join(' – ')}
        </Text>
        <IconHitboxButton accessibilityLabel={t('Two weeks later')} onPress={() => move(DAYS_SHOWN)}>
          <Icon name="chevron-forward" size={20} color="textSecondary" />
        </IconHitboxButton>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.days}>
        {dates.map((day) => {
          const count = items.filter(({ dueDate }) => dueDate === day).length;
          const isSelected = day === selected;
          const forms = count === 1 ? t('1 form') : t('{count} forms', { count });
          return (
            <PressableOpacity
              key={day}
              accessibilityRole="button"
              accessibilityLabel={t('{day}, {forms}', { day: formatFormDate(day, language), forms })}
              accessibilityState={{ selected: isSelected }}
              haptic="selection"
              onPress={() => setSelected(day)}
              style={[
                styles.day,
                {
                  borderRadius: themeShape.radii.md,
                  borderColor: isSelected ? colors.text : colors.border,
                },
              ]}
            >
              <Text variant="caption" color="textSecondary">
                {calendarDayText(day, language, { weekday: 'short' })}
              </Text>
              <Text variant={isSelected ? 'h4' : 'bodyLarge'}>{Number(day.slice(-2))}</Text>
              <Text variant="caption" color="textSecondary">
                {count > 0 ? forms : ' '}
              </Text>
            </PressableOpacity>
          );
        })}
      </ScrollView>
      {schedule.error && !schedule.data && (
        <RetryNotice message={t('The calendar could not be loaded')} onRetry={() => schedule.mutate()} />
      )}
      {due.map((item) => (
        <DueForm key={item.assignmentId} {...{ accountId, clientId, today, item }} />
      ))}
      {schedule.data && due.length === 0 && (
        <Text variant="bodySmall" color="textTertiary" align="center">
          {t('Nothing asked on this day')}
        </Text>
      )}
    </View>
  );
}

function DueForm({
  accountId,
  clientId,
  today,
  item,
}: FormCalendarProps & { item: CoachingFormScheduleItem }) {
  const { t } = useLocalization();
  const refresh = useRefreshCoachingForms(accountId);
  const { guard, isBusy } = useSubmitGuard();
  const [isMoving, setMoving] = useState(false);
  const [isCancelling, setCancelling] = useState(false);
  const { assignmentId, name, dueDate, version, status } = item;
  const run = (change: (headers: Record<string, string>) => Promise<unknown>, done: string) =>
    guard(async () => {
      try {
        await change(coachingFormHeaders(accountId));
        haptics.success();
        toast.success(done);
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('That didn’t work. Try again.')));
      }
      // After a refusal, too: it has changed somewhere else.
      await refresh().catch(reportUnexpected);
    });
  const reschedule = (day: string) => {
    setMoving(false);
    if (day === dueDate) return;
    void run(
      (headers) =>
        rescheduleCoachingClientForm(
          clientId,
          assignmentId,
          { dueDate: day, expectedVersion: version },
          headers,
        ),
      t('{name} has a new day', { name }),
    );
  };
  const cancel = () => {
    setCancelling(false);
    void run(
      (headers) => cancelCoachingClientForm(clientId, assignmentId, { expectedVersion: version }, headers),
      t('{name} is taken back', { name }),
    );
  };
  return (
    <Card padding="p-3" hasButtons style={styles.due}>
      <Text variant="label">{name}</Text>
      <Text variant="bodySmall" color="textSecondary">
        {t(formScheduleStatus(item, today))}
      </Text>
      {status === 'PENDING' && (
        <View style={styles.actions}>
          <FormRowAction
            label={t('Another day')}
            accessibilityLabel={t('Another day for {name}', { name })}
            disabled={isBusy}
            onPress={() => setMoving(true)}
          />
          <FormRowAction
            label={t('Take back')}
            accessibilityLabel={t('Take back {name}', { name })}
            disabled={isBusy}
            onPress={() => setCancelling(true)}
          />
        </View>
      )}
      <BottomSheet
        visible={isMoving}
        onClose={() => setMoving(false)}
        title={t('Another day')}
        showCloseButton
      >
        <View style={styles.picker}>
          <CalendarDatePicker value={dueDate} minDate={today} onChange={reschedule} />
        </View>
      </BottomSheet>
      <ConfirmDialog
        open={isCancelling}
        title={t('Take back {name}?', { name })}
        description={t('It can’t be answered any more. What was saved until now stays readable.')}
        confirmText={t('Take back')}
        destructive
        onConfirm={cancel}
        onClose={() => setCancelling(false)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  calendar: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  days: { gap: spacing.sm },
  day: { width: 64, borderWidth: 1, paddingVertical: spacing.sm, alignItems: 'center' },
  due: { gap: 2 },
  actions: { flexDirection: 'row', gap: spacing.lg },
  picker: { padding: spacing.lg, paddingBottom: spacing.xl },
});
