import { formatClockTimeForDisplay } from '@corvanta/shared/src/utils/clockTime';
import { toMondayFirst, toSundayFirst } from '@corvanta/shared/src/utils/weekday';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { ListItem } from '#/components/kit/ListItem';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { WeekdayPicker } from '#/components/week/WeekdayPicker';
import {
  formatGlp1Schedule,
  type Glp1ReminderSettings,
} from '#/features/notifications/reminders/doseReminder';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DoseReminderSectionProps {
  value: Glp1ReminderSettings;
  onChange: (changes: Partial<Glp1ReminderSettings>) => void;
  /** Asks for another time. */
  onPressTime: () => void;
}

/** Reminds of a medicine that is taken once a day or once a week. It says nothing about how much. */
export function DoseReminderSection({ value, onChange, onPressTime }: DoseReminderSectionProps) {
  const { t } = useLocalization();
  const { enabled, frequency, dayOfWeek, time, medication } = value;
  const [name, setName] = useState(medication);
  const schedule = formatGlp1Schedule(value);
  const frequencies = [
    { value: 'weekly', label: t('Once a week') },
    { value: 'daily', label: t('Every day') },
  ];
  return (
    <MenuSection title={t('Medicine')} margin="mx-0" dividerInset={spacing.lg}>
      <SettingsSwitchRow
        title={t('Remind me of a GLP-1 dose')}
        description={schedule ? t(schedule) : t('Its name stays on this device.')}
        value={enabled}
        onValueChange={(isOn) => onChange({ enabled: isOn })}
      />
      {enabled && (
        <View style={styles.fields}>
          <FormInput
            label={t('Name of the medicine')}
            placeholder={t('A locked phone shows it, too')}
            value={name}
            onChangeText={setName}
            onLeave={() => name.trim() !== medication && onChange({ medication: name.trim() })}
          />
          <SegmentedControl
            items={frequencies}
            value={frequency}
            onChange={(chosen) => onChange({ frequency: chosen === 'daily' ? 'daily' : 'weekly' })}
          />
          {frequency === 'weekly' && (
            <WeekdayPicker
              selected={[toMondayFirst(dayOfWeek)]}
              onChange={(days) => {
                const next = days.map(toSundayFirst).find((day) => day !== dayOfWeek);
                if (next !== undefined) onChange({ dayOfWeek: next });
              }}
            />
          )}
        </View>
      )}
      {enabled && (
        <Text variant="bodySmall" color="textSecondary" style={styles.note}>
          {t('Only this device reminds you, while you are signed in. On a new one, switch it on again.')}
        </Text>
      )}
      {enabled && (
        <ListItem
          title={t('Time')}
          right={t(formatClockTimeForDisplay(time))}
          showChevron
          onPress={onPressTime}
        />
      )}
    </MenuSection>
  );
}

const styles = StyleSheet.create({
  fields: { gap: spacing.md, padding: spacing.lg },
  note: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
});
