import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useMaxHeartRate } from '#/hooks/records/useMaxHeartRate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { zoneAtPercent } from '@corvanta/shared/src/health/heartRateZones';
import type { HeartRateReading } from './heartRateState';

interface LiveHeartRateProps {
  reading: HeartRateReading | null;
  size?: 'md' | 'lg' | undefined;
}

/** Beats per minute, and in which zone they lie where the person's age is known. */
export function LiveHeartRate({ reading, size = 'md' }: LiveHeartRateProps) {
  const { t } = useLocalization();
  const { error } = useThemeColors();
  const maximum = useMaxHeartRate();
  const zone = reading && maximum ? zoneAtPercent((reading.bpm / maximum.bpm) * 100) : undefined;
  const isLarge = size === 'lg';
  return (
    <View style={styles.row}>
      <Icon
        name={reading ? 'heart' : 'heart-outline'}
        size={isLarge ? 32 : 20}
        color={reading ? error : 'textTertiary'}
      />
      <Text variant={isLarge ? 'numberLarge' : 'number'} style={isLarge && styles.large}>
        {reading?.bpm ?? '--'}
      </Text>
      <Text color="textSecondary">{t('bpm')}</Text>
      {zone && (
        <Text variant="label" color={zone.color} style={styles.zone}>
          {t('Zone {number}', { number: zone.index })}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  large: { fontSize: 48, lineHeight: 56 },
  zone: { marginLeft: 'auto' },
});
