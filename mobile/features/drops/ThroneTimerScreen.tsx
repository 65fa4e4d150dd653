import { LONGEST_STAY_SECONDS } from '@corvanta/shared/src/drops/PoopLog';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Chip } from '#/components/inputs/Chip';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { openLogPane } from './poopPane';
import { PoopHourglass } from './throne/PoopHourglass';
import {
  pauseThrone,
  PRESETS,
  readThroneClock,
  secondsOf,
  spentSeconds,
  startThrone,
  USUAL_PRESET,
} from './throne/throneTimer';
import { setThroneTimer, throneTimer } from './throne/throneTimerStore';

const TICK_MS = 250;
const MINUTE_MS = 60_000;

/** Says when it is time to get up. */
export function ThroneTimerScreen({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const timer = useExternalStore(throneTimer);
  const [isRead, setIsRead] = useState(false);
  useEffect(() => void throneTimer.whenRead().then(() => setIsRead(true)), []);
  const [preset, setPreset] = useState(USUAL_PRESET);
  const now = useNow(TICK_MS).getTime();
  const clock = readThroneClock(timer, preset, now);
  const { phase, leftMs, overMs } = clock;

  const minutesOver = phase === 'overtime' ? Math.floor(overMs / MINUTE_MS) : -1;
  const felt = useRef<number>(undefined);
  useEffect(() => {
    if (!isRead) return;
    // Minutes that have passed while the screen was closed aren't felt.
    if (felt.current !== undefined && minutesOver > felt.current) {
      if (minutesOver === 0) haptics.warning();
      else haptics.light();
    }
    felt.current = minutesOver;
  }, [isRead, minutesOver]);

  const start = () => {
    haptics.medium();
    setThroneTimer(startThrone(timer, preset, Date.now()));
  };
  const finish = () => {
    if (!timer) return;
    const seconds = spentSeconds(timer, readThroneClock(timer, preset, Date.now()));
    const isForgotten = seconds > LONGEST_STAY_SECONDS;
    openLogPane(isForgotten ? undefined : seconds);
    // Until it is logged, the time is there for whoever goes back.
    setThroneTimer(isForgotten ? null : pauseThrone(timer, Date.now()));
  };
  const total = secondsOf(timer?.presetIndex ?? preset) * 1000;
  return (
    <WorkspaceScroll contentStyle={styles.page}>
      <PoopHourglass phase={phase} left={leftMs / total} accent={accent} />
      <LiveRegion>
        <Text variant="numberHero" align="center" color={phase === 'overtime' ? 'error' : 'text'}>
          {phase === 'overtime'
            ? `+${clockText(Math.floor(overMs / 1000))}`
            : clockText(Math.ceil(leftMs / 1000))}
        </Text>
        <Text align="center" color="textSecondary">
          {phase === 'overtime' ? t('Time is up') : phase === 'paused' ? t('Paused') : t('On the throne')}
        </Text>
      </LiveRegion>
      {phase === 'idle' ? (
        <>
          <View style={styles.presets}>
            {PRESETS.map(({ seconds }, index) => (
              <Chip
                key={seconds}
                label={t('{count} min', { count: seconds / 60 })}
                active={preset === index}
                onPress={() => setPreset(index)}
              />
            ))}
          </View>
          <Button title={t('Take a seat')} size="lg" disabled={!isRead} onPress={start} />
        </>
      ) : (
        <View style={styles.buttons}>
          <Button title={t('Done: log it')} size="lg" onPress={finish} />
          {phase === 'running' && timer && (
            <Button
              title={t('Pause')}
              variant="secondary"
              onPress={() => setThroneTimer(pauseThrone(timer, Date.now()))}
            />
          )}
          {phase === 'paused' && <Button title={t('Go on')} variant="secondary" onPress={start} />}
          <Button title={t('Stop without a drop')} variant="outline" onPress={() => setThroneTimer(null)} />
        </View>
      )}
    </WorkspaceScroll>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl, paddingBottom: spacing.xl },
  presets: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
  buttons: { gap: spacing.md },
});
