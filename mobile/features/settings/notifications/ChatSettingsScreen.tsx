import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { useEffect } from 'react';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import {
  type ChatNotificationPrefs,
  hydrateChatNotificationPrefsFromServer,
  setChatNotificationPref,
  useChatNotificationPrefs,
} from '#/features/chat/store/chatNotificationPrefs';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { SettingsPage } from '../SettingsPage';

const ROWS: { name: keyof ChatNotificationPrefs; title: Phrase; description?: Phrase }[] = [
  { name: 'messagesEnabled', title: phrase('Messages') },
  {
    name: 'showPreviews',
    title: phrase('Show what they say'),
    description: phrase('Otherwise only who wrote.'),
  },
  { name: 'playSound', title: phrase('Sound') },
  { name: 'groups', title: phrase('Groups') },
  {
    name: 'requests',
    title: phrase('Message requests'),
    description: phrase('From people you don’t follow.'),
  },
  { name: 'reactions', title: phrase('Reactions') },
];

/** What the chat tells of while the person is elsewhere. */
export function ChatSettingsScreen() {
  const { t } = useLocalization();
  const prefs = useChatNotificationPrefs();
  useEffect(() => void hydrateChatNotificationPrefsFromServer(), []);
  const change = async (name: keyof ChatNotificationPrefs, isOn: boolean) => {
    try {
      await setChatNotificationPref(name, isOn);
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('That could not be changed'), t('Please try again.'));
    }
  };
  return (
    <SettingsPage title={t('Chat')}>
      <MenuSection title={t('Tell me of')} margin="mx-0" dividerInset={spacing.lg}>
        {ROWS.map(({ name, title, description }) => (
          <SettingsSwitchRow
            key={name}
            title={t(title)}
            description={description && t(description)}
            value={prefs[name]}
            onValueChange={(isOn) => void change(name, isOn)}
          />
        ))}
      </MenuSection>
    </SettingsPage>
  );
}
