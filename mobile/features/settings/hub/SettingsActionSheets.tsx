import { toast } from '#/components/toast/toast';
import { DeleteAccountSheet } from '#/features/account/sign-in/DeleteAccountSheet';
import { ChangeContactSheet } from '#/features/account/sign-in/ChangeContactSheet';
import { ChangePasswordSheet } from '#/features/account/sign-in/ChangePasswordSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { changeUserSettings } from '#/lib/session/userSettings';
import { ChoiceSheet } from '../ChoiceSheet';
import { LanguagePicker } from '../language/LanguagePicker';
import type { SettingsAction } from './settingsCatalog.table';

interface SettingsActionSheetsProps {
  asked: SettingsAction | null;
  onClose: () => void;
}

/** What is settled without leaving the page. */
export function SettingsActionSheets({ asked, onClose }: SettingsActionSheetsProps) {
  const { t } = useLocalization();
  const { authData, measurementSystem } = useAuth();
  const save = async (settings: Parameters<typeof changeUserSettings>[0]) => {
    if (await changeUserSettings(settings)) return;
    toast.error(t('That could not be changed'), t('Please try again.'));
  };
  return (
    <>
      <LanguagePicker visible={asked === 'language'} onClose={onClose} />
      <ChoiceSheet
        visible={asked === 'units'}
        title={t('Units')}
        choices={[
          { value: 'metric', label: t('Metric'), detail: t('Kilograms, centimetres and kilometres') },
          { value: 'imperial', label: t('Imperial'), detail: t('Pounds, feet and miles') },
        ]}
        value={measurementSystem}
        onChoose={(system) => void save({ measurementSystem: system })}
        onClose={onClose}
      />
      <ChoiceSheet
        visible={asked === 'weekStart'}
        title={t('Weeks begin on')}
        choices={[
          { value: 'monday', label: t('Monday') },
          { value: 'sunday', label: t('Sunday') },
        ]}
        value={authData?.userInfo.startWeekOnSunday ? 'sunday' : 'monday'}
        onChoose={(day) => void save({ startWeekOnSunday: day === 'sunday' })}
        onClose={onClose}
      />
      <ChangeContactSheet visible={asked === 'changeContact'} onClose={onClose} />
      <ChangePasswordSheet visible={asked === 'changePassword'} onClose={onClose} />
      <DeleteAccountSheet visible={asked === 'deleteAccount'} onClose={onClose} />
    </>
  );
}
