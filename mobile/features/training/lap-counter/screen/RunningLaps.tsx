import { formatClock, type Lap } from '@corvanta/shared/src/training/laps/laps';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFoot } from '#/components/docked/PageFoot';
import { Chip } from '#/components/inputs/Chip';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useDisplayLock } from '#/features/training/workout-views/displayLock';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { playLapSound } from '#/lib/workout-sounds/workoutSounds';
import { stopLaps, takeLap } from '../lapRun';
import { useSpokenLaps } from '../useSpokenLaps';
import { LapRow } from './LapRow';

interface RunningLapsProps {
  startedAt: number;
  laps: readonly Lap[];
}

const LOOK_MS = 100;
const SHOWN_LAPS = 3;

/** A lap button that wet hands hit without looking. */
export function RunningLaps({ startedAt, laps }: RunningLapsProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const totalMs = useElapsed(startedAt);
  const lap = useCallback(() => {
    takeLap(Date.now());
    haptics.medium();
    void playLapSound();
  }, []);
  const voice = useSpokenLaps(true, lap);
  useDisplayLock('laps', true);
  return (
    <View style={styles.page}>
      <View style={styles.clock}>
        <Text variant="numberLarge" style={styles.total}>
          {formatClock(totalMs)}
        </Text>
        {voice.canListen && (
          <Chip
            icon={voice.isListening ? 'mic' : 'mic-off'}
            label={voice.isListening ? t('Listening for “lap”') : t('Take laps by voice')}
            active={voice.isListening}
            onPress={voice.toggle}
          />
        )}
      </View>
      <View>
        {laps.slice(-SHOWN_LAPS).map((one) => (
          <LapRow key={one.number} lap={one} />
        ))}
      </View>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={t('Lap')}
        haptic="none"
        onPress={lap}
        style={[styles.lap, { backgroundColor: colors.primaryButton, borderRadius: themeShape.radii['2xl'] }]}
      >
        <Text variant="h1" color="onPrimaryButton" style={styles.lapNumber}>
          {t('Lap {number}', { number: laps.length + 1 })}
        </Text>
        <Text variant="number" color="onPrimaryButton">
          {formatClock(totalMs - (laps.at(-1)?.totalMs ?? 0))}
        </Text>
      </PressableScale>
      <PageFoot>
        <Button
          size="lg"
          variant="secondary"
          icon="stop"
          title={t('Stop')}
          onPress={() => stopLaps(Date.now())}
        />
      </PageFoot>
    </View>
  );
}

function useElapsed(startedAt: number): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), LOOK_MS);
    return () => clearInterval(timer);
  }, []);
  return Math.max(0, now - startedAt);
}

const styles = StyleSheet.create({
  page: { ...pageColumn, flex: 1, gap: spacing.lg },
  clock: { alignItems: 'center', gap: spacing.md, paddingTop: spacing.md },
  total: { fontSize: 64, lineHeight: 72 },
  lap: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  lapNumber: { fontSize: 44, lineHeight: 52 },
});
