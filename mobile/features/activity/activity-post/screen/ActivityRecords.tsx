import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { recordPhrase, shownRecords } from '@corvanta/shared/src/activity/recordPhrase';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ActivityRecordsProps {
  activity: FitnessActivity;
  /** "Run", in the person's language. */
  label: string;
}

/** What was never reached before. */
export function ActivityRecords({ activity, label }: ActivityRecordsProps) {
  const { t } = useLocalization();
  const { warning } = useThemeColors();
  const records = shownRecords(activity.recordsTouched);
  if (records.length === 0) return null;
  return (
    <Card accentColor={warning} style={styles.card}>
      {records.map((record) => (
        <View key={record} style={styles.record}>
          <Icon name="trophy" size={22} color="warning" />
          <Text variant="label">{t(recordPhrase(record, label))}</Text>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  record: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
