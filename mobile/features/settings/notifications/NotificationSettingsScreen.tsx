import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { formatClockTimeForDisplay } from '@corvanta/shared/src/utils/clockTime';
import { toMondayFirst, toSundayFirst } from '@corvanta/shared/src/utils/weekday';
import { Fragment, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ListItem } from '#/components/kit/ListItem';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { WeekdayPicker } from '#/components/week/WeekdayPicker';
import {
  changeLocalPreferences,
  getLocalPreferences,
  type LocalPreferences,
} from '#/features/notifications/reminders/localPreferences';
import { MEAL_REMINDER_SLOTS, type MealReminderSlot } from '#/features/notifications/reminders/mealReminders';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';
import { useLatest } from '#/hooks/useLatest';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import {
  getNotificationPermissionStatus,
  type NotificationPermissionStatus,
} from '#/lib/notifications/notificationPermission';
import {
  registerDeviceWithAPI,
  registerForPushNotificationsAsync,
} from '#/lib/notifications/pushRegistration';
import { SettingsPage } from '../SettingsPage';
import { DoseReminderSection } from './DoseReminderSection';
import { FromOthersSection } from './FromOthersSection';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { PermissionBanner } from './PermissionBanner';
import { type TimePickerRequest, TimePickerSheet } from './TimePickerSheet';

const MEALS: Record<MealReminderSlot, Phrase> = {
  BREAKFAST: phrase('Breakfast'),
  LUNCH: phrase('Lunch'),
  DINNER: phrase('Dinner'),
};

/** Where the choice of a time begins. */
const USUAL_TIMES: Record<MealReminderSlot, string> = {
  BREAKFAST: '08:00',
  LUNCH: '12:30',
  DINNER: '19:00',
};

/** Whether the app may notify, and when it reminds. */
export function NotificationSettingsScreen() {
  const { t } = useLocalization();
  const { status, isAllowing, allow } = usePermission();
  const loaded = useLoaded(getLocalPreferences);
  return (
    <SettingsPage title={t('Notifications')}>
      {status && <PermissionBanner status={status} isBusy={isAllowing} onAllow={allow} />}
      {loaded.hasFailed && <ErrorState onRetry={loaded.retry} />}
      {loaded.value && <Reminders stored={loaded.value} onNeeded={allow} />}
      <FromOthersSection />
    </SettingsPage>
  );
}

function usePermission() {
  const { t } = useLocalization();
  const [status, setStatus] = useState<NotificationPermissionStatus>();
  const [isAllowing, setAllowing] = useState(false);
  const phase = useSyncExternalStore(onAppPhaseChange, getAppPhase);
  const known = useRef<NotificationPermissionStatus>(undefined);
  useEffect(() => {
    // Many allow notifications in the phone's own settings, and come back.
    if (phase !== 'active') return;
    void getNotificationPermissionStatus().then((answer) => {
      const isNew = known.current !== undefined && known.current !== 'granted' && answer === 'granted';
      known.current = answer;
      setStatus(answer);
      if (isNew) void resyncLocalReminders('preferences');
    });
  }, [phase]);

  const allow = async () => {
    if (isAllowing || status === 'granted') return;
    setAllowing(true);
    try {
      const token = await registerForPushNotificationsAsync();
      const answer = await getNotificationPermissionStatus();
      setStatus(answer);
      if (answer === 'granted') await resyncLocalReminders('preferences');
      if (token) await registerDeviceWithAPI();
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('Messages can’t reach this device yet'), t('Please try again.'));
    } finally {
      setAllowing(false);
    }
  };
  return { status, isAllowing, allow: () => void allow() };
}

interface RemindersProps {
  stored: LocalPreferences;
  /** Something is to remind from now on. */
  onNeeded: () => void;
}

function Reminders({ stored, onNeeded }: RemindersProps) {
  const { t } = useLocalization();
  const [preferences, setPreferences] = useState(stored);
  const [request, setRequest] = useState<TimePickerRequest | null>(null);
  const { remindersEnabled, reminderDays, reminderTime, streakReminderEnabled, mealReminderTimes } =
    preferences;
  const { glp1Reminder, weighInReminderEnabled, weighInReminderDay, weighInReminderTime } = preferences;

  const change = async (changes: Partial<LocalPreferences>) => {
    setPreferences((current) => ({ ...current, ...changes }));
    try {
      await changeLocalPreferences(changes);
      await resyncLocalReminders('preferences');
    } catch (failure) {
      reportUnexpected(failure);
      setPreferences(await getLocalPreferences().catch(() => preferences));
      toast.error(t('The reminders could not be saved'));
    }
  };
  const switchOn = (isOn: boolean, changes: Partial<LocalPreferences>) => {
    if (isOn) onNeeded();
    void change(changes);
  };
  const timeRow = (title: string, time: string, onSave: (time: string) => void) => (
    <ListItem
      title={t('Time')}
      right={t(formatClockTimeForDisplay(time))}
      showChevron
      onPress={() => setRequest({ title, time, onSave })}
    />
  );
  // The field may store its text only after something else was changed.
  const latestDose = useLatest(glp1Reminder);
  const changeDose = (changes: Partial<LocalPreferences['glp1Reminder']>) =>
    switchOn(changes.enabled === true, { glp1Reminder: { ...latestDose.current, ...changes } });
  const changeMeal = (slot: MealReminderSlot, time: string | null) =>
    switchOn(time !== null, { mealReminderTimes: { ...mealReminderTimes, [slot]: time } });
  return (
    <>
      <MenuSection title={t('Training')} margin="mx-0" dividerInset={spacing.lg}>
        <SettingsSwitchRow
          title={t('Remind me to train')}
          value={remindersEnabled}
          onValueChange={(isOn) => switchOn(isOn, { remindersEnabled: isOn })}
        />
        {remindersEnabled && (
          <View style={styles.days}>
            <WeekdayPicker
              selected={reminderDays.map(toMondayFirst)}
              onChange={(days) => void change({ reminderDays: days.map(toSundayFirst) })}
            />
          </View>
        )}
        {remindersEnabled &&
          timeRow(t('Remind me to train'), reminderTime, (time) => void change({ reminderTime: time }))}
        <SettingsSwitchRow
          title={t('Tell me when my streak is at risk')}
          description={t('Once, after 6pm, on the day your streak would break.')}
          value={streakReminderEnabled}
          onValueChange={(isOn) => switchOn(isOn, { streakReminderEnabled: isOn })}
        />
      </MenuSection>
      <MenuSection title={t('Meals')} margin="mx-0" dividerInset={spacing.lg}>
        {MEAL_REMINDER_SLOTS.map((slot) => {
          const time = mealReminderTimes[slot];
          const save = (chosen: string) => changeMeal(slot, chosen);
          return (
            <Fragment key={slot}>
              <SettingsSwitchRow
                title={t(MEALS[slot])}
                value={time !== null}
                onValueChange={(isOn) =>
                  isOn
                    ? setRequest({ title: t(MEALS[slot]), time: USUAL_TIMES[slot], onSave: save })
                    : changeMeal(slot, null)
                }
              />
              {time && timeRow(t(MEALS[slot]), time, save)}
            </Fragment>
          );
        })}
      </MenuSection>
      <MenuSection title={t('Weight')} margin="mx-0" dividerInset={spacing.lg}>
        <SettingsSwitchRow
          title={t('Remind me to weigh in')}
          description={t('Once a week, so that days can’t be mistaken for a trend.')}
          value={weighInReminderEnabled}
          onValueChange={(isOn) => switchOn(isOn, { weighInReminderEnabled: isOn })}
        />
        {weighInReminderEnabled && (
          <View style={styles.days}>
            <WeekdayPicker
              selected={[toMondayFirst(weighInReminderDay)]}
              onChange={(days) => {
                const next = days.map(toSundayFirst).find((day) => day !== weighInReminderDay);
                if (next !== undefined) void change({ weighInReminderDay: next });
              }}
            />
          </View>
        )}
        {weighInReminderEnabled &&
          timeRow(
            t('Remind me to weigh in'),
            weighInReminderTime,
            (time) => void change({ weighInReminderTime: time }),
          )}
      </MenuSection>
      <DoseReminderSection
        value={glp1Reminder}
        onChange={changeDose}
        onPressTime={() =>
          setRequest({
            title: t('Remind me of a GLP-1 dose'),
            time: glp1Reminder.time,
            onSave: (time) => changeDose({ time }),
          })
        }
      />
      <TimePickerSheet request={request} onClose={() => setRequest(null)} />
    </>
  );
}

const styles = StyleSheet.create({
  days: { paddingHorizontal: spacing.md, paddingVertical: spacing.md },
});
