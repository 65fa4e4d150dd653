import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GPS_SIGNALS, type GpsSignal } from '../gpsSignal';
import { GlassChip } from './GlassChip';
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
    <GlassChip
      leading={
        <View style={styles.bars}>
          {BARS.map((height, place) => (
            <View
              key={height}
              style={[styles.bar, { height, backgroundColor: place < bars ? color : MAP_CHROME.glassBorder }]}
            />
          ))}
        </View>
      }
      text={text}
      trailing={<Icon name="information-circle-outline" size={16} color={MAP_CHROME.inkMuted} />}
      accessibilityLabel={t('{text}. Tap for GPS signal help.', { text })}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 2 },
  bar: { width: 3, borderRadius: 1.5 },
});
