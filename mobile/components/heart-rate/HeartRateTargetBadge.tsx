import type { HeartRateTargetView } from '@corvanta/shared/src/health/heartRateTargetView';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

/** How fast the heart should beat. With a reading, a mark shows how it stands to that. */
export function HeartRateTargetBadge({ view }: { view: HeartRateTargetView }) {
  const { surface, border, text } = useThemeColors();
  const { t } = useLocalization();
  const { band, reading, zone, zoneLabel, percentLabel, rangeLabel } = view;
  return (
    <View style={[styles.badge, { backgroundColor: surface }]}>
      <View style={styles.line}>
        <Icon name="heart" size={14} color={zone.color} />
        <Text variant="labelSmall">{t(zoneLabel)}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {rangeLabel ? t(rangeLabel) : percentLabel}
        </Text>
      </View>
      {reading && (
        <View style={[styles.scale, { backgroundColor: border }]}>
          <View
            style={[
              styles.band,
              {
                left: `${band.start * 100}%`,
                width: `${(band.end - band.start) * 100}%`,
                backgroundColor: zone.color,
              },
            ]}
          />
          <View style={[styles.mark, { left: `${reading.position * 100}%`, backgroundColor: text }]} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignSelf: 'center', gap: 6, paddingHorizontal: spacing.md, paddingVertical: 6, borderRadius: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  scale: { height: 4, borderRadius: 2 },
  band: { position: 'absolute', top: 0, bottom: 0, borderRadius: 2 },
  mark: { position: 'absolute', top: -3, width: 3, height: 10, marginLeft: -1.5, borderRadius: 1.5 },
});
