import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface TimeZoneRowProps {
  value: string;
  onChange: (timeZone: string) => void;
}

/** By which clock the gym's classes begin. Somebody at the gym can take it from their phone. */
export function TimeZoneRow({ value, onChange }: TimeZoneRowProps) {
  const { t } = useLocalization();
  const { timeZone: here } = Intl.DateTimeFormat().resolvedOptions();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text variant="label" color="textSecondary">
          {t('Time zone')}
        </Text>
        <Text variant="bodyLarge">{value.replaceAll('_', ' ')}</Text>
      </View>
      {here !== value && (
        <Button
          variant="secondary"
          title={t('Use this phone’s')}
          accessibilityHint={here}
          onPress={() => onChange(here)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
