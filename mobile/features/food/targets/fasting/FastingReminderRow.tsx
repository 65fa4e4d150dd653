import { useState } from 'react';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { toast } from '#/components/toast/toast';
import { chooseFastingReminder } from '#/features/notifications/reminders/chooseFastingReminder';
import type { FastingReminder } from '#/features/notifications/reminders/fastingReminders';
import { getLocalPreferences } from '#/features/notifications/reminders/localPreferences';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Whether the phone tells when the eating window opens and closes. */
export function FastingReminderRow() {
  const { t } = useLocalization();
  const { value: preferences } = useLoaded(getLocalPreferences);
  const [chosen, setChosen] = useState<FastingReminder>();
  const reminder = chosen ?? preferences?.fastingReminder;
  const choose = async (next: FastingReminder) => {
    setChosen(next);
    try {
      if (await chooseFastingReminder(next)) return;
      toast.info(t('Notifications are off'), t('You can allow them in the settings of your phone.'));
    } catch (failure) {
      reportUnexpected(failure);
      setChosen(reminder);
      toast.error(t('The reminders could not be saved'));
    }
  };
  return (
    <SettingsSwitchRow
      title={t('Remind me')}
      description={t('When you can eat, and when your fast begins.')}
      value={reminder !== undefined && reminder !== 'none'}
      disabled={reminder === undefined}
      onValueChange={(isOn) => void choose(isOn ? 'both' : 'none')}
    />
  );
}
