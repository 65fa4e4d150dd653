import { phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SampleNotification } from './SampleNotification';

const SAMPLES = [
  {
    when: phrase('8:00 am'),
    title: phrase('Time to train'),
    body: phrase('Your workout reminder is ready'),
    note: phrase('Only if you set one. Your days, your time.'),
  },
  {
    when: phrase('6:12 pm'),
    title: phrase('Your streak is at risk 🔥'),
    body: phrase('Work out today to keep your 12-day streak alive!'),
    note: phrase('Once, after 6pm, on the day your streak would break.'),
  },
  {
    when: phrase('now'),
    title: phrase('High Five! 🖐️'),
    body: phrase('{name} high-fived Push Day', { name: 'Mia' }),
    note: phrase('Only when a real person taps it.'),
  },
];

const FOOTNOTES = [
  ['options-outline', phrase('Every type has its own switch in Settings.')],
  ['moon-outline', phrase('Skip for now and we stay quiet. Turn them on anytime.')],
] as const;

/** Shows what the app would say before it asks whether it may. */
export function NotificationsStep() {
  const { t } = useLocalization();
  return (
    <View style={styles.step}>
      {SAMPLES.map((sample) => (
        <SampleNotification key={sample.title.source} {...sample} />
      ))}
      <View style={styles.footnotes}>
        {FOOTNOTES.map(([icon, text]) => (
          <View key={icon} style={styles.footnote}>
            <Icon name={icon} size={15} color="textTertiary" />
            <Text variant="bodySmall" color="textSecondary" style={styles.text}>
              {t(text)}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.md },
  footnotes: { gap: spacing.sm, paddingTop: spacing.sm },
  footnote: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
});
