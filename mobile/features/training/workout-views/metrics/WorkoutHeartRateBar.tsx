import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { heartRateZone, liveHeartRate } from '../liveHeartRate';
import { WorkoutMetricBar } from './WorkoutMetricBar';

/** The live heart rate and its zone. Draws nothing without a connected monitor. */
export function WorkoutHeartRateBar() {
  const { t } = useLocalization();
  const { error, border } = useThemeColors();
  const { reading } = liveHeartRate.use();
  if (!reading) return null;
  const zone = heartRateZone(reading);
  return (
    <View style={styles.place}>
      <WorkoutMetricBar
        icon="heart"
        color={error}
        label={t('Heart rate')}
        value={String(Math.round(reading.bpm))}
        unit="bpm"
        progress={reading.maxBpm ? Math.min(1, reading.bpm / reading.maxBpm) : 0}
      >
        {zone !== null && (
          <View style={[styles.zone, { borderLeftColor: border }]}>
            <Text variant="bodySmall" align="center">
              {`Z${zone}`}
            </Text>
          </View>
        )}
      </WorkoutMetricBar>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginHorizontal: spacing.md, marginBottom: spacing.sm },
  zone: {
    minWidth: 36,
    marginLeft: 'auto',
    paddingLeft: spacing.sm,
    borderLeftWidth: StyleSheet.hairlineWidth,
  },
});
