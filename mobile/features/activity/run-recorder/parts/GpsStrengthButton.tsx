import { GpsSignalBars } from '#/components/help/GpsSignalBars';
import { GPS_SIGNALS, type GpsSignal } from '#/components/help/gpsSignals';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GlassChip } from './GlassChip';
import { MAP_CHROME } from './mapChrome';

interface GpsStrengthButtonProps {
  signal: GpsSignal;
  /** Without the word "GPS". */
  compact?: boolean;
  onPress: () => void;
}

/** How well the device knows where the person is. */
export function GpsStrengthButton({ signal, compact = false, onPress }: GpsStrengthButtonProps) {
  const { t } = useLocalization();
  const { label, afterGps, bars, color } = GPS_SIGNALS[signal];
  const text = compact ? t(label) : t('GPS {signal}', { signal: afterGps });
  return (
    <GlassChip
      leading={
        <GpsSignalBars
          level={bars}
          color={color}
          mutedColor={MAP_CHROME.glassBorder}
          width={20}
          height={16}
        />
      }
      text={text}
      trailing={<Icon name="information-circle-outline" size={16} color={MAP_CHROME.inkMuted} />}
      accessibilityLabel={t('{text}. Tap for GPS signal help.', { text })}
      onPress={onPress}
    />
  );
}
