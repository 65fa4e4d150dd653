import { formatDurationReadable } from '@corvanta/shared/src/training/measurements/measurementDuration';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Slider } from '#/components/pickers/Slider';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type DurationScrub, MIN_DURATION_SEC } from './durationScrub';

interface DurationScrubberProps {
  scrub: DurationScrub;
  maxSec: number;
  setPickedSec: (seconds: number | null) => void;
}

const STEP_SEC = 60;

/** How long a workout took, to be drawn longer or shorter. Its start stays. */
export function DurationScrubber({ scrub, maxSec, setPickedSec }: DurationScrubberProps) {
  const { t, language } = useLocalization();
  const clock = (date: Date) =>
    date.toLocaleTimeString(toDeviceLocale(language), { hour: 'numeric', minute: '2-digit' });
  return (
    <View style={styles.scrubber}>
      <View style={styles.row}>
        <View>
          <Text variant="numberLarge">{formatDurationReadable(scrub.durationSec)}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {t('Duration')}
          </Text>
        </View>
        {scrub.isAdjusted && (
          <Button variant="secondary" icon="refresh" title={t('Reset')} onPress={() => setPickedSec(null)} />
        )}
      </View>
      <Slider
        accessibilityLabel={t('Duration in minutes')}
        value={Math.max(MIN_DURATION_SEC, Math.round(scrub.durationSec / STEP_SEC) * STEP_SEC) / STEP_SEC}
        min={MIN_DURATION_SEC / STEP_SEC}
        max={Math.max(2, Math.floor(maxSec / STEP_SEC))}
        onChange={(minutes) => setPickedSec(minutes * STEP_SEC)}
      />
      <View style={styles.row}>
        <Text variant="bodySmall" color="textSecondary">
          {clock(scrub.startDate)}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {clock(scrub.endDate)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scrubber: { gap: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
