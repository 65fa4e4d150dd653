import { updateNotificationPreferences } from '@corvanta/shared/src/api/client/updateNotificationPreferences.generated';
import { NOTIFICATION_CHOICES } from '@corvanta/shared/src/notifications/notificationChoices.table';
import { useEffect, useState } from 'react';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { fetchServerPreferences } from '#/lib/notifications/pushRegistration';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What the account hears of other people. While the server can't say, everything counts as on. */
export function FromOthersSection() {
  const { t } = useLocalization();
  const [preferences, setPreferences] = useState<Record<string, unknown>>({});
  useEffect(() => {
    void fetchServerPreferences().then((stored) => setPreferences((now) => ({ ...stored, ...now })));
  }, []);

  const change = async (name: string, isOn: boolean) => {
    const show = (value: boolean) => setPreferences((now) => ({ ...now, [name]: value }));
    show(isOn);
    try {
      await updateNotificationPreferences({ [name]: isOn });
    } catch (failure) {
      reportUnexpected(failure);
      show(!isOn);
      toast.error(t('That could not be changed'), t('Please try again.'));
    }
  };
  return (
    <MenuSection title={t('From others')} margin="mx-0" dividerInset={spacing.lg}>
      {NOTIFICATION_CHOICES.map(({ name, label }) => (
        <SettingsSwitchRow
          key={name}
          title={t(label)}
          value={preferences[name] !== false}
          onValueChange={(isOn) => void change(name, isOn)}
        />
      ))}
    </MenuSection>
  );
}
