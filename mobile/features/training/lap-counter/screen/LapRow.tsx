import { formatClock, type Lap } from '@corvanta/shared/src/training/laps/laps';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** A lap's own time, and that of the whole run at its end. */
export function LapRow({ lap, isBest = false }: { lap: Lap; isBest?: boolean }) {
  const { t } = useLocalization();
  return (
    <View style={styles.row}>
      <Text variant="bodyLarge" color="textSecondary" style={styles.name}>
        {t('Lap {number}', { number: lap.number })}
      </Text>
      {isBest && <Icon name="flash" size={16} color="primary" />}
      <Text variant="numberSmall">{formatClock(lap.splitMs)}</Text>
      <Text variant="body" color="textTertiary" align="right" style={styles.total}>
        {formatClock(lap.totalMs, false)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 36 },
  name: { flex: 1 },
  total: { width: 72, fontVariant: ['tabular-nums'] },
});
