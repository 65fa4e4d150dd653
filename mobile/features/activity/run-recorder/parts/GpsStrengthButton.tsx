import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GPS_SIGNALS, type GpsSignal } from '../gpsSignal';
import { MAP_CHROME } from './mapChrome';

interface GpsStrengthButtonProps {
  signal: GpsSignal;
  /** Without the word "GPS". */
  compact?: boolean;
  onPress: () => void;
}

const BARS = [6, 9, 12, 15];

/** How well the device knows where the person is. */
export function GpsStrengthButton({ signal, compact = false, onPress }: GpsStrengthButtonProps) {
  const { t } = useLocalization();
  const { label, bars, color } = GPS_SIGNALS[signal];
  const text = compact ? t(label) : t('GPS {signal}', { signal: label });
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={t('{text}. Tap for GPS signal help.', { text })}
      onPress={onPress}
      style={styles.chip}
    >
      <View style={styles.bars}>
        {BARS.map((height, place) => (
          <View
            key={height}
            style={[styles.bar, { height, backgroundColor: place < bars ? color : MAP_CHROME.glassBorder }]}
          />
        ))}
      </View>
      <Text variant="labelSmall" color={MAP_CHROME.ink}>
        {text}
      </Text>
      <Icon name="information-circle-outline" size={16} color={MAP_CHROME.inkMuted} />
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    height: 44,
    paddingHorizontal: spacing.md,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: MAP_CHROME.glassBorder,
    backgroundColor: MAP_CHROME.glass,
  },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 2 },
  bar: { width: 3, borderRadius: 1.5 },
});
