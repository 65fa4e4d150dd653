import { StyleSheet } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LiveHeartRate } from '../LiveHeartRate';
import { useCurrentHeartRate } from '../heartRateState';

export function LiveReadingCard({ onDone }: { onDone?: (() => void) | undefined }) {
  const { t } = useLocalization();
  const reading = useCurrentHeartRate();
  return (
    <Card style={styles.card}>
      <LiveHeartRate reading={reading} size="lg" />
      {!reading && (
        <Text variant="bodySmall" color="textSecondary">
          {t('No live reading yet. Connect a monitor, or start a workout on your Apple Watch.')}
        </Text>
      )}
      {reading && onDone && <Button title={t('Done')} onPress={onDone} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: spacing.lg, gap: spacing.md },
});
